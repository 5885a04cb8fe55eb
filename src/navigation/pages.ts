/**
 * Every page that can be opened by name, with the loader of its own file. A page's address is its name in
 * kebab case (see `segment`), and its parameters are its signal inputs.
 *
 * The table carries no type annotation on purpose: one would widen the page classes away, and with them the
 * check of names and parameters. The check also ties all pages into one ring of types: each of them uses `PageStack`,
 * which needs the types of all. At run time there is no ring, as a page is loaded when it is opened.
 */
export const pages = {
  // App shell and core services
  ModalAgreementPage: () => import('@/pages/modal-agreement/modal-agreement'),

  // Shared form kit, pickers and dictionaries
  ModalDepartmentPage: () => import('@/components/modal-department/modal-department'),
  // `loadPage` picks the export that bears the key's own name, so this file has to export a class
  // called `SearchContentPage`. The lookup casts its result to a page class, and under another
  // export name it would give undefined at run time. In the types such a page becomes `never`.
  SearchContentPage: () => import('@/components/search-content/search-content'),
  // A key need not end in "Page". `segment` cuts that ending where it finds it and then puts a
  // dash before each later capital: `ShareUser` becomes "share-user", and `TimeScreeningPage`
  // becomes "time-screening".
  ShareUser: () => import('@/components/share-user/share-user'),
  TimeScreeningPage: () => import('@/components/time-screening/time-screening'),

  // Sign-in, account and app information
  AboutInformation: () => import('@/pages/about/about-information/about-information'),
  AboutPage: () => import('@/pages/about/about'),
  AboutUpdate: () => import('@/pages/about-update/about-update'),
  AccountUserinfoPage: () => import('@/pages/account-userinfo/account-userinfo'),
  ChangePassword: () => import('@/pages/change-password/change-password'),
  LoginPage: () => import('@/pages/login/login'),
  // Listed in `ownSpelling`, so just its first letter is made small: "loginUser". The comparison
  // in `pageAt` heeds case and dashes, and "login-user" finds no page.
  LoginUser: () => import('@/pages/login/login-user/login-user'),
  PopoverUpdateAppPage: () => import('@/pages/about-update/popover-update-app/popover-update-app'),
  RegisterAgreement: () => import('@/pages/login/register-agreement/register-agreement'),
  RegisterPassword: () => import('@/pages/login/register-password/register-password'),
  RegisterUser: () => import('@/pages/login/register-user/register-user'),
  SelectUser: () => import('@/pages/login/select-user/select-user'),
  // The address follows the key and not the path. This page is found at "upcoming-release", while
  // the import has to spell the folder "upcoming-relsase" as it is on disk. A file can therefore
  // move without a change of its page's address.
  UpcomingRelease: () => import('@/pages/upcoming-relsase/upcoming-release/upcoming-release'),

  // Tenant service home and payment centre
  CodePage: () => import('@/pages/pay-center/code/code'),
  ContactPage: () => import('@/pages/contact/contact'),
  MyPayOrderPage: () => import('@/pages/my-pay-order/my-pay-order'),
  PayCenterPage: () => import('@/pages/pay-center/pay-center'),
  ProxyPayPage: () => import('@/pages/proxy-pay/proxy-pay'),
  // The table does not say how a page is shown: `push`, `setRoot` and `openModal` all accept its
  // names. The result of `openModal` is typed by the page's public field `modal`, and is `unknown`
  // for a class without one.
  SelectBankPage: () => import('@/components/select-bank/select-bank'),

  // Rent and property bills
  AllDetailPage: () => import('@/pages/my-bills/all-detail/all-detail'),
  BillDetailPage: () => import('@/pages/my-bills/bill-detail/bill-detail'),
  // The loader is called for the first opening. `loadPage` then keeps the class under this name,
  // and later openings take it from there. If the import fails, nothing is kept, and the next
  // opening calls the loader again.
  MyBillsPage: () => import('@/pages/my-bills/my-bills'),
  PayDetailPage: () => import('@/pages/my-bills/pay-detail/pay-detail'),

  // Water and electricity
  ElectricityRechargeManyratePage: () =>
    import('@/pages/water-electricity-recharge/electricity-recharge-manyrate/electricity-recharge-manyrate'),
  WaterDosagePage: () => import('@/pages/water-electricity-recharge/water-dosage/water-dosage'),
  // When a page is pushed without parameters, `push` hands its address, here
  // "#/water-electricity-recharge", to `loadCode` along with the loader. With parameters it hands
  // over no address, as the address would name the page but not carry them.
  WaterElectricityRechargePage: () => import('@/pages/water-electricity-recharge/water-electricity-recharge'),
  WaterPayRecordPage: () => import('@/pages/water-electricity-recharge/water-pay-record/water-pay-record'),
  WaterRechargePage: () => import('@/pages/water-electricity-recharge/water-recharge/water-recharge'),

  // Parking cards and parking coupons
  BuyCouponsPage: () => import('@/pages/electronic-coupons/buy-coupons/buy-coupons'),
  // One letter apart from `BuyRecord` among the rent-support cards, which is another page with
  // another file. The addresses differ as little: "buy-records" here, "buy-record" there.
  BuyRecords: () => import('@/pages/electronic-coupons/buy-records/buy-records'),
  CardApplyViewPage: () => import('@/pages/parking-recharge/card-apply-view/card-apply-view'),
  CardInfoApplyAddPage: () => import('@/pages/parking-recharge/card-info-apply-add/card-info-apply-add'),
  CardInfoApplyPage: () => import('@/pages/parking-recharge/card-info-apply/card-info-apply'),
  CardInfoApplyViewPage: () => import('@/pages/parking-recharge/card-info-apply-view/card-info-apply-view'),
  // The spelling of the key is also that of the address: "crad-info". The name has to be written
  // the same way in every call that opens the page; `CardInfoPage` is no key, and the compiler
  // refuses it.
  CradInfoPage: () => import('@/pages/parking-recharge/crad-info/crad-info'),
  CradPayRecordPage: () => import('@/pages/parking-recharge/crad-pay-record/crad-pay-record'),
  CradRechargePage: () => import('@/pages/parking-recharge/crad-recharge/crad-recharge'),
  ElectronicCouponsPage: () => import('@/pages/electronic-coupons/electronic-coupons'),
  MonthCardApplyPage: () => import('@/pages/parking-recharge/month-card-apply/month-card-apply'),
  ParkingPaymentPage: () => import('@/pages/electronic-coupons/parking-payment/parking-payment'),
  ParkingRechargePage: () => import('@/pages/parking-recharge/parking-recharge'),
  // The key has to match the class and not the file: `Plates` is exported by plate-keyboard, and
  // its address is "plates".
  Plates: () => import('@/components/plate-keyboard/plate-keyboard'),

  // Door locks and visitors
  AddUserPage: () => import('@/pages/smart-doorlock/add-user/add-user'),
  AddVisitorPage: () => import('@/pages/smart-doorlock/add-visitor/add-visitor'),
  SmartDoorlockPage: () => import('@/pages/smart-doorlock/smart-doorlock'),
  UnlockingRecordPage: () => import('@/pages/smart-doorlock/unlocking-record/unlocking-record'),
  UserManagementPage: () => import('@/pages/smart-doorlock/user-management/user-management'),
  VisitorManagementPage: () => import('@/pages/smart-doorlock/visitor-management/visitor-management'),

  // Lease check-out
  CheckoutappyAddPage: () => import('@/pages/checkoutappy/checkoutappy-add/checkoutappy-add'),
  CheckoutappyDetailPage: () => import('@/pages/checkoutappy/checkoutappy-detail/checkoutappy-detail'),
  // `popTo` with a name such as this one searches the stack for the nearest page of that name.
  // `nameOf` finds the name by comparing the page's class with those that `loadPage` or
  // `keepPages` has registered. A class that came onto the stack in another way would have no
  // name, and the search would pass over it.
  CheckoutappyPage: () => import('@/pages/checkoutappy/checkoutappy'),
  CheckoutappyRefundPage: () => import('@/pages/checkoutappy/checkoutappy-refund/checkoutappy-refund'),
  CheckoutappyStatementViewPage: () =>
    import('@/pages/checkoutappy/checkoutappy-statement-view/checkoutappy-statement-view'),
  CheckoutappyViewPage: () => import('@/pages/checkoutappy/checkoutappy-view/checkoutappy-view'),
  ContractManagementPage: () => import('@/pages/contract-management/contract-management'),
  LeaseRelationModifyPage: () => import('@/pages/lease-relation-modify/lease-relation-modify'),

  // Park finder, park information and rooms
  BookingRecords: () => import('@/pages/park/booking-records/booking-records'),
  ChooseCityPage: () => import('@/pages/park/choose-city/choose-city'),
  // Its address is "home", and it is no fallback. An address without a word in it, such as "#/",
  // does not match the pattern in `pageAt` and names no page.
  HomePage: () => import('@/pages/park/home/home'),
  LumeskViewPage: () => import('@/pages/park/lumesk-view/lumesk-view'),
  MyCollect: () => import('@/pages/park/my-collect/my-collect'),
  ParkBooksPage: () => import('@/pages/park/park-books/park-books'),
  ParkDetailPage: () => import('@/pages/park/park-detail/park-detail'),
  ParkInfoPage: () => import('@/pages/park/park-info/park-info'),
  ParkRedEnvelopesPage: () => import('@/pages/park/park-red-envelopes/park-red-envelopes'),
  RoomReservePage: () => import('@/pages/park/room-reserve/room-reserve'),

  // Park mall
  ParkShopDescPage: () => import('@/pages/park-shop/park-shop-desc/park-shop-desc'),
  // `pageAt` compares the whole word, so "#/park-shop" leads here although "park-shop-desc" begins
  // the same way and stands earlier in the table.
  ParkShopPage: () => import('@/pages/park-shop/park-shop'),
  // Written with one capital, "Qrcode" stays one word in the address "scan-qrcode". `segment` puts
  // a dash before each capital, so a key `ScanQRCodePage` would be found at "scan-q-r-code".
  ScanQrcodePage: () => import('@/pages/park-shop/scan-qrcode/scan-qrcode'),
  ShopDetailPage: () => import('@/pages/park-shop/shop-detail/shop-detail'),
  ShopOrderBuyPage: () => import('@/pages/park-shop/shop-order-buy/shop-order-buy'),
  ShopOrderPage: () => import('@/pages/park-shop/shop-order/shop-order'),
  ShopOrderSalePage: () => import('@/pages/park-shop/shop-order-sale/shop-order-sale'),
  ShopOrderScanPage: () => import('@/pages/park-shop/shop-order-scan/shop-order-scan'),
  ShopOrderSubmitPage: () => import('@/pages/park-shop/shop-order-submit/shop-order-submit'),

  // Invitation activity, rewards and rent-support cards
  ActiveCardPage: () => import('@/pages/card-list/active-card/active-card'),
  Award: () => import('@/pages/coupon-tab/award/award'),
  BonusDetailPage: () => import('@/pages/bonus/bonus-detail/bonus-detail'),
  BonusPage: () => import('@/pages/bonus/bonus'),
  BuyRecord: () => import('@/pages/coupon-tab/buy-record/buy-record'),
  CardDesc: () => import('@/pages/card-list/card-desc/card-desc'),
  // The other name in `ownSpelling`: its address is "cardList", whereas its neighbour `CardDesc`
  // follows the general rule and has "card-desc". The link "com.example.park:/cardList/" leads
  // here too, since the pattern takes any number of slashes after the colon and stops before the
  // last one.
  CardList: () => import('@/pages/card-list/card-list'),
  // Keys must differ in more than the ending "Page". A further key `CouponPage` would also give
  // "coupon", and `pageAt` returns the first match in the order of this table, so the later of the
  // two could not be reached by an address.
  Coupon: () => import('@/pages/coupon-tab/coupon/coupon'),
  CouponTab: () => import('@/pages/coupon-tab/coupon-tab'),
  MyInvitation: () => import('@/pages/coupon-tab/my-invitation/my-invitation'),
  MyTicket: () => import('@/pages/coupon-tab/my-ticket/my-ticket'),
  Order: () => import('@/pages/coupon-tab/order/order'),
  TicketComplect: () => import('@/pages/coupon-tab/ticket-complect/ticket-complect'),
  TicketGive: () => import('@/pages/coupon-tab/ticket-give/ticket-give'),
  TicketShopping: () => import('@/pages/coupon-tab/ticket-shopping/ticket-shopping'),
  TicketTransfer: () => import('@/pages/coupon-tab/ticket-transfer/ticket-transfer'),

  // Merchant tab and merchant onboarding
  MyMerchant: () => import('@/pages/my-merchant/my-merchant'),
  PersonalPayApplyPage: () => import('@/pages/my-merchant/personal-pay-apply/personal-pay-apply'),
  SelectNewBank: () => import('@/pages/my-merchant/personal-pay-apply/select-new-bank/select-new-bank'),

  // Merchant account, settlement and invoices
  AccountBalanceDetailPage: () =>
    import('@/pages/my-merchant/account-balance/account-balance-detail/account-balance-detail'),
  // Addresses are flat, however deep the files lie: `AccountBalanceWithdrawPage` is at
  // "account-balance-withdraw". `pageAt` reads up to the next slash, so
  // "#/account-balance/withdraw" would name this page and drop the rest.
  AccountBalancePage: () => import('@/pages/my-merchant/account-balance/account-balance'),
  AccountBalanceSettlementPage: () =>
    import('@/pages/my-merchant/account-balance/account-balance-settlement/account-balance-settlement'),
  AccountBalanceWithdrawDetailPage: () =>
    import('@/pages/my-merchant/account-balance/account-balance-withdraw-detail/account-balance-withdraw-detail'),
  AccountBalanceWithdrawPage: () =>
    import('@/pages/my-merchant/account-balance/account-balance-withdraw/account-balance-withdraw'),
  AccountBalanceWithdrawRecordPage: () =>
    import('@/pages/my-merchant/account-balance/account-balance-withdraw-record/account-balance-withdraw-record'),
  DebitCardEdit: () =>
    import('@/pages/my-merchant/account-balance/verification-identity/debit-card-edit/debit-card-edit'),
  InvoiceApplication: () =>
    import('@/pages/my-merchant/account-balance/invoice-checks/invoice-application/invoice-application'),
  InvoiceChecks: () => import('@/pages/my-merchant/account-balance/invoice-checks/invoice-checks'),
  VerificationIdentity: () =>
    import('@/pages/my-merchant/account-balance/verification-identity/verification-identity'),

  // Partner programme
  ApplicationAgent: () => import('@/pages/cooperative-promotion/application-agent/application-agent'),
  CooperativePromotion: () => import('@/pages/cooperative-promotion/cooperative-promotion'),
  // The types of the parameters come through this entry: from the loader's promise to the file's
  // exports, from there to the class with the key's name, and from the class to its signal inputs.
  // A new input on the page is thus known to `push` without a change here.
  MerchantTransactionDetails: () =>
    import('@/pages/cooperative-promotion/merchant-transaction-details/merchant-transaction-details'),
  MyChurn: () => import('@/pages/cooperative-promotion/my-churn/my-churn'),
  MyProxy: () => import('@/pages/cooperative-promotion/my-proxy/my-proxy'),
  MyProxyDetail: () => import('@/pages/cooperative-promotion/my-proxy-detail/my-proxy-detail'),
  MyReward: () => import('@/pages/cooperative-promotion/my-reward/my-reward'),
  SubMerchant: () => import('@/pages/cooperative-promotion/sub-merchant/sub-merchant'),

  // Companies and organisation structure
  AttendanceManagementPage: () => import('@/pages/personnel-management/placeholders'),
  ChooseCompanyPage: () => import('@/pages/choose-company/choose-company'),
  CompanyAddPage: () => import('@/pages/company-manage/company-add/company-add'),
  CompanyManagePage: () => import('@/pages/company-manage/company-manage'),
  ElectronicSealPage: () => import('@/pages/choose-company/electronic-seal/electronic-seal'),
  // Four keys share the placeholders file: this one, `AttendanceManagementPage`,
  // `LeaveManagementPage` and `EntryRegisterManagePage`. Each takes the export of its own name, so
  // the file has to export all four. They need to be separate classes, because `nameOf` tells
  // pages apart by their class.
  EmploymentManagementPage: () => import('@/pages/personnel-management/placeholders'),
  LeaveManagementPage: () => import('@/pages/personnel-management/placeholders'),
  PersonnelManagementPage: () => import('@/pages/personnel-management/personnel-management'),
  SectoralStructureAddDepartmentPage: () =>
    import('@/pages/sectoral-structure/sectoral-structure-add-department/sectoral-structure-add-department'),
  SectoralStructureAddPositionPage: () =>
    import('@/pages/sectoral-structure/sectoral-structure-add-position/sectoral-structure-add-position'),
  SectoralStructureAddUserPage: () =>
    import('@/pages/sectoral-structure/sectoral-structure-add-user/sectoral-structure-add-user'),
  SectoralStructureDetailDepartmentPage: () =>
    import('@/pages/sectoral-structure/sectoral-structure-detail-department/sectoral-structure-detail-department'),
  SectoralStructureDetailPositionPage: () =>
    import('@/pages/sectoral-structure/sectoral-structure-detail-position/sectoral-structure-detail-position'),
  SectoralStructureDetailUserPage: () =>
    import('@/pages/sectoral-structure/sectoral-structure-detail-user/sectoral-structure-detail-user'),
  SectoralStructureDownPage: () =>
    import('@/pages/sectoral-structure/sectoral-structure-down/sectoral-structure-down'),
  // After a key is renamed, the compiler reports the calls that still use the old name. Addresses
  // are plain text and go unchecked: with another key here, a link to "#/sectoral-structure" would
  // find no page.
  SectoralStructurePage: () => import('@/pages/sectoral-structure/sectoral-structure'),
  StaffManagement: () => import('@/pages/sectoral-structure/staff-management/staff-management'),

  // Hiring and entry management
  EntryManageAddPage: () => import('@/pages/entry-manage/entry-manage-add/entry-manage-add'),
  // An input whose type admits undefined may be left out of the parameters, and the whole record
  // may be left out if no input is required. This is worked out anew from the page class, so
  // making an input required turns the calls that lack it into compile errors.
  EntryManageConfirmPage: () => import('@/pages/entry-manage/entry-manage-confirm/entry-manage-confirm'),
  EntryManageEditPage: () => import('@/pages/entry-manage/entry-manage-edit/entry-manage-edit'),
  EntryManageGiveupPage: () => import('@/pages/entry-manage/entry-manage-giveup/entry-manage-giveup'),
  EntryManagePage: () => import('@/pages/entry-manage/entry-manage'),
  EntryManageToviewPage: () => import('@/pages/entry-manage/entry-manage-toview/entry-manage-toview'),
  // Its code is in the placeholders file of personnel-management, unlike that of the other
  // entry-register pages. A file of its own would change this path, while key and address stay the
  // same.
  EntryRegisterManagePage: () => import('@/pages/personnel-management/placeholders'),
  EntryRegisterToviewPage: () =>
    import('@/pages/entry-register-manage/entry-register-toview/entry-register-toview'),

  // Entry registration form
  EntryRegisterAddPage: () => import('@/pages/entry-register-manage/entry-register-add/entry-register-add'),
  EntryRegisterEditPage: () =>
    import('@/pages/entry-register-manage/entry-register-edit/entry-register-edit'),

  // Employee archives
  UserArchivesAddPage: () => import('@/pages/user-archives/user-archives-add/user-archives-add'),
  UserArchivesDetailPage: () => import('@/pages/user-archives/user-archives-detail/user-archives-detail'),
  UserArchivesEditPage: () => import('@/pages/user-archives/user-archives-edit/user-archives-edit'),
  UserArchivesPage: () => import('@/pages/user-archives/user-archives'),

  // Staff changes
  ReplacePostAddPage: () => import('@/pages/replace-post/replace-post-add/replace-post-add'),
  ReplacePostEditPage: () => import('@/pages/replace-post/replace-post-edit/replace-post-edit'),
  // A name can also mark how far to clear a stack. Say this page is at place 0 with two others
  // above it. `takeAway` for the top one with the target `ReplacePostPage` finds the target at 0
  // and starts at 1, so it removes 2 - 1 + 1 = 2 pages, and this one is on top again.
  ReplacePostPage: () => import('@/pages/replace-post/replace-post'),
  ReplacePostToviewPage: () => import('@/pages/replace-post/replace-post-toview/replace-post-toview'),
  UserPositiveAddPage: () => import('@/pages/user-positive/user-positive-add/user-positive-add'),
  UserPositiveAddUserPage: () =>
    import('@/pages/user-positive/user-positive-add-user/user-positive-add-user'),
  UserPositiveDetailPage: () => import('@/pages/user-positive/user-positive-detail/user-positive-detail'),
  UserPositivePage: () => import('@/pages/user-positive/user-positive'),

  // Employee self-service
  LeaveApply: () => import('@/pages/my-archives/leave-apply/leave-apply'),
  LeaveApplyAdd: () => import('@/pages/my-archives/leave-apply-add/leave-apply-add'),
  MyApply: () => import('@/pages/my-archives/my-apply/my-apply'),
  MyApplyAdd: () => import('@/pages/my-archives/my-apply-add/my-apply-add'),
  // A page may stand on a stack more than once, and a search by name takes the uppermost. With
  // `MyArchives`, `MyApply`, `MyArchives`, `MyHandover` from the bottom up, `popTo('MyArchives')`
  // goes to place 2 and not to 0.
  MyArchives: () => import('@/pages/my-archives/my-archives'),
  MyArchivesUserinfo: () => import('@/pages/my-archives/my-archives-userinfo/my-archives-userinfo'),
  MyHandover: () => import('@/pages/my-archives/my-handover/my-handover'),
  MyHandoverView: () => import('@/pages/my-archives/my-handover/my-handover-view/my-handover-view'),
  PostsApply: () => import('@/pages/my-archives/posts-apply/posts-apply'),
  PostsApplyAdd: () => import('@/pages/my-archives/posts-apply-add/posts-apply-add'),
  PostsApplyView: () => import('@/pages/my-archives/posts-apply/posts-apply-view/posts-apply-view'),

  // Materials menu, purchasing applications and the pickers for materials and warehouses
  InventorySystemPage: () => import('@/pages/inventory-system/inventory-system'),
  MaterialSelectNumberPage: () =>
    import('@/pages/inventory-system/material-select-number/material-select-number'),
  MaterialSelectPage: () => import('@/pages/inventory-system/material-select/material-select'),
  PurchasingApplyAddPage: () =>
    import('@/pages/inventory-system/purchasing-apply/purchasing-apply-add/purchasing-apply-add'),
  PurchasingApplyDetailPage: () =>
    import('@/pages/inventory-system/purchasing-apply/purchasing-apply-detail/purchasing-apply-detail'),
  PurchasingApplyPage: () => import('@/pages/inventory-system/purchasing-apply/purchasing-apply'),
  StockSelectPage: () => import('@/pages/inventory-system/stock-select/stock-select'),
  WarehousePage: () => import('@/pages/warehouse/warehouse'),

  // Purchase orders and suppliers
  PurchaseHistoryPriceDetailPage: () =>
    import('@/pages/inventory-system/purchase-history-price/purchase-history-price-detail/purchase-history-price-detail'),
  PurchaseHistoryPricePage: () =>
    import('@/pages/inventory-system/purchase-history-price/purchase-history-price'),
  // Paths cannot be derived from keys: this file lies beside the purchase-order folder, while that
  // of `StorageOrderAddMaterialPage` lies inside storage-order. They are also written out as
  // literals because the compiler and the bundler resolve an import from its text; a path put
  // together at run time would lose the page's type.
  PurchaseOrderAddMaterialPage: () =>
    import('@/pages/inventory-system/purchase-order-add-material/purchase-order-add-material'),
  PurchaseOrderAddPage: () =>
    import('@/pages/inventory-system/purchase-order/purchase-order-add/purchase-order-add'),
  PurchaseOrderDetailPage: () =>
    import('@/pages/inventory-system/purchase-order/purchase-order-detail/purchase-order-detail'),
  PurchaseOrderPage: () => import('@/pages/inventory-system/purchase-order/purchase-order'),
  PurchaseWayAddPage: () => import('@/pages/inventory-system/purchase-way/purchase-way-add/purchase-way-add'),
  PurchaseWayPage: () => import('@/pages/inventory-system/purchase-way/purchase-way'),

  // Goods-in
  StorageApplyAddPage: () =>
    import('@/pages/inventory-system/storage-apply/storage-apply-add/storage-apply-add'),
  StorageApplyDetailPage: () =>
    import('@/pages/inventory-system/storage-apply/storage-apply-detail/storage-apply-detail'),
  StorageApplyEditPage: () =>
    import('@/pages/inventory-system/storage-apply/storage-apply-edit/storage-apply-edit'),
  StorageApplyPage: () => import('@/pages/inventory-system/storage-apply/storage-apply'),
  StorageOrderAddMaterialPage: () =>
    import('@/pages/inventory-system/storage-order/storage-order-add-material/storage-order-add-material'),
  StorageOrderAddPage: () =>
    import('@/pages/inventory-system/storage-order/storage-order-add/storage-order-add'),
  StorageOrderDetailPage: () =>
    import('@/pages/inventory-system/storage-order/storage-order-detail/storage-order-detail'),
  // If a page is opened twice before its code has arrived, both calls run the loader. The module
  // system gives both the same module, so the class that is kept is the same one, and `nameOf`
  // still recognises either page.
  StorageOrderPage: () => import('@/pages/inventory-system/storage-order/storage-order'),

  // Stock and fixed assets
  CurrentInventoryAddPage: () =>
    import('@/pages/warehouse/current-inventory/current-inventory-add/current-inventory-add'),
  CurrentInventoryEditPage: () =>
    import('@/pages/warehouse/current-inventory/current-inventory-edit/current-inventory-edit'),
  CurrentInventoryPage: () => import('@/pages/warehouse/current-inventory/current-inventory'),
  CurrentInventorySupplementPage: () =>
    import('@/pages/warehouse/current-inventory/current-inventory-supplement/current-inventory-supplement'),
  CurrentInventoryViewPage: () =>
    import('@/pages/warehouse/current-inventory/current-inventory-view/current-inventory-view'),
  FixedAssetsEditPage: () => import('@/pages/warehouse/fixed-assets/fixed-assets-edit/fixed-assets-edit'),
  FixedAssetsPage: () => import('@/pages/warehouse/fixed-assets/fixed-assets'),
  FixedAssetsViewPage: () => import('@/pages/warehouse/fixed-assets/fixed-assets-view/fixed-assets-view'),
  FixedAssetsWarnEditPage: () =>
    import('@/pages/warehouse/fixed-assets-warn/fixed-assets-warn-edit/fixed-assets-warn-edit'),
  FixedAssetsWarnPage: () => import('@/pages/warehouse/fixed-assets-warn/fixed-assets-warn'),
  FixedAssetsWarnViewPage: () =>
    import('@/pages/warehouse/fixed-assets-warn/fixed-assets-warn-view/fixed-assets-warn-view'),

  // Applications for materials in stock, and what has to go out
  AddApplicationDetail: () =>
    import('@/pages/out-of-store/user-application-form/add-application-detail/add-application-detail'),
  AddApplicationForm: () =>
    import('@/pages/out-of-store/user-application-form/add-application-form/add-application-form'),
  AddHistoryTask: () => import('@/pages/out-of-store/outgoing-task/add-history-task/add-history-task'),
  AddHistoryTaskDetail: () =>
    import('@/pages/out-of-store/outgoing-task/add-history-task-detail/add-history-task-detail'),
  // `OutgoingTask` and `OutgoingTable` are separate pages, and the folder does not tell which of
  // them a key belongs to: `AddOutgoing` and `StoreSelect` have their files under outgoing-task
  // too.
  OutgoingTask: () => import('@/pages/out-of-store/outgoing-task/outgoing-task'),
  OutgoingTaskHistory: () =>
    import('@/pages/out-of-store/outgoing-task/outgoing-task-history/outgoing-task-history'),
  UserApplicationForm: () => import('@/pages/out-of-store/user-application-form/user-application-form'),
  ViewApplicationForm: () =>
    import('@/pages/out-of-store/user-application-form/view-application-form/view-application-form'),
  ViewOutgoingTask: () => import('@/pages/out-of-store/outgoing-task/view-outgoing-task/view-outgoing-task'),

  // Outgoing orders
  AddOutgoing: () => import('@/pages/out-of-store/outgoing-task/add-outgoing/add-outgoing'),
  AddOutgoingDetail: () =>
    import('@/pages/out-of-store/outgoing-task/add-outgoing-detail/add-outgoing-detail'),
  AddOutgoingTable: () => import('@/pages/out-of-store/outgoing-table/add-outgoing-table/add-outgoing-table'),
  // Loads the same file as `AddOutgoingDetail`, which therefore has to export a class under each
  // of the two names. If both names stood for one class, `nameOf` would answer with the name that
  // was loaded first, and `popTo` with the other would find no such page and go back a single one.
  AddOutgoingTableDetail: () =>
    import('@/pages/out-of-store/outgoing-task/add-outgoing-detail/add-outgoing-detail'),
  OutgoingTable: () => import('@/pages/out-of-store/outgoing-table/outgoing-table'),
  StoreSelect: () => import('@/pages/out-of-store/outgoing-task/store-select/store-select'),
  ViewOutgoingTable: () =>
    import('@/pages/out-of-store/outgoing-table/view-outgoing-table/view-outgoing-table'),
};

/** Pages that only the app itself opens: no address leads to them. */
export const innerPages = {
  // `pageAt` searches `pages` alone, so "#/date-wheel" names no page, while `loadPage` looks in
  // both tables and opens this one by name like any other. Its parameter `kind` is required: the
  // spec expects the compiler to refuse an empty record.
  DateWheel: () => import('@/components/date-wheel/date-wheel'),
  PhotoGalleryModal: () => import('@/components/photo-gallery/photo-gallery'),
  // A key should stand in one table only. `loadPage` spreads `innerPages` last, so for a key in
  // both the loader from here would be used, yet the entry in `pages` would still give the page an
  // address.
  RegionWheel: () => import('@/components/region-wheel/region-wheel'),
  TabsPage: () => import('@/app/tabs/tabs'),
  // What keeps a page from having an address is its place in this table, not the word "Modal" in
  // its name: `ModalAgreementPage` stands in `pages` and is found at "modal-agreement".
  ShowCodeModalPage: () => import('@/pages/my-merchant/show-code-modal/show-code-modal'),
  // Its file lies in the folder of `InvoiceChecks`, but the two are reached differently:
  // "invoice-checks" is an address, "verify-modal" is none.
  VerifyModalPage: () =>
    import('@/pages/my-merchant/account-balance/invoice-checks/verify-modal/verify-modal'),
};
