import { Component, computed, inject, input, signal } from '@angular/core';
import { IonFooter } from '@ionic/angular/ion-footer';
import { filter } from 'rxjs';
import { DictConstants } from '@/kit/dict-constants';
import { PagedList } from '@/kit/paged-list';
import { successful } from '@/kit/replies';
import { AppConfigService } from '@/providers/app-config-service';
import { Dialogs } from '@/providers/dialogs';
import { PageStack } from '@/providers/page-stack';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { isSynced } from '../lock-password';
import { PasswordCard } from '../password-card/password-card';
import { PasswordDialogs } from '../password-dialogs';
import { DoorLock, LockUser, SmartDoorlockService } from '../smart-doorlock.service';

/** Who holds a password for a lock, apart from its administrators and visitors. */
@Component({
  selector: 'page-user-management',
  imports: [IonFooter, LabelRows, ListContent, PageHeader, PasswordCard],
  template: `
    <ion-header pageTitle="用户管理" />
    <ion-content [pagedList]="list" [endFrom]="1">
      @for (user of list.rows(); track user.id) {
        <app-password-card [user]="user" [states]="states">
          <app-label-rows [rows]="rows" [record]="user" />
          <ng-container ngProjectAs="button">
            @if (isSynced(user)) {
              <button class="button small" (click)="remove(user)">删除</button>
              <button class="button small" (click)="edit(user)">变更</button>
            }
            <button class="button small accent" (click)="passwords.share(user, isNb())">转发</button>
          </ng-container>
        </app-password-card>
      }
    </ion-content>
    @if (lock()) {
      <ion-footer class="actions">
        <button class="button primary" (click)="add()">新增用户密码</button>
      </ion-footer>
    }
  `,
})
export class UserManagementPage {
  /** The lock. */
  readonly id = input.required<string>();

  private readonly locks = inject(SmartDoorlockService);
  private readonly signedIn = inject(AppConfigService).user;
  private readonly stack = inject(PageStack);
  private readonly dialogs = inject(Dialogs);
  protected readonly passwords = inject(PasswordDialogs);

  protected readonly lock = signal<DoorLock | undefined>(undefined);
  protected readonly isNb = computed(() => this.lock()?.connectType === 'NB');
  protected readonly list = new PagedList<LockUser>(
    (page) =>
      this.locks.doorLockUserList(page, {
        doorLockId: this.id(),
        tenantryId: this.signedIn().activeTenantryId,
        userRoleNotEq: [1, 5],
      }),
    { pageSize: 0, end: 'empty page' },
  );
  protected readonly states = DictConstants.lockUserStatusArr;
  protected readonly isSynced = isSynced;
  protected readonly rows: LabelRow<LockUser>[] = [
    { label: '授权次数', text: ({ giveNumber }) => (Number(giveNumber) === 0 ? '不限制' : giveNumber) },
    { label: '开锁密码', key: 'passwords' },
  ];

  ionViewWillEnter() {
    this.list.reload();
    this.locks
      .getDoorLock(this.id())
      .pipe(successful(), filter(Boolean))
      .subscribe((lock) => this.lock.set(lock));
  }

  protected add() {
    void this.stack.push('AddUserPage', { id: this.id(), type: 'add', nb: this.isNb() });
  }

  protected edit({ id: userId, doorLockId: id }: LockUser) {
    void this.stack.push('AddUserPage', { id, type: 'edit', userId, nb: this.isNb() });
  }

  protected async remove({ id }: LockUser) {
    if (!(await this.dialogs.confirm('是否删除该用户'))) return;
    this.locks.deleteDoorLockUser(id).subscribe(({ status }) => {
      if (status !== 0) return void this.passwords.tell('服务器错误，请联系管理员');
      void this.passwords.tell('删除成功');
      this.list.reload();
    });
  }
}
