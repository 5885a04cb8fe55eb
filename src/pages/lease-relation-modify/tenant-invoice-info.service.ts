import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ReplyEnvelope } from '@/kit/replies';
import { SysConfigs } from '@/kit/sys-configs';
import { TenantInvoiceInfo } from '@/kit/tenant-invoice-info';

@Injectable({ providedIn: 'root' })
export class TenantInvoiceInfoService {
  private readonly http = inject(HttpClient);
  private readonly profile = inject(SysConfigs).SERVER_PROFILE;

  maintainInvoiceInfo(info: TenantInvoiceInfo) {
    return this.http.post<ReplyEnvelope>(`${this.profile}tenantry/maintainInvoiceInfo`, info);
  }
}
