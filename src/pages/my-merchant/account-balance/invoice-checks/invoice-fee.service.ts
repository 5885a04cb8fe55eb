import { Injectable } from '@angular/core';
import { map } from 'rxjs';
import { FilterMap, PageRequest, withObject } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';

/** What the platform charges a merchant for one month. */
export interface InvoiceFeeDetail {
  id: string;
  merchantCode?: string | null;
  enterpriseName?: string | null;
  year: number | string;
  month: number | string;
  /** In yuan. */
  fee: number | string;
  /** "0" to be checked, "1" found right, "2" found wrong. */
  detailStatus?: string | number | null;
  /** Missing until an invoice has been applied for. */
  invoiceStatus?: string | number | null;
  /** The fee that the merchant says is right, as typed. */
  actualFee?: string | null;
  /** Given by the app when the fee is checked: "0" right, "1" wrong. */
  confirmStatus?: string;
}

export interface InvoiceFeeFilter {
  year: string;
  month: string;
  detailStatus: string;
}

/** An application for the invoice about one month. Both kinds of invoices share some fields. */
export interface FeeInvoiceRequest {
  /** "1" plain, "2" special. */
  invoiceType: string;
  /** The contact person, or the company that the special invoice goes to. */
  consignee: string;
  phone: string;
  /** An e-mail address, or where the special invoice is posted to. */
  address: string;
  /** The id of the month's fee line. */
  id: string;
  identityCardNo: string;
  businessLicense: string;
  companyInfo: string;
  bankInfo: string;
}

@Injectable({ providedIn: 'root' })
export class InvoiceFeeService {
  private readonly fees = new ServerCalls('SERVER_PORTAL', 'invoiceFeeDetail/');

  listForEnterprise(page: PageRequest, filter: FilterMap<InvoiceFeeFilter>) {
    // The newest month first, and in it by merchant.
    return this.fees.postRows<InvoiceFeeDetail>('listForEnterprise', {
      ...page,
      map: filter,
      dir: 'desc',
      sort: 'feeLineOrder',
    });
  }

  getInvoiceFeeDetailById(id: string) {
    return this.fees.get<InvoiceFeeDetail>('getObj', { id }).pipe(map(withObject));
  }

  /** Says that the fee is right. */
  affirmInvoiceDetail(detialId: string) {
    return this.fees.change<object>('affirmInvoiceDetail', { detialId });
  }

  /** Says what the fee should be. */
  enterActualFee(line: InvoiceFeeDetail) {
    return this.fees.change<object>('enterActualFee', line);
  }

  invoiceApply(request: FeeInvoiceRequest) {
    return this.fees.change('invoiceApply', request);
  }
}
