import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Observable, filter, map, switchMap } from 'rxjs';
import { ReplyEnvelope, silent, successful } from '@/kit/replies';
import { SysConfigs } from '@/kit/sys-configs';
import { TenantInvoiceInfo } from '@/kit/tenant-invoice-info';
import { TenancyRecord, UserRecord } from '@/providers/user-record';

interface InvoicedTenancy extends TenantInvoiceInfo {
  tenantryCategory?: string;
}

@Injectable({ providedIn: 'root' })
export class ContactService {
  private readonly http = inject(HttpClient);
  private readonly sysConfigs = inject(SysConfigs);

  /** The number of payment notices still to pay. */
  getUnPayList({ userAccount, id: userId }: UserRecord) {
    return this.http.post<ReplyEnvelope<{ totalSize?: number }>>(
      `${this.sysConfigs.SERVER_ERP}paynotice/unPayList`,
      { userAccount, userId, pageSize: 50 },
      silent,
    );
  }

  /** The number of meters that need attention. */
  getMetesNumbs({ userAccount, id: userId, activeTenantryId, activeParkId }: UserRecord) {
    return this.http.post<ReplyEnvelope<number>>(
      `${this.sysConfigs.SERVER_HARDWARE}waterAndElectricity/getNumWithOverForAppNew`,
      { userAccount, userId, tenantryId: activeTenantryId, parkId: activeParkId },
      silent,
    );
  }

  refreshUsingTenantry({ id, switchType, tenantryId }: TenancyRecord) {
    return this.http.get<ReplyEnvelope<UserRecord>>(
      `${this.sysConfigs.SERVER_PORTAL}user/refreshUsingTenantryParkOrEnterpriseApp`,
      { params: { id, switchType, tenantryId, sysCode: 'parkportal' } },
    );
  }

  /** Makes the tenants' side the session's own, which decides the features that the record carries. */
  switchRentorSysTypePC(silently: boolean) {
    return this.http.get<ReplyEnvelope<UserRecord>>(
      `${this.sysConfigs.SERVER_PORTAL}user/selectPermissionsSystemAPP`,
      {
        ...(silently && silent),
        params: { activeUserType: 'rentor', activeSysType: 'rentalProperties' },
      },
    );
  }

  /** Where the temporary parking of a park is paid: a web address in `remark`. */
  getQrcode(parkId: string, tenantryId: string) {
    return this.http.get<ReplyEnvelope<{ remark?: string }>>(
      `${this.sysConfigs.SERVER_PARKING}cardcouponinfo/appGetQr`,
      { params: { parkId, tenantryId } },
    );
  }

  /** The tenancy, if it is a company with bills and lacks the number without which nothing can be invoiced. */
  getUninvoiceable(parkId: string, tenantryId: string): Observable<InvoicedTenancy> {
    return this.getTenantryBill(parkId, tenantryId).pipe(
      successful(),
      filter((answer) => answer === 1),
      switchMap(() => this.getByTenantryParkForApp(tenantryId)),
      successful(),
      filter(Boolean),
      filter((tenancy) => tenancy.tenantryCategory === 'tenantryCategory.legalPerson'),
      filter((tenancy) => !tenancy.bizLicense),
      map((tenancy) => ({
        ...tenancy,
        companyType: tenancy.companyType || 'companyType.smallScaleTaxpayer',
      })),
    );
  }

  private getTenantryBill(parkId: string, tenantryId: string) {
    return this.http.get<ReplyEnvelope<number>>(
      `${this.sysConfigs.SERVER_ERP}leaseContract/getTenantryBill`,
      { ...silent, params: { parkId, tenantryId } },
    );
  }

  private getByTenantryParkForApp(tenantryId: string) {
    return this.http.get<ReplyEnvelope<InvoicedTenancy>>(
      `${this.sysConfigs.SERVER_PROFILE}tenantry/getByTenantryParkForApp`,
      { ...silent, params: { tenantryId } },
    );
  }
}
