/*
 * Looks up tenancies in a fixed list and updates their invoice data. The three calls go through
 * tenancyOf, so an unknown id is refused in the same way in each.
 */
import type { TenantInvoiceInfo } from '@/kit/tenant-invoice-info';
import type { TenancyBankRecord } from '@/pages/checkoutappy/checkoutappy.service';
import { Refusal, on } from '../platform';

/** The company of a tenancy: its invoices and its bank account. */
interface Tenancy extends TenantInvoiceInfo, TenancyBankRecord {
  id: string;
  tenantryCategory: string;
}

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
    invoiceAccountNo: '571908263110801',
    invoiceRemark: '',
    account: '13800000001',
    accountNo: '571908263110801',
    accountBank: '308584000013',
    accountName: '杭州云帆信息技术有限公司',
    bankCardType: 3,
  },
  {
    // Has not named its taxpayer number yet.
    id: 'tenancy-2',
    tenantryCategory: 'tenantryCategory.legalPerson',
    companyType: '',
    companyName: '浙江远图文化创意有限公司',
    bizLicense: '',
    registeredAddress: '',
    mobilePhone: '',
    invoiceAccountBank: '',
    invoiceAccountNo: '',
    invoiceRemark: '',
    account: '13800000001',
    accountNo: '',
    accountBank: '',
    accountName: '',
    bankCardType: 0,
  },
];

export function tenancyOf(id: string | undefined) {
  const tenancy = tenancies.find((one) => one.id === id);
  // Throwing here means that callers get a tenancy and need no check for undefined.
  if (!tenancy) throw new Refusal('租户不存在');
  return tenancy;
}

on('GET rest/profile/tenantry/getByTenantryParkForApp', ({ query }) => tenancyOf(query['tenantryId']));
// Gives the same kind of record as the call above, but wrapped in an object under tenantry.
on('GET rest/profile/tenantry/getTenantrys', ({ query }) => ({ tenantry: tenancyOf(query['id']) }));
on<TenantInvoiceInfo>('POST rest/profile/tenantry/maintainInvoiceInfo', ({ body }) => {
  // The record is changed in place, so later lookups return the new data. Its id stays the same,
  // since body.id is what found it; fields missing from the body keep their values.
  Object.assign(tenancyOf(body.id), body);
});
