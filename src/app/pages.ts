/**
 * Ties page names to functions that fetch the page's class on demand. Evaluating the tables loads
 * no page: an entry imports its file when it is called and returns a promise of the class, which
 * rejects if the file cannot be fetched. Names whose page is not built share this one loader, so
 * they stay valid names and open the same placeholder. It stands above the tables because they
 * read it while the module is evaluated, and a `const` cannot be read before its own line has run.
 * `pages` holds what an address may open, `innerPages` what only code opens.
 */
const notBuilt = () => import('@/pages/not-built/not-built').then((m) => m.NotBuiltPage);

/**
 * Every page that can be opened by name, with the loader of its own file. A page's address is its name in
 * kebab case (see `segment`), and its parameters are its signal inputs.
 *
 * The table carries no type annotation on purpose: one would widen the page classes away, and with them the
 * check of names and parameters.
 */
export const pages = {
  // App shell and core services
  ModalAgreementPage: () =>
    import('@/pages/modal-agreement/modal-agreement').then((m) => m.ModalAgreementPage),

  // Shared form kit, pickers and dictionaries
  ModalDepartmentPage: () =>
    import('@/components/modal-department/modal-department').then((m) => m.ModalDepartmentPage),
  // Lies under `components`, yet being listed here gives it a name and an address like the entries
  // from `pages`. The folder has no part in either.
  SearchContentPage: () =>
    import('@/components/search-content/search-content').then((m) => m.SearchContentPage),
  // The literal path lets the bundler find the file at build time and split it off. A path
  // computed from the key could not be relied on for that.
  ShareUser: () => import('@/components/share-user/share-user').then((m) => m.ShareUser),
  // `m` has the type of the imported module, so renaming the class in its file without changing
  // this line stops the build instead of failing when the page is opened.
  TimeScreeningPage: () =>
    import('@/components/time-screening/time-screening').then((m) => m.TimeScreeningPage),

  // Sign-in, account and app information
  AboutInformation: () =>
    import('@/pages/about/about-information/about-information').then((m) => m.AboutInformation),
  // A tapped notification opens this page on top of the current one, provided that somebody is
  // signed in.
  AboutPage: () => import('@/pages/about/about').then((m) => m.AboutPage),
  // Not the box that announces a newer version at start-up: that is `PopoverUpdateAppPage`.
  AboutUpdate: () => import('@/pages/about-update/about-update').then((m) => m.AboutUpdate),
  AccountUserinfoPage: () =>
    import('@/pages/account-userinfo/account-userinfo').then((m) => m.AccountUserinfoPage),
  ChangePassword: () => import('@/pages/change-password/change-password').then((m) => m.ChangePassword),
  // An expired session does not lead here but to `LoginUser`.
  LoginPage: () => import('@/pages/login/login').then((m) => m.LoginPage),
  // The first page when the agreements are accepted but nobody is signed in, and the page that
  // replaces everything when the session has expired. The interceptor compares this name, as text,
  // with the page on top before it asks for the sign-in page. If the two drifted apart, an expired
  // session would start the sign-in page again although it is already showing.
  LoginUser: () => import('@/pages/login/login-user/login-user').then((m) => m.LoginUser),
  // Opened as a modal when the check at start-up finds a newer version, and a tap beside it does
  // not close it. It also stays open when the app starts again at the sign-in page or the tabs,
  // where the other modals are dismissed. The root component recognises it by its element
  // `page-popover-update-app`, so that selector has to change together with the one in the
  // component.
  PopoverUpdateAppPage: () =>
    import('@/pages/about-update/popover-update-app/popover-update-app').then((m) => m.PopoverUpdateAppPage),
  RegisterAgreement: () =>
    import('@/pages/login/register-agreement/register-agreement').then((m) => m.RegisterAgreement),
  RegisterPassword: () =>
    import('@/pages/login/register-password/register-password').then((m) => m.RegisterPassword),
  RegisterUser: () => import('@/pages/login/register-user/register-user').then((m) => m.RegisterUser),
  SelectUser: () => import('@/pages/login/select-user/select-user').then((m) => m.SelectUser),
  // `upcoming-relsase` is how the folder is spelled. The import has to repeat it letter by letter,
  // so correcting it means renaming the folder too.
  UpcomingRelease: () =>
    import('@/pages/upcoming-relsase/upcoming-release/upcoming-release').then((m) => m.UpcomingRelease),

  // Tenant service home and payment centre
  CodePage: () => import('@/pages/pay-center/code/code').then((m) => m.CodePage),
  ContactPage: () => import('@/pages/contact/contact').then((m) => m.ContactPage),
  MyPayOrderPage: () => import('@/pages/my-pay-order/my-pay-order').then((m) => m.MyPayOrderPage),
  PayCenterPage: () => import('@/pages/pay-center/pay-center').then((m) => m.PayCenterPage),
  ProxyPayPage: () => import('@/pages/proxy-pay/proxy-pay').then((m) => m.ProxyPayPage),
  // The file is nested in the folder of `ProxyPayPage`, but the address is made from the key alone
  // and shows nothing of that nesting. Moving the file changes the path here and leaves the
  // address as it is.
  SelectBankPage: () => import('@/pages/proxy-pay/select-bank/select-bank').then((m) => m.SelectBankPage),

  // Rent and property bills
  AllDetailPage: () => import('@/pages/my-bills/all-detail/all-detail').then((m) => m.AllDetailPage),
  BillDetailPage: () => import('@/pages/my-bills/bill-detail/bill-detail').then((m) => m.BillDetailPage),
  MyBillsPage: () => import('@/pages/my-bills/my-bills').then((m) => m.MyBillsPage),
  // Belongs to the bills, as its folder shows, and not to the payment centre of `PayCenterPage`.
  PayDetailPage: () => import('@/pages/my-bills/pay-detail/pay-detail').then((m) => m.PayDetailPage),

  // Water and electricity
  ElectricityRechargeManyratePage: () =>
    import('@/pages/water-electricity-recharge/electricity-recharge-manyrate/electricity-recharge-manyrate').then(
      (m) => m.ElectricityRechargeManyratePage,
    ),
  WaterDosagePage: () =>
    import('@/pages/water-electricity-recharge/water-dosage/water-dosage').then((m) => m.WaterDosagePage),
  // The file at the top of the folder whose subfolders hold the other four pages of this group.
  // Each has its own import, so this entry does not ask for theirs.
  WaterElectricityRechargePage: () =>
    import('@/pages/water-electricity-recharge/water-electricity-recharge').then(
      (m) => m.WaterElectricityRechargePage,
    ),
  WaterPayRecordPage: () =>
    import('@/pages/water-electricity-recharge/water-pay-record/water-pay-record').then(
      (m) => m.WaterPayRecordPage,
    ),
  // Easily mistaken for `WaterElectricityRechargePage`, whose file lies one level higher. Both are
  // valid names, so the type check cannot tell that the wrong one was meant.
  WaterRechargePage: () =>
    import('@/pages/water-electricity-recharge/water-recharge/water-recharge').then(
      (m) => m.WaterRechargePage,
    ),

  // Parking cards and parking coupons
  BuyCouponsPage: () =>
    import('@/pages/electronic-coupons/buy-coupons/buy-coupons').then((m) => m.BuyCouponsPage),
  // One letter away from `BuyRecord` further down, which is a different name and opens the
  // placeholder. Both pass the type check, so a slip between them shows only when the page opens.
  BuyRecords: () => import('@/pages/electronic-coupons/buy-records/buy-records').then((m) => m.BuyRecords),
  // Not to be confused with `CardInfoApplyViewPage` below, which has its own folder and class.
  // Swapping path and class together would still compile and open the wrong page under this name.
  CardApplyViewPage: () =>
    import('@/pages/parking-recharge/card-apply-view/card-apply-view').then((m) => m.CardApplyViewPage),
  CardInfoApplyAddPage: () =>
    import('@/pages/parking-recharge/card-info-apply-add/card-info-apply-add').then(
      (m) => m.CardInfoApplyAddPage,
    ),
  CardInfoApplyPage: () =>
    import('@/pages/parking-recharge/card-info-apply/card-info-apply').then((m) => m.CardInfoApplyPage),
  CardInfoApplyViewPage: () =>
    import('@/pages/parking-recharge/card-info-apply-view/card-info-apply-view').then(
      (m) => m.CardInfoApplyViewPage,
    ),
  // `Crad` is the spelling of the key, the class and the folder alike, here and in the two entries
  // that follow. Since the address comes from the key, correcting the key would change the
  // address, and links with the old one would no longer find the page.
  CradInfoPage: () => import('@/pages/parking-recharge/crad-info/crad-info').then((m) => m.CradInfoPage),
  CradPayRecordPage: () =>
    import('@/pages/parking-recharge/crad-pay-record/crad-pay-record').then((m) => m.CradPayRecordPage),
  CradRechargePage: () =>
    import('@/pages/parking-recharge/crad-recharge/crad-recharge').then((m) => m.CradRechargePage),
  ElectronicCouponsPage: () =>
    import('@/pages/electronic-coupons/electronic-coupons').then((m) => m.ElectronicCouponsPage),
  MonthCardApplyPage: () =>
    import('@/pages/parking-recharge/month-card-apply/month-card-apply').then((m) => m.MonthCardApplyPage),
  // Its file lies with the electronic coupons, while the similarly named `ParkingRechargePage` has
  // the folder of the parking cards.
  ParkingPaymentPage: () =>
    import('@/pages/electronic-coupons/parking-payment/parking-payment').then((m) => m.ParkingPaymentPage),
  ParkingRechargePage: () =>
    import('@/pages/parking-recharge/parking-recharge').then((m) => m.ParkingRechargePage),
  // Key and file name differ here. The name to open is `Plates`, and the address follows it, not
  // `plate-keyboard`.
  Plates: () => import('@/components/plate-keyboard/plate-keyboard').then((m) => m.Plates),

  // Door locks and visitors
  AddUserPage: () => import('@/pages/smart-doorlock/add-user/add-user').then((m) => m.AddUserPage),
  AddVisitorPage: () =>
    import('@/pages/smart-doorlock/add-visitor/add-visitor').then((m) => m.AddVisitorPage),
  SmartDoorlockPage: () => import('@/pages/smart-doorlock/smart-doorlock').then((m) => m.SmartDoorlockPage),
  UnlockingRecordPage: () =>
    import('@/pages/smart-doorlock/unlocking-record/unlocking-record').then((m) => m.UnlockingRecordPage),
  // The users of the door locks, as the folder shows. Staff has names of its own further down.
  UserManagementPage: () =>
    import('@/pages/smart-doorlock/user-management/user-management').then((m) => m.UserManagementPage),
  VisitorManagementPage: () =>
    import('@/pages/smart-doorlock/visitor-management/visitor-management').then(
      (m) => m.VisitorManagementPage,
    ),

  // Lease check-out
  CheckoutappyAddPage: () =>
    import('@/pages/checkoutappy/checkoutappy-add/checkoutappy-add').then((m) => m.CheckoutappyAddPage),
  // Detail, view and statement view are three separate pages of the check-out, each with its own
  // class. Parameters are checked against the class that the entry returns, so a name has to stay
  // with its own file.
  CheckoutappyDetailPage: () =>
    import('@/pages/checkoutappy/checkoutappy-detail/checkoutappy-detail').then(
      (m) => m.CheckoutappyDetailPage,
    ),
  // `Checkoutappy` is spelled this way in keys, classes and folders throughout the group. A caller
  // has to write it the same way, as the key is the page's name.
  CheckoutappyPage: () => import('@/pages/checkoutappy/checkoutappy').then((m) => m.CheckoutappyPage),
  CheckoutappyRefundPage: () =>
    import('@/pages/checkoutappy/checkoutappy-refund/checkoutappy-refund').then(
      (m) => m.CheckoutappyRefundPage,
    ),
  CheckoutappyStatementViewPage: () =>
    import('@/pages/checkoutappy/checkoutappy-statement-view/checkoutappy-statement-view').then(
      (m) => m.CheckoutappyStatementViewPage,
    ),
  CheckoutappyViewPage: () =>
    import('@/pages/checkoutappy/checkoutappy-view/checkoutappy-view').then((m) => m.CheckoutappyViewPage),
  ContractManagementPage: () =>
    import('@/pages/contract-management/contract-management').then((m) => m.ContractManagementPage),
  // The last entry of `pages` with a loader of its own: the groups below all use `notBuilt`. Their
  // parameters can therefore be checked only against the inputs of `NotBuiltPage`. Once such a
  // page exists, its entry takes a loader like this one, and both its name and its address stay
  // the same.
  LeaseRelationModifyPage: () =>
    import('@/pages/lease-relation-modify/lease-relation-modify').then((m) => m.LeaseRelationModifyPage),

  // Park finder, park information and rooms
  BookingRecords: notBuilt,
  ChooseCityPage: notBuilt,
  HomePage: notBuilt,
  LumeskViewPage: notBuilt,
  MyCollect: notBuilt,
  ParkBooksPage: notBuilt,
  ParkDetailPage: notBuilt,
  ParkInfoPage: notBuilt,
  ParkRedEnvelopesPage: notBuilt,
  RoomReservePage: notBuilt,

  // Park mall
  ParkShopDescPage: notBuilt,
  ParkShopPage: notBuilt,
  ScanQrcodePage: notBuilt,
  ShopDetailPage: notBuilt,
  ShopOrderBuyPage: notBuilt,
  ShopOrderPage: notBuilt,
  ShopOrderSalePage: notBuilt,
  ShopOrderScanPage: notBuilt,
  ShopOrderSubmitPage: notBuilt,

  // Invitation activity, rewards and rent-support cards
  ActiveCardPage: notBuilt,
  Award: notBuilt,
  BonusDetailPage: notBuilt,
  BonusPage: notBuilt,
  BuyRecord: notBuilt,
  CardDesc: notBuilt,
  CardList: notBuilt,
  Coupon: notBuilt,
  CouponTab: notBuilt,
  MyInvitation: notBuilt,
  MyTicket: notBuilt,
  Order: notBuilt,
  TicketComplect: notBuilt,
  TicketGive: notBuilt,
  TicketShopping: notBuilt,
  TicketTransfer: notBuilt,

  // Merchant tab and merchant onboarding
  MyMerchant: notBuilt,
  PersonalPayApplyPage: notBuilt,
  SelectNewBank: notBuilt,

  // Merchant account, settlement and invoices
  AccountBalanceDetailPage: notBuilt,
  AccountBalancePage: notBuilt,
  AccountBalanceSettlementPage: notBuilt,
  AccountBalanceWithdrawDetailPage: notBuilt,
  AccountBalanceWithdrawPage: notBuilt,
  AccountBalanceWithdrawRecordPage: notBuilt,
  DebitCardEdit: notBuilt,
  InvoiceApplication: notBuilt,
  InvoiceChecks: notBuilt,
  VerificationIdentity: notBuilt,

  // Partner programme
  ApplicationAgent: notBuilt,
  CooperativePromotion: notBuilt,
  MerchantTransactionDetails: notBuilt,
  MyChurn: notBuilt,
  MyProxy: notBuilt,
  MyProxyDetail: notBuilt,
  MyReward: notBuilt,
  SubMerchant: notBuilt,

  // Companies and organisation structure
  AttendanceManagementPage: notBuilt,
  ChooseCompanyPage: notBuilt,
  CompanyAddPage: notBuilt,
  CompanyManagePage: notBuilt,
  ElectronicSealPage: notBuilt,
  EmploymentManagementPage: notBuilt,
  LeaveManagementPage: notBuilt,
  PersonnelManagementPage: notBuilt,
  SectoralStructureAddDepartmentPage: notBuilt,
  SectoralStructureAddPositionPage: notBuilt,
  SectoralStructureAddUserPage: notBuilt,
  SectoralStructureDetailDepartmentPage: notBuilt,
  SectoralStructureDetailPositionPage: notBuilt,
  SectoralStructureDetailUserPage: notBuilt,
  SectoralStructureDownPage: notBuilt,
  SectoralStructurePage: notBuilt,
  StaffManagement: notBuilt,

  // Hiring and entry management
  EntryManageAddPage: notBuilt,
  EntryManageConfirmPage: notBuilt,
  EntryManageEditPage: notBuilt,
  EntryManageGiveupPage: notBuilt,
  EntryManagePage: notBuilt,
  EntryManageToviewPage: notBuilt,
  EntryRegisterManagePage: notBuilt,
  EntryRegisterToviewPage: notBuilt,

  // Entry registration form
  EntryRegisterAddPage: notBuilt,
  EntryRegisterEditPage: notBuilt,

  // Employee archives
  UserArchivesAddPage: notBuilt,
  UserArchivesDetailPage: notBuilt,
  UserArchivesEditPage: notBuilt,
  UserArchivesPage: notBuilt,

  // Staff changes
  ReplacePostAddPage: notBuilt,
  ReplacePostEditPage: notBuilt,
  ReplacePostPage: notBuilt,
  ReplacePostToviewPage: notBuilt,
  UserPositiveAddPage: notBuilt,
  UserPositiveAddUserPage: notBuilt,
  UserPositiveDetailPage: notBuilt,
  UserPositivePage: notBuilt,

  // Employee self-service
  LeaveApply: notBuilt,
  LeaveApplyAdd: notBuilt,
  MyApply: notBuilt,
  MyApplyAdd: notBuilt,
  MyArchives: notBuilt,
  MyArchivesUserinfo: notBuilt,
  MyHandover: notBuilt,
  MyHandoverView: notBuilt,
  PostsApply: notBuilt,
  PostsApplyAdd: notBuilt,
  PostsApplyView: notBuilt,

  // Inventory menu, pickers and purchasing
  InventorySystemPage: notBuilt,
  MaterialSelectNumberPage: notBuilt,
  MaterialSelectPage: notBuilt,
  PurchaseHistoryPriceDetailPage: notBuilt,
  PurchaseHistoryPricePage: notBuilt,
  PurchaseOrderAddMaterialPage: notBuilt,
  PurchaseOrderAddPage: notBuilt,
  PurchaseOrderDetailPage: notBuilt,
  PurchaseOrderPage: notBuilt,
  PurchaseWayAddPage: notBuilt,
  PurchaseWayPage: notBuilt,
  PurchasingApplyAddPage: notBuilt,
  PurchasingApplyDetailPage: notBuilt,
  PurchasingApplyPage: notBuilt,
  StockSelectPage: notBuilt,
  WarehousePage: notBuilt,

  // Goods-in
  StorageApplyAddPage: notBuilt,
  StorageApplyDetailPage: notBuilt,
  StorageApplyEditPage: notBuilt,
  StorageApplyPage: notBuilt,
  StorageOrderAddMaterialPage: notBuilt,
  StorageOrderAddPage: notBuilt,
  StorageOrderDetailPage: notBuilt,
  StorageOrderPage: notBuilt,

  // Stock and fixed assets
  CurrentInventoryAddPage: notBuilt,
  CurrentInventoryEditPage: notBuilt,
  CurrentInventoryPage: notBuilt,
  CurrentInventorySupplementPage: notBuilt,
  CurrentInventoryViewPage: notBuilt,
  FixedAssetsEditPage: notBuilt,
  FixedAssetsPage: notBuilt,
  FixedAssetsViewPage: notBuilt,
  FixedAssetsWarnEditPage: notBuilt,
  FixedAssetsWarnPage: notBuilt,
  FixedAssetsWarnViewPage: notBuilt,

  // Outgoing stock
  AddApplicationDetail: notBuilt,
  AddApplicationForm: notBuilt,
  AddHistoryTask: notBuilt,
  AddHistoryTaskDetail: notBuilt,
  AddOutgoing: notBuilt,
  AddOutgoingDetail: notBuilt,
  AddOutgoingTable: notBuilt,
  AddOutgoingTableDetail: notBuilt,
  OutgoingTable: notBuilt,
  OutgoingTask: notBuilt,
  OutgoingTaskHistory: notBuilt,
  StoreSelect: notBuilt,
  UserApplicationForm: notBuilt,
  ViewApplicationForm: notBuilt,
  ViewOutgoingTable: notBuilt,
  ViewOutgoingTask: notBuilt,
};

/** Pages that only the app itself opens: no address leads to them. */
export const innerPages = {
  // Moving an entry from here to `pages` would give it an address, so that a link could open it
  // without the code that normally does.
  DateWheel: () => import('@/components/date-wheel/date-wheel').then((m) => m.DateWheel),
  // The loader has the same form as those in `pages`: what sets this table apart is which names it
  // holds, not how they are loaded.
  PhotoGalleryModal: () =>
    import('@/components/photo-gallery/photo-gallery').then((m) => m.PhotoGalleryModal),
  // The first page once the agreements are accepted and somebody is signed in, and the one that
  // replaces everything on screen on the `setTabs` event. The root component chooses it by name
  // from the stored flags, so it needs no address.
  TabsPage: () => import('@/app/tabs/tabs').then((m) => m.TabsPage),
  ShowCodeModalPage: notBuilt,
  VerifyModalPage: notBuilt,
};
