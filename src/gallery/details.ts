/*
 * Shows the widgets for finished records side by side, all fed with fixed data. The same `rows`
 * are drawn twice, once with `notice` and once without a record, so that both cases can be
 * compared. The first menu item sets `asked`, which creates the popup, and the popup's `closed`
 * event clears it again.
 */
import { Component, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { DictConstants } from '@/kit/dict-constants';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { MaterialName } from '@/widgets/material-name/material-name';
import { MoreMenu } from '@/widgets/more-menu/more-menu';
import { PageHeader } from '@/widgets/page-header/page-header';
import { Popup } from '@/widgets/popup/popup';
import { ProgressBar } from '@/widgets/progress-bar/progress-bar';
import { QrCode } from '@/widgets/qr-code/qr-code';
import { Voucher } from '@/widgets/voucher/voucher';

interface Notice {
  name: string;
  amount: number;
  deducted: number;
  status: number;
  time: number;
  /**
   * Left out of `notice`, so the row with the key `remark` shows how a missing value looks.
   */
  remark?: string;
}

/** Read-only records, and the parts around them. */
@Component({
  selector: 'page-details',
  imports: [IonContent, LabelRows, MaterialName, MoreMenu, PageHeader, Popup, ProgressBar, QrCode, Voucher],
  template: `
    <ion-header pageTitle="Details"><app-more-menu [items]="menu" /></ion-header>
    <ion-content>
      <section class="card">
        <h2>缴费通知单 <span class="badge accent">待缴</span> <span class="badge good">已缴</span></h2>
        <app-label-rows [rows]="rows" [record]="notice" />
      </section>
      <details class="card">
        <summary>更多</summary>
        <app-label-rows [rows]="rows" [record]="undefined" />
      </details>
      <section class="card">
        @for (count of [0, 1, 2, 12]; track count) {
          <p><material-name [dataSource]="materials.slice(0, count)" /></p>
        }
      </section>
      <section class="card">
        <progress-bar />
        <app-qr-code text="https://example.com" />
      </section>
      <app-voucher worth="¥1500" kind="8.5折"><h2>云服务现金券</h2></app-voucher>
      <app-voucher worth="¥300" look="spent">spent</app-voucher>
      <app-voucher worth="九折券" look="faded">faded</app-voucher>
      <section class="card">
        @for (look of ['primary', 'accent', 'small', 'wide']; track look) {
          <button [class]="'button ' + look">{{ look }}</button>
        }
        <button class="button" disabled>disabled</button>
      </section>
    </ion-content>
    @if (asked()) {
      <app-popup class="sheet" (closed)="asked.set(false)">A tap beside closes this.</app-popup>
    }
  `,
})
export class DetailsExhibit {
  protected readonly asked = signal(false);
  protected readonly menu = [
    { label: 'popup', act: () => this.asked.set(true) },
    { label: '删除', act: () => undefined },
  ];
  /**
   * Twelve entries, because the template takes slices of 0, 1, 2 and 12 of them. Place 0 is falsy
   * and gets the long name with the number 1; place 3 becomes "硒鼓 3" with the number 4.
   */
  protected readonly materials = Array.from({ length: 12 }, (_, place) => ({
    materialName: place ? `硒鼓 ${place}` : 'A4 打印纸（80 克，500 张一包）',
    itemNum: place + 1,
  }));
  /**
   * The long name shows how a row wraps, and `deducted` is 0 to show that a zero is a value,
   * unlike the absent remark. `Date.UTC` counts months from 0, so the time is the start of 4 May
   * 2026 in UTC.
   */
  protected readonly notice: Notice = {
    name: '滨江创新产业园二期研发楼公共区域能源分摊费用（含电梯与中央空调）',
    amount: 1234.5,
    deducted: 0,
    status: 1,
    time: Date.UTC(2026, 4, 4),
  };
  /**
   * Between them the rows cover plain text, an amount, a bare number with a unit, a code with its
   * list, a time and an absent value. Taking one out removes that case from both sections of the
   * page.
   */
  protected readonly rows: LabelRow<Notice>[] = [
    { label: '费用名称', key: 'name' },
    { label: '应缴金额', key: 'amount', as: 'money', unit: '元', tone: 'money' },
    { label: '已抵扣', key: 'deducted', unit: '元' },
    { label: '审批状态', key: 'status', codes: DictConstants.auditStatusArr, tone: 'accent-text' },
    { label: '缴费时间', key: 'time', as: 'time' },
    { label: '备注', key: 'remark' },
  ];
}
