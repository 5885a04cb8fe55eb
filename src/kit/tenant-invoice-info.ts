/** What the park's invoices to a tenancy say. */
export interface TenantInvoiceInfo {
  id?: string;
  companyType?: string;
  companyName?: string;
  /** The taxpayer's identification number. */
  bizLicense?: string;
  registeredAddress?: string;
  mobilePhone?: string;
  invoiceAccountBank?: string;
  invoiceAccountNo?: string;
  invoiceRemark?: string;
}
