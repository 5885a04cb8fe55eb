import { Injectable } from '@angular/core';
import { map } from 'rxjs';
import { silent, withObject } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';
import { UserRecord } from '@/providers/user-record';

export interface NewCompany {
  fullName: string;
  /** The unified social credit code. */
  businessLicense: string;
  newUserType: 'normal';
}

/** The companies of the signed-in user. Both switches return the updated user record. */
@Injectable({ providedIn: 'root' })
export class CompanyManageService {
  private readonly server = new ServerCalls('SERVER_PORTAL');

  /** Makes company management the system that the user is active in. */
  switchRentorSysTypePC(silently: boolean) {
    return this.server.get<UserRecord>(
      'user/selectPermissionsSystemAPP',
      { activeUserType: 'management', activeSysType: 'companyManagement' },
      silently ? silent : {},
    );
  }

  switchEnterprise(id: string) {
    return this.server
      .changeByGet<UserRecord>('user/switchEnterprise4PC', { activeEnterpriseId: id })
      .pipe(map(withObject));
  }

  addCompany(company: NewCompany) {
    return this.server.change('userEnterprise/createNormalEnterprise', company);
  }
}
