/*
 * Shows the passwords of a lock's users and leads to adding, changing, deleting and sharing them.
 * `PasswordList` holds the rows and the lock: the add button waits for the lock, while the rows
 * appear on their own. A change or deletion is offered only once the password is synced, but
 * sharing is open for each row.
 */
import { Component, inject, input } from '@angular/core';
import { IonFooter } from '@ionic/angular/ion-footer';
import { DictConstants } from '@/kit/dict-constants';
import { PageStack } from '@/navigation/page-stack';
import { Dialogs } from '@/providers/dialogs';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { isSynced } from '../lock-password';
import { PasswordCard } from '../password-card/password-card';
import { PasswordDialogs } from '../password-dialogs';
import { PasswordList } from '../password-list';
import { LockUser, SmartDoorlockService } from '../smart-doorlock.service';

/** Who holds a password for a lock, apart from its administrators and visitors. */
@Component({
  selector: 'page-user-management',
  imports: [IonFooter, LabelRows, ListContent, PageHeader, PasswordCard],
  template: `
    <ion-header pageTitle="用户管理" />
    <ion-content [pagedList]="passwords.pages" [endFrom]="1">
      @for (user of passwords.pages.rows(); track user.id) {
        <app-password-card [user]="user" [states]="states">
          <app-label-rows [rows]="rows" [record]="user" />
          <ng-container ngProjectAs="button">
            @if (isSynced(user)) {
              <button class="button small" (click)="remove(user)">删除</button>
              <button class="button small" (click)="edit(user)">变更</button>
            }
            <button class="button small accent" (click)="passwords.share(user)">转发</button>
          </ng-container>
        </app-password-card>
      }
    </ion-content>
    @if (passwords.lock()) {
      <ion-footer class="actions">
        <button class="button primary" (click)="add()">新增用户密码</button>
      </ion-footer>
    }
  `,
})
export class UserManagementPage {
  /** The lock. */
  readonly id = input('');

  private readonly locks = inject(SmartDoorlockService);
  private readonly stack = inject(PageStack);
  private readonly dialogs = inject(Dialogs);
  private readonly passwordDialogs = inject(PasswordDialogs);

  /**
   * Roles 1 and 5 are left out; 5 is the role that the visitor page asks for, which keeps the two
   * lists apart.
   */
  protected readonly passwords = new PasswordList(this.id, (page, filter) =>
    this.locks.doorLockUserList(page, { ...filter, userRoleNotEq: [1, 5] }),
  );
  protected readonly states = DictConstants.lockUserStatusArr;
  /**
   * The template can reach only members of the class, so the imported function is held here.
   */
  protected readonly isSynced = isSynced;
  /**
   * A count of 0, as number or text, reads as unlimited; 5 is shown as 5.
   */
  protected readonly rows: LabelRow<LockUser>[] = [
    { label: '授权次数', text: ({ giveNumber }) => (String(giveNumber) === '0' ? '不限制' : giveNumber) },
    { label: '开锁密码', key: 'passwords' },
  ];

  ionViewWillEnter() {
    this.passwords.load();
  }

  protected add() {
    void this.stack.push('AddUserPage', { id: this.id(), type: 'add', nb: this.passwords.isNb() });
  }

  /**
   * The ids change names here: the next page gets the lock as `id` and the holder of the password
   * as `userId`.
   */
  protected edit({ id: userId, doorLockId: id }: LockUser) {
    void this.stack.push('AddUserPage', { id, type: 'edit', userId, nb: this.passwords.isNb() });
  }

  protected async remove({ id, name: title }: LockUser) {
    // The name is the dialog's title, so the person sees whom the question is about.
    if (!(await this.dialogs.confirm('是否删除该用户', { title }))) return;
    this.locks
      .deleteDoorLockUser(id)
      .pipe(this.passwordDialogs.whenAccepted)
      .subscribe(() => {
        // The message is not awaited, so the list refreshes without waiting for it to be closed.
        void this.passwordDialogs.tell('删除成功');
        this.passwords.pages.refresh();
      });
  }
}
