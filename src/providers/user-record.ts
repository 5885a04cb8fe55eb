/** A tenancy, with the park that it was last used in. */
interface TenancyDto {
  id: string;
  activeParkId?: string;
  enterpriseId?: string;
  parkDtos?: { id: string; name: string }[] | null;
}

/** A pair of tenancy and park that the service home can switch to. */
export interface TenancyRecord {
  /** The park. */
  id: string;
  /** The park's name. */
  name: string;
  tenantryId: string;
  tenantryName: string;
  switchType: string;
}

/** A company that the user works for. */
export interface UserEnterprise {
  id: string;
  fullName: string;
  /** What it does in the parks: "lessor", "supplier" and "property", joined by commas; empty for most. */
  identityType?: string | null;
  /** "1" once the company has proved who it is. */
  authenticationStatus?: string | null;
}

/** Features that the server shows or hides; a value that counts as true shows its feature. */
export type MenuMap = Partial<
  Record<
    | 'paynoticeOnline'
    | 'waterAndElectricity'
    | 'cardrecharge'
    | 'cardRechargeLessee'
    | 'cardcouponinfo'
    | 'my-pay-order'
    | 'OfflinePay'
    | 'unLocated'
    | 'leaseRelation'
    | 'cardInfoApplyTen'
    | 'rsgl'
    | 'erp'
    | 'bmjg'
    | 'hr_entry'
    | 'ygda'
    | 'hrContract'
    | 'zzgl'
    | 'replacePost'
    | 'lzgl'
    | 'wdda'
    | 'settle-record'
    | 'pay-detail',
    unknown
  >
>;

/** Operations that the server allows. */
type PermsOpMap = Partial<Record<'helibao:withdrawal' | 'invoiceEdit', unknown>>;

/** The signed-in user as the server describes them; empty while nobody is signed in. */
export interface UserRecord {
  token?: string;
  id?: string;
  adminUserId?: string;
  openId?: string;
  createTime?: number;
  userAccount?: string;
  phoneNo?: string;
  userEmail?: string;
  userAddress?: string;
  remark?: string;
  /** "merchant", "merchantAgent" or "merchantPartner"; anything else is a tenant. */
  activeUserType?: string | null;
  /** "MASTER" or "BEGINNER". */
  activeVersion?: string;
  /** "-1" not applied, "0" opening, "1" open, "2" failed, "3" closed. */
  merchantStatus?: string | number;
  enterpriseId?: string;
  activeEnterpriseId?: string;
  activeEnterpriseName?: string;
  activeTenantryId?: string;
  activeTenantryName?: string;
  activeParkId?: string;
  activeParkName?: string;
  activeParkAdminUserId?: string;
  activeParkAgent?: unknown;
  activeTenantryDto?: TenancyDto | null;
  tenantryDtos?: TenancyDto[] | null;
  conversionDto?: TenancyRecord[] | null;
  userEnterpriseDto?: UserEnterprise[] | null;
  staffDto?: { id: string } | null;
  menuMap?: MenuMap | null;
  permsOpMap?: PermsOpMap | null;
}
