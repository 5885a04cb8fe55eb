import { Injectable } from '@angular/core';
import { AttachmentRecord } from '@/kit/attachment';
import { ServerCalls } from '@/providers/server-calls';
import { UserEnterprise } from '@/providers/user-record';

/** The companies that the signed-in user works for, and the seals on their bills. */
@Injectable({ providedIn: 'root' })
export class ElectronicSealService {
  private readonly server = new ServerCalls('SERVER_PORTAL', 'userEnterprise/');

  getEnterprisesByLoginUserId() {
    return this.server.get<UserEnterprise[]>('getByLoginUserId');
  }

  getEleSealPng(enterpriseId: string) {
    return this.server.get<AttachmentRecord>('getEleSealPng', { enterpriseId });
  }

  /** Takes those that are to stay and, marked, those that are to go. */
  addEleSealPng(pictures: readonly AttachmentRecord[]) {
    return this.server.change('updateEleSealPng', pictures);
  }
}
