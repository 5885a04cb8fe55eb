/*
 * Lists a person's room reservations with a filter and leads to the payment of a deposit. Each row
 * gets its state from status and payStatus together, and that state selects the mark. Paying does
 * not rely on the row: the reservation is fetched anew, its state is worked out again by the same
 * method, and only then is a payment order generated and the payment page opened. The list is
 * refreshed at each entry, so a return from paying shows the new state.
 */
import { Component, inject } from '@angular/core';
import { EMPTY, switchMap } from 'rxjs';
import { FilterButton } from '@/components/filter-button/filter-button';
import { SearchControl } from '@/components/search-content/search-control';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { answered } from '@/providers/accepted';
import { ToastMessageService } from '@/providers/toast-message-service';
import { Cover } from '@/widgets/cover/cover';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { Marks, StatusMark } from '@/widgets/status-mark/status-mark';
import { ReservationFilter, ReservationsService, RoomReservation } from '../reservations.service';

/**
 * The keys are the names that stateOf returns, so a state added there needs an entry here.
 */
const marks: Marks = {
  failed: { text: '预订失败', tone: 'bad' },
  made: { text: '预订成功', tone: 'good' },
  unpaid: { text: '待支付定金', tone: 'warn' },
};

/**
 * Compares as text, so the number 1 and the text "1" both give the yes label. Other codes, null
 * and undefined among them, give the no label.
 */
const yesOrNo = (code: unknown, yes: string, no: string) => (String(code) === '1' ? yes : no);

/** The rooms that a person has reserved, and the way to pay a deposit that is still due. */
@Component({
  selector: 'page-booking-records',
  imports: [Cover, FilterButton, LabelRows, ListContent, PageHeader, StatusMark],
  templateUrl: './booking-records.html',
  styleUrl: './booking-records.scss',
})
export class BookingRecords {
  private readonly reservations = inject(ReservationsService);
  private readonly stack = inject(PageStack);
  private readonly toasts = inject(ToastMessageService);
  private readonly whenAnswered = answered();

  protected readonly marks = marks;
  protected readonly controls: SearchControl<ReservationFilter>[] = [
    { type: 'text', text: '房号', key: 'roomNo' },
    { type: 'text', text: '联系人', key: 'contactName' },
    { type: 'text', text: '联系电话', key: 'telePhone' },
    { type: 'text', text: '楼栋名称', key: 'buildingName' },
    { type: 'text', text: '园区名称', key: 'parkName' },
  ];
  /**
   * The filter starts with an empty text for each key that the controls above can set.
   */
  protected readonly list = new PagedList<RoomReservation, ReservationFilter>(
    (page, fields) => this.reservations.getRecordList(page, fields),
    { filter: { roomNo: '', contactName: '', telePhone: '', buildingName: '', parkName: '' } },
  );
  protected readonly rows: LabelRow<RoomReservation>[] = [
    { label: '园区名称：', key: 'parkName' },
    { label: '楼栋名称：', key: 'buildingName' },
    { label: '房间号：', key: 'roomNo' },
  ];
  protected readonly moreRows: LabelRow<RoomReservation>[] = [
    { label: '订单号：', key: 'orderNo' },
    { label: '支付状态：', text: ({ payStatus }) => yesOrNo(payStatus, '已支付', '未支付') },
    { label: '支付金额：', key: 'payAmount' },
    { label: '通知状态：', text: ({ noticeType }) => yesOrNo(noticeType, '已通知', '未通知') },
    { label: '处理状态：', text: ({ handleType }) => yesOrNo(handleType, '已处理', '未处理') },
    { label: '预订时间：', key: 'createTime', as: 'time' },
    { label: '定金失效时间：', key: 'depositOverdueDay' },
  ];

  ionViewWillEnter() {
    this.list.refresh();
  }

  /**
   * Status is looked at first: 0 means failed whatever was paid, and a value other than 0 or 1
   * gives no state. Only with status 1 does payStatus count, so status "1" with payStatus 0 gives
   * "unpaid". A payStatus that is neither 0 nor 1 finds no key and gives undefined.
   */
  protected stateOf({ status, payStatus }: RoomReservation) {
    if (String(status) === '0') return 'failed';
    if (String(status) !== '1') return undefined;
    return { 1: 'made', 0: 'unpaid' }[String(payStatus)];
  }

  /** Loads the reservation again first: it may have been paid meanwhile, or its amount may have changed. */
  protected toPay({ id, roomId }: RoomReservation) {
    // Only the id and the room come from the row that was tapped. State and amount are read from
    // the fresh reply.
    this.reservations
      .getParkData(id)
      .pipe(
        this.whenAnswered,
        switchMap((reservation) => {
          const state = this.stateOf(reservation);
          // Just the two settled states stop here. An undefined state goes on to generate an
          // order, as "unpaid" does.
          if (state !== 'made' && state !== 'failed')
            return this.reservations.generateOrder4App(reservation, reservation.payAmount);
          this.toasts.showInfoString(state === 'made' ? '定金已支付' : '该预订已失效，请重新预订');
          // The row that was tapped showed an older state, so the list is loaded again. EMPTY then
          // ends the stream without a value, which keeps the payment page from opening.
          this.list.refresh();
          return EMPTY;
        }),
      )
      .subscribe(
        (order) =>
          void this.stack.push('PayCenterPage', {
            id: order.id,
            // The room, as on the page where it was reserved: a payment from there may still be open.
            paysFor: roomId || id,
            backUrl: 'BookingRecords',
          }),
      );
  }
}
