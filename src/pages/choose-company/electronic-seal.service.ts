import { Injectable } from '@angular/core';
import { AttachmentRecord } from '@/kit/attachment';
import { ServerCalls } from '@/providers/server-calls';
import { UserEnterprise } from '@/providers/user-record';

/** The companies of the signed-in user, and the seals that are printed on their bills. */
@Injectable({ providedIn: 'root' })
export class ElectronicSealService {
  private readonly server = new ServerCalls('SERVER_PORTAL', 'userEnterprise/');

  getEnterprisesByLoginUserId() {
    return this.server.get<UserEnterprise[]>('getByLoginUserId');
  }

  getEleSealPng(enterpriseId: string) {
    return this.server.get<AttachmentRecord>('getEleSealPng', { enterpriseId });
  }

  /** Saves the seal. A removed picture is sent, too, with 1 in `delTag`. */
  addEleSealPng(pictures: readonly AttachmentRecord[]) {
    return this.server.change('updateEleSealPng', pictures);
  }
}
