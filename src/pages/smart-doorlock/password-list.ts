/*
 * Joins the paged passwords of one lock with the lock itself. The page that creates it supplies
 * the request, so users and visitors share this code; `load` fetches both parts side by side, and
 * `share` uses the lock to choose the key named in the text.
 */
import { Signal, computed, inject, signal } from '@angular/core';
import { Observable, filter } from 'rxjs';
import { PagedList } from '@/kit/paged-list';
import { ListReply, PageRequest, ReplyEnvelope, successful } from '@/kit/replies';
import { AppConfigService } from '@/providers/app-config-service';
import { PasswordDialogs } from './password-dialogs';
import {
  DoorLock,
  LockPassword,
  LockUser,
  PasswordFilter,
  SmartDoorlockService,
} from './smart-doorlock.service';

type Request = (page: PageRequest, filter: PasswordFilter) => Observable<ReplyEnvelope<ListReply<LockUser>>>;

/** The passwords that a tenancy gave out for a lock, and what is known of that lock. */
export class PasswordList {
  private readonly locks = inject(SmartDoorlockService);
  private readonly dialogs = inject(PasswordDialogs);
  private readonly signedIn = inject(AppConfigService).user;

  readonly lock = signal<DoorLock | undefined>(undefined);
  /**
   * Stays false until the lock has arrived.
   */
  readonly isNb = computed(() => this.lock()?.connectType === 'NB');
  /**
   * Reads the lock's id and the tenancy at each request, so a later value is picked up.
   */
  readonly pages = new PagedList<LockUser>((page) => {
    const { activeTenantryId: tenantryId } = this.signedIn();
    return this.request(page, { doorLockId: this.lockId(), tenantryId });
  });

  constructor(
    private readonly lockId: Signal<string>,
    private readonly request: Request,
  ) {}

  load() {
    this.pages.refresh();
    // An empty reply is dropped, so the lock known before is kept.
    this.locks
      .getDoorLock(this.lockId())
      .pipe(successful, filter(Boolean))
      .subscribe((lock) => this.lock.set(lock));
  }

  share(password: LockPassword) {
    return this.dialogs.share(password, this.isNb());
  }
}
