import { Component, computed, inject, input, signal } from '@angular/core';
import { filter } from 'rxjs';
import { DictConstants } from '@/kit/dict-constants';
import { PagedList } from '@/kit/paged-list';
import { successful } from '@/kit/replies';
import { AppConfigService } from '@/providers/app-config-service';
import { PageStack } from '@/providers/page-stack';
import { Icon } from '@/widgets/icon/icon';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { PasswordCard } from '../password-card/password-card';
import { PasswordDialogs } from '../password-dialogs';
import { DoorLock, LockUser, SmartDoorlockService } from '../smart-doorlock.service';

/** The passwords for a lock that were made for visitors. */
@Component({
  selector: 'page-visitor-management',
  imports: [Icon, ListContent, PageHeader, PasswordCard],
  template: `
    <ion-header pageTitle="访客管理">
      <button class="add" aria-label="新增访客" (click)="add()"><app-icon name="icon-xinzeng" /></button>
    </ion-header>
    <ion-content [pagedList]="list" [endFrom]="1">
      @for (visitor of list.rows(); track visitor.id) {
        <app-password-card [user]="visitor" [states]="states">
          <p>开门密码: {{ visitor.passwords }}</p>
          @if (visitor.pwdStartTime && visitor.pwdEndTime) {
            <p class="faint">
              <app-icon name="icon-calendar" /> {{ visitor.pwdStartTime }} 至 {{ visitor.pwdEndTime }}
            </p>
          }
          <button
            class="button small accent"
            [disabled]="isUsed(visitor)"
            (click)="passwords.share(visitor, isNb())"
          >
            <app-icon name="icon-share" />转发
          </button>
        </app-password-card>
      }
    </ion-content>
  `,
  styles: `
    .add {
      width: var(--touch);
      height: var(--touch);
      font-size: 20px;
      text-align: center;
    }
  `,
})
export class VisitorManagementPage {
  /** The lock. */
  readonly id = input.required<string>();

  private readonly locks = inject(SmartDoorlockService);
  private readonly signedIn = inject(AppConfigService).user;
  private readonly stack = inject(PageStack);
  protected readonly passwords = inject(PasswordDialogs);

  private readonly lock = signal<DoorLock | undefined>(undefined);
  protected readonly isNb = computed(() => this.lock()?.connectType === 'NB');
  protected readonly list = new PagedList<LockUser>(
    (page) =>
      this.locks.tempUserList(page, {
        doorLockId: this.id(),
        tenantryId: this.signedIn().activeTenantryId,
        userRole: 5,
      }),
    { pageSize: 0, end: 'empty page' },
  );
  protected readonly states = DictConstants.visitorPassStatusArr;

  ionViewWillEnter() {
    this.list.reload();
    this.locks
      .getDoorLock(this.id())
      .pipe(successful(), filter(Boolean))
      .subscribe((lock) => this.lock.set(lock));
  }

  protected isUsed({ docStatus }: LockUser) {
    return Number(docStatus) === 4;
  }

  protected add() {
    void this.stack.push('AddVisitorPage', { id: this.id(), nb: this.isNb() });
  }
}
