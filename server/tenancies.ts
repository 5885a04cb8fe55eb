/*
 * Holds the tenant companies in memory and answers the requests that read them or change their
 * invoice details. Reads and writes go through the same lookup by id, so a saved change shows in
 * the next reply and lasts as long as the process.
 */
import type { TenantInvoiceInfo } from '@/kit/tenant-invoice-info';
import type { TenancyBankRecord } from '@/pages/checkoutappy/checkoutappy.service';
import type { TenantryProfile } from '@/pages/electronic-coupons/electronic-coupons.service';
import { on, rowWith } from './platform';

/** A company as a tenant of the parks: its invoices, its bank account, and what it may buy for its visitors' cars. */
interface Tenancy extends TenantInvoiceInfo, TenancyBankRecord, Omit<TenantryProfile, 'parkId'> {
  id: string;
  companyName: string;
  tenantryCategory: string;
  /** How many parking coupons it may still buy. */
  couponsLeft: number;
}

/**
 * Both tenancies carry the same account, so only the id tells them apart. `purchaseId` is a list
 * joined by commas, or null where there is none.
 */
const tenancies: Tenancy[] = [
  {
    id: 'tenancy-1',
    tenantryCategory: 'tenantryCategory.legalPerson',
    companyType: 'companyType.generalTaxpayer',
    companyName: '杭州云帆信息技术有限公司',
    bizLicense: '91330108MA2B0TW51K',
    registeredAddress: '杭州市滨江区江南大道 588 号 3 幢 801 室',
    mobilePhone: '0571-86660188',
    invoiceAccountBank: '招商银行杭州滨江支行',
    invoiceAccountNo: '571911027410308',
    invoiceRemark: '',
    account: '13800000001',
    accountNo: '571911027410308',
    accountBank: '308584000013',
    accountName: '杭州云帆信息技术有限公司',
    bankCardType: 3,
    purchaseFreeIf: 1,
    discount: 10,
    limitPurchase: '1',
    purchaseId: 'free-rule-1,free-rule-2,free-rule-3',
    couponsLeft: 120,
  },
  {
    // Has not named its taxpayer number yet.
    id: 'tenancy-2',
    tenantryCategory: 'tenantryCategory.legalPerson',
    companyName: '浙江远图文化创意有限公司',
    account: '13800000001',
    purchaseFreeIf: 0,
    discount: null,
    limitPurchase: '0',
    purchaseId: null,
    couponsLeft: 0,
  },
];

/**
 * The leases also use this while they load and copy the company name then, so a later change of
 * name does not reach them.
 */
export const tenancyOf = (id: string | undefined) => rowWith(tenancies, id);

// The park is not part of the stored tenancy: it is added to a copy for each reply, from the
// user's active park.
on('GET rest/profile/tenantry/getByTenantryId', ({ query, user }) => ({
  ...tenancyOf(query['tenantryId']),
  parkId: user.record.activeParkId,
}));
on('GET rest/profile/tenantry/getByTenantryParkForApp', ({ query }) => tenancyOf(query['tenantryId']));
on('GET rest/profile/tenantry/getTenantrys', ({ query }) => ({ tenantry: tenancyOf(query['id']) }));
on<TenantInvoiceInfo>('POST rest/profile/tenantry/maintainInvoiceInfo', ({ body }) => {
  // Overwrites just the fields that the body contains and keeps the rest. This relies on the
  // lookup returning the stored row itself, not a copy.
  Object.assign(tenancyOf(body.id), body);
});
