import { Injectable } from '@angular/core';
import { Observable, filter, map, switchMap } from 'rxjs';
import { silent, successful, withObject } from '@/kit/replies';
import { TenantInvoiceInfo } from '@/kit/tenant-invoice-info';
import { ServerCalls } from '@/providers/server-calls';
import { TenancyRecord, UserRecord } from '@/providers/user-record';

interface InvoicedTenancy extends TenantInvoiceInfo {
  tenantryCategory?: string;
}

@Injectable({ providedIn: 'root' })
export class ContactService {
  private readonly property = new ServerCalls('SERVER_ERP');
  private readonly hardware = new ServerCalls('SERVER_HARDWARE');
  private readonly portal = new ServerCalls('SERVER_PORTAL');
  private readonly parking = new ServerCalls('SERVER_PARKING');
  private readonly profile = new ServerCalls('SERVER_PROFILE');

  /** The number of payment notices still to pay. */
  getUnPayList({ userAccount, id: userId }: UserRecord) {
    return this.property.post<{ totalSize?: number }>(
      'paynotice/unPayList',
      { userAccount, userId, pageSize: 50 },
      silent,
    );
  }

  /** The number of meters that need attention. */
  getMetesNumbs({ userAccount, id: userId, activeTenantryId, activeParkId }: UserRecord) {
    return this.hardware.post<number>(
      'waterAndElectricity/getNumWithOverForAppNew',
      { userAccount, userId, tenantryId: activeTenantryId, parkId: activeParkId },
      silent,
    );
  }

  refreshUsingTenantry({ id, switchType, tenantryId }: TenancyRecord) {
    return this.portal
      .changeByGet<UserRecord>('user/refreshUsingTenantryParkOrEnterpriseApp', {
        id,
        switchType,
        tenantryId,
        sysCode: 'parkportal',
      })
      .pipe(map(withObject));
  }

  /** Switches the session to the tenants' system. The record in the reply has the features of that system. */
  switchRentorSysTypePC(silently: boolean) {
    return this.portal.get<UserRecord>(
      'user/selectPermissionsSystemAPP',
      { activeUserType: 'rentor', activeSysType: 'rentalProperties' },
      silently ? silent : {},
    );
  }

  /** Where the temporary parking of a park is paid: a web address in `remark`. */
  getQrcode(parkId: string, tenantryId: string) {
    return this.parking
      .get<{ remark?: string }>('cardcouponinfo/appGetQr', { parkId, tenantryId })
      .pipe(map(withObject));
  }

  /** Emits the tenancy if it is a company that has bills but no tax number, so that it cannot be invoiced. */
  getUninvoiceable(parkId: string, tenantryId: string): Observable<InvoicedTenancy> {
    return this.getTenantryBill(parkId, tenantryId).pipe(
      successful,
      filter((answer) => String(answer) === '1'),
      switchMap(() => this.getByTenantryParkForApp(tenantryId)),
      successful,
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
    return this.property.get<number>('leaseContract/getTenantryBill', { parkId, tenantryId }, silent);
  }

  private getByTenantryParkForApp(tenantryId: string) {
    return this.profile.get<InvoicedTenancy>('tenantry/getByTenantryParkForApp', { tenantryId }, silent);
  }
}
