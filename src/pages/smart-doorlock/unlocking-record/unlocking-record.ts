/*
 * Shows the unlock records of one lock and lets a person narrow them by time and by role. The
 * fields of a `Search` are what the controls are keyed to and what the list takes as its filter,
 * handing them to each request together with the page. The tables for roles, ways of opening and
 * pictures are held on the class for the template.
 */
import { Component, inject, input } from '@angular/core';
import { FilterButton } from '@/components/filter-button/filter-button';
import { SearchControl } from '@/components/search-content/search-control';
import { DictConstants } from '@/kit/dict-constants';
import { PagedList } from '@/kit/paged-list';
import { CodeToLabelPipe } from '@/pipes/code-to-label';
import { DateTextPipe } from '@/pipes/date-text';
import { IconName } from '@/widgets/icon/drawings';
import { Icon } from '@/widgets/icon/icon';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { SmartDoorlockService, UnlockRecord } from '../smart-doorlock.service';

interface Search {
  startTime: string;
  endTime: string;
  userRole: string;
}

const controls: SearchControl<Search>[] = [
  { text: '开始时间', type: 'startTime', key: 'startTime' },
  { text: '结束时间', type: 'endTime', key: 'endTime' },
  {
    text: '用户角色',
    type: 'selectonly',
    key: 'userRole',
    options: [
      { code: '3', label: '租客' },
      { code: '5', label: '访客' },
    ],
  },
];

/** The pictures of some ways to open a lock. */
const icons: Partial<Record<string, IconName>> = {
  2: 'icon-keypad',
  3: 'icon-fingerprint',
  4: 'icon-qiapianguanli',
  5: 'icon-id-card',
};

/** Who opened a lock, when and how. */
@Component({
  selector: 'page-unlocking-record',
  imports: [CodeToLabelPipe, DateTextPipe, FilterButton, Icon, ListContent, PageHeader],
  templateUrl: './unlocking-record.html',
  styleUrl: './unlocking-record.scss',
})
export class UnlockingRecordPage {
  /** The lock. */
  readonly id = input('');

  private readonly locks = inject(SmartDoorlockService);

  protected readonly controls = controls;
  protected readonly icons = icons;
  protected readonly roles = DictConstants.userRoleArr;
  protected readonly ways = DictConstants.authTypeArr;
  /**
   * The server's filter names the end `appEndTime`, so `endTime` is taken out and passed on under
   * that name; the other two fields go through unchanged. All three start empty.
   */
  protected readonly list = new PagedList<UnlockRecord, Search>(
    (page, { endTime: appEndTime, ...search }) =>
      this.locks.recordList(page, { doorLockId: this.id(), ...search, appEndTime }),
    { filter: { startTime: '', endTime: '', userRole: '' } },
  );

  /**
   * Also runs on return to the page, so new records appear.
   */
  ionViewWillEnter() {
    this.list.refresh();
  }
}
