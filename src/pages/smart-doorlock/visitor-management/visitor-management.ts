/*
 * Lists the visitor passwords of one lock, with the period of those that have one, and leads to
 * sharing them or making another. The rows and the lock come from `PasswordList`; the lock's type
 * decides which key a shared text names and is passed on to the page for a new visitor. Entering
 * the page loads both again, so a visitor just added can appear on return.
 */
import { Component, inject, input } from '@angular/core';
import { DictConstants } from '@/kit/dict-constants';
import { PageStack } from '@/navigation/page-stack';
import { Icon } from '@/widgets/icon/icon';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { PasswordCard } from '../password-card/password-card';
import { PasswordList } from '../password-list';
import { LockUser, SmartDoorlockService } from '../smart-doorlock.service';

/** The passwords for a lock that were made for visitors. */
@Component({
  selector: 'page-visitor-management',
  imports: [Icon, ListContent, PageHeader, PasswordCard],
  template: `
    <ion-header pageTitle="访客管理">
      <button class="icon-button" aria-label="新增访客" (click)="add()">
        <app-icon name="icon-xinzeng" />
      </button>
    </ion-header>
    <ion-content [pagedList]="passwords.pages" [endFrom]="1">
      @for (visitor of passwords.pages.rows(); track visitor.id) {
        <app-password-card [user]="visitor" [states]="states">
          <p>开门密码: {{ visitor.passwords }}</p>
          @if (visitor.pwdStartTime && visitor.pwdEndTime) {
            <p class="faint">
              <app-icon name="icon-calendar" /> {{ visitor.pwdStartTime }} 至 {{ visitor.pwdEndTime }}
            </p>
          }
          <button class="button small accent" [disabled]="isUsed(visitor)" (click)="passwords.share(visitor)">
            <app-icon name="icon-share" />转发
          </button>
        </app-password-card>
      }
    </ion-content>
  `,
})
export class VisitorManagementPage {
  /** The lock. */
  readonly id = input('');

  private readonly locks = inject(SmartDoorlockService);
  private readonly stack = inject(PageStack);

  /**
   * Role 5 selects the visitors, the same role that the user page leaves out.
   */
  protected readonly passwords = new PasswordList(this.id, (page, filter) =>
    this.locks.tempUserList(page, { ...filter, userRole: 5 }),
  );
  protected readonly states = DictConstants.visitorPassStatusArr;

  ionViewWillEnter() {
    this.passwords.load();
  }

  /**
   * State 4, as number or text, disables the share button; a row in any other state can still be
   * shared.
   */
  protected isUsed({ docStatus }: LockUser) {
    return String(docStatus) === '4';
  }

  protected add() {
    void this.stack.push('AddVisitorPage', { id: this.id(), nb: this.passwords.isNb() });
  }
}
