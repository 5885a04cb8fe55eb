/*
 * Sends the edited invoice details to the profile server as one change and returns the call for
 * the page to subscribe to.
 */
import { Injectable } from '@angular/core';
import { TenantInvoiceInfo } from '@/kit/tenant-invoice-info';
import { ServerCalls } from '@/providers/server-calls';

@Injectable({ providedIn: 'root' })
export class TenantInvoiceInfoService {
  private readonly profile = new ServerCalls('SERVER_PROFILE');

  maintainInvoiceInfo(info: TenantInvoiceInfo) {
    return this.profile.change('tenantry/maintainInvoiceInfo', info);
  }
}
