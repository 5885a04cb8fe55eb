/*
 * Lists the door locks of the signed-in person, page by page, and gives the template the tests and
 * tones it needs to show their state. The list is fetched again each time the page is entered, so
 * changes made on other pages show up on return.
 */
import { Component, inject } from '@angular/core';
import { DictConstants } from '@/kit/dict-constants';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { CodeToLabelPipe } from '@/pipes/code-to-label';
import { DateTextPipe } from '@/pipes/date-text';
import { AppConfigService } from '@/providers/app-config-service';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { DoorLock, SmartDoorlockService } from './smart-doorlock.service';

/** The person's door locks, each with the ways to its users, visitors and records. */
@Component({
  selector: 'page-smart-doorlock',
  imports: [CodeToLabelPipe, DateTextPipe, ListContent, PageHeader],
  templateUrl: './smart-doorlock.html',
  styleUrl: './smart-doorlock.scss',
})
export class SmartDoorlockPage {
  private readonly locks = inject(SmartDoorlockService);
  private readonly user = inject(AppConfigService).user;
  protected readonly stack = inject(PageStack);

  protected readonly list = new PagedList<DoorLock>((page) =>
    this.locks.getList(page, { delFlag: 0, userId: this.user().id }),
  );
  protected readonly states = DictConstants.lockStatusArr;
  /** The tones of `states`, in the same order. */
  protected readonly tones = ['good', 'warn', 'bad', 'warn'];

  ionViewWillEnter() {
    this.list.refresh();
  }

  protected isAvailable({ docStatus }: DoorLock) {
    // The code may come as 0 or '0'; as text both are equal.
    return String(docStatus) === '0';
  }

  protected isLow({ electricQuantity }: DoorLock) {
    // A missing charge counts as 0 and so as low; 19 is low, 20 is not.
    return (electricQuantity ?? 0) < 20;
  }
}
