/*
 * Loads the person's cards each time the page is entered and holds the tables that turn status
 * codes and purposes into words. From a subsidy the person goes on to the bills or to the first
 * tab, depending on whether a lease is bound to it; a red packet's remark opens in a dialog.
 */
import { Component, inject, signal } from '@angular/core';
import { map } from 'rxjs';
import { PagedList } from '@/kit/paged-list';
import { onePage, rowsIn, successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { DateTextPipe } from '@/pipes/date-text';
import { SumPipe } from '@/pipes/sum';
import { AppEvents } from '@/providers/app-events';
import { Dialogs } from '@/providers/dialogs';
import { Icon } from '@/widgets/icon/icon';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { Popup } from '@/widgets/popup/popup';
import { Marks, StatusMark } from '@/widgets/status-mark/status-mark';
import { Voucher } from '@/widgets/voucher/voucher';
import { RentCardService, RentSubsidy, RentSupportCard } from './card-list.service';

/** The person's cards that lower the rent: the nine-fold card, coupons, and subsidies with their red packets. */
@Component({
  selector: 'page-card-list',
  imports: [DateTextPipe, Icon, ListContent, PageHeader, Popup, StatusMark, SumPipe, Voucher],
  templateUrl: './card-list.html',
  styleUrl: './card-list.scss',
})
export class CardList {
  private readonly service = inject(RentCardService);
  private readonly events = inject(AppEvents);
  private readonly dialogs = inject(Dialogs);
  protected readonly stack = inject(PageStack);

  /**
   * groupCardList takes no page number, so onePage adapts its reply to the paged list.
   */
  protected readonly cards = new PagedList<RentSupportCard>(() =>
    this.service.groupCardList().pipe(successful, map(onePage)),
  );
  protected readonly rentCouponsExplained = signal(false);
  /**
   * Codes 0 and 2 read the same here, and 3 has no entry.
   */
  protected readonly marks: Marks = {
    0: { text: '未使用', tone: 'accent' },
    1: { text: '待激活', tone: 'accent' },
    2: { text: '未使用', tone: 'accent' },
    4: { text: '已使用' },
  };
  /**
   * Kept apart from `marks` because the same code reads differently: 0 is 已领 for a red packet but
   * 未使用 for a card.
   */
  protected readonly packetMarks: Marks = {
    0: { text: '已领', tone: 'accent' },
    3: { text: '已激活' },
    4: { text: '已使用' },
  };
  /**
   * Partial, since CURRENCY has no entry and its lookup gives undefined.
   */
  protected readonly purposes: Partial<Record<string, string>> = {
    OFFICE_SHOP: '详细信息 - 办公商铺适用',
    APARTMENT: '详细信息 - 公寓适用',
  };
  /**
   * A template reaches only members of its class, not imports.
   */
  protected readonly rowsIn = rowsIn;

  /**
   * Ionic calls this on every entry, also on the way back from a page pushed on top, so a card
   * used there is read afresh.
   */
  ionViewWillEnter() {
    this.cards.refresh();
  }

  /** Without a lease there is no bill yet to use the subsidy for: that leads to the first tab. */
  protected use({ contractId }: RentSubsidy) {
    if (contractId) void this.stack.push('MyBillsPage');
    else this.events.setTabs.next();
  }

  protected explain(remark: string | null | undefined) {
    void this.dialogs.alert(remark);
  }
}
