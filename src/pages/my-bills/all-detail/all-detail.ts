/*
 * Loads two independent things when the page is entered: the unpaid notices, sorted by month, and
 * the totals over all notices. The totals take two requests in a row, and the paid sum is worked
 * out from their difference. Per notice, the helpers below derive the paid part and the type
 * label, and a tap opens the notice by its id.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { filter, map, switchMap } from 'rxjs';
import { codeToLabel } from '@/kit/code-label';
import { toDate } from '@/kit/dates';
import { Loaded } from '@/kit/loaded';
import { minus, numberIn } from '@/kit/money';
import { orNothing, rowsIn, successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { DateTextPipe } from '@/pipes/date-text';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { MoneyTextPipe } from '@/pipes/money-text';
import { Icon } from '@/widgets/icon/icon';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { MyBillsService, PaymentNotice } from '../my-bills.service';

/**
 * Labels for the `billType` codes of a notice. The bill detail page tests for ZJFP and HHFP by
 * code to decide about subsidies, so the codes must stay the same in both places.
 */
const billTypes = [
  { code: 'ZJFP', label: '租金' },
  { code: 'FWFP', label: '物业' },
  { code: 'HHFP', label: '混合' },
  { code: 'BZJ_TYPE', label: '保证金' },
  { code: 'SDYJ_TYPE', label: '水电押金' },
  { code: 'SDYE_TYPE', label: '水电余额' },
  { code: 'LSFY', label: '临时' },
  { code: 'TC_DZQ_FP', label: '停车电子券' },
  { code: 'DJ_TYPE', label: '定金' },
  { code: 'ZXYJ_TYPE', label: '装修押金' },
  { code: 'QT_TYPE', label: '其他' },
  { code: 'BXDJF', label: '报修' },
];
const monthOf = ({ yearsAndMonths }: PaymentNotice) => toDate(yearsAndMonths).getTime();

/** Every unpaid notice with what it charges, the oldest first, below what was billed and paid in all. */
@Component({
  selector: 'page-all-detail',
  imports: [DateTextPipe, EmptyValuePipe, Icon, IonContent, LoadFailed, MoneyTextPipe, PageHeader],
  templateUrl: './all-detail.html',
  styleUrl: './all-detail.scss',
})
export class AllDetailPage {
  readonly userAccount = input('');
  readonly userId = input('');
  private readonly bills = inject(MyBillsService);
  private readonly stack = inject(PageStack);

  /**
   * Sorts a copy, because `sort` works in place and would otherwise reorder the array inside the
   * reply.
   */
  protected readonly notices = new Loaded(() =>
    this.bills.getUnPayList({ userAccount: this.userAccount(), userId: this.userId(), pageSize: 50 }).pipe(
      successful,
      map((reply) => [...rowsIn(reply?.collection)].sort((a, b) => monthOf(a) - monthOf(b))),
    ),
  );
  /**
   * Despite the similar names, `getuncollecteds` gives the total billed and `getuncollected` the
   * part still unpaid. With 1000 billed and 250 unpaid, `paid` is 750. If the unpaid sum is
   * undefined, the billed sum is still shown and `paid` stays undefined; an unpaid sum of 0 does
   * count.
   */
  protected readonly sums = new Loaded(() =>
    this.bills.getuncollecteds().pipe(
      successful,
      filter((billed) => billed !== undefined),
      switchMap((billed) =>
        this.bills.getuncollected().pipe(
          orNothing,
          map((unpaid) => ({
            billed,
            unpaid,
            paid: unpaid === undefined ? undefined : minus(billed, unpaid),
          })),
        ),
      ),
    ),
  );

  ionViewWillEnter() {
    this.notices.load();
    this.sums.load();
  }

  /**
   * A notice of 300 with 120 uncollected gives 180. NaN becomes undefined, so that the page has no
   * number to show instead of a broken one.
   */
  protected paidOf({ totalAmount, uncollectedAmount }: PaymentNotice) {
    const paid = minus(numberIn(totalAmount), numberIn(uncollectedAmount));
    return isNaN(paid) ? undefined : paid;
  }

  protected typeOf({ billType }: PaymentNotice) {
    return codeToLabel(billType, billTypes);
  }

  protected open({ id }: PaymentNotice) {
    void this.stack.push('BillDetailPage', { id });
  }
}
