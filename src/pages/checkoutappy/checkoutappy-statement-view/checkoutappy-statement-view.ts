/*
 * Loads a settlement and, if it names unpaid notices, those as well, and describes how each part
 * is shown. The rows for the settlement are put together by its type, while pay items, other
 * items, notices and assets have a set of rows each. Small functions supply the names and sums of
 * single entries. The data flows one way, from `settled` to the template, and nothing is changed
 * on the server.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { filter, map, of, switchMap } from 'rxjs';
import { DictConstants } from '@/kit/dict-constants';
import { Loaded } from '@/kit/loaded';
import { successful } from '@/kit/replies';
import { EmptyValuePipe, emptyValue } from '@/pipes/empty-value';
import { sumText } from '@/pipes/sum';
import { DataDictService } from '@/providers/data-dict-service';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import {
  Asset,
  CheckOutApplyService,
  CheckOutStatement,
  OtherItem,
  PayItem,
  UnpaidNotice,
} from '../checkoutappy.service';
import { NumberedCards } from '@/widgets/numbered-cards/numbered-cards';
import { needPayMoney, notPayMoney, outstandingOf } from './statement-sums';

const { bailDealWayArr } = DictConstants;

/** What a tenant gets back, and still owes, when leaving. */
@Component({
  selector: 'page-checkoutappy-statement-view',
  imports: [EmptyValuePipe, IonContent, LabelRows, LoadFailed, NumberedCards, PageHeader],
  templateUrl: './checkoutappy-statement-view.html',
})
export class CheckoutappyStatementViewPage {
  readonly id = input('');
  private readonly service = inject(CheckOutApplyService);
  private readonly dictionary = inject(DataDictService);

  /** The settlement and the notices left unpaid: without either the sums would be wrong. */
  protected readonly settled = new Loaded(
    () =>
      this.service.checkOutStatementView(this.id()).pipe(
        successful,
        filter(Boolean),
        switchMap((statement) => this.noticesOf(statement).pipe(map((notices) => ({ statement, notices })))),
      ),
    this.id,
  );
  /**
   * Imported functions become members here because a template sees only its class.
   */
  protected readonly needPayMoney = needPayMoney;
  protected readonly notPayMoney = notPayMoney;

  /**
   * Much of this sits in the nested application, which a plain `key` does not reach, so those rows
   * use `text`. The optional chaining covers a settlement without an application. 联系电话 appears
   * twice on purpose of the data: once from the settlement and once from the application.
   */
  private readonly headRows: LabelRow<CheckOutStatement>[] = [
    { label: '楼栋地址', text: ({ checkOutApply }) => checkOutApply?.address },
    {
      label: '房间',
      // Each half passes through emptyValue by itself; joined directly, a missing one would print
      // as the word undefined.
      text: ({ checkOutApply }) =>
        `${emptyValue(checkOutApply?.buildingName)}${emptyValue(checkOutApply?.roomCode)}`,
    },
    { label: '租户名称', text: ({ checkOutApply }) => checkOutApply?.tenantryName },
    { label: '退房日期', text: ({ checkOutApply }) => checkOutApply?.checkOutDate },
    { label: '联系电话', key: 'telephone' },
    { label: '联系人', text: ({ checkOutApply }) => checkOutApply?.contact },
    { label: '联系电话', text: ({ checkOutApply }) => checkOutApply?.telephone },
    { label: '退房理由', text: ({ checkOutApply }) => checkOutApply?.checkOutReason },
    { label: '计费截止日期', key: 'dateCalcRent' },
  ];
  /**
   * The deposit of the lease: what was agreed, what is due back, how it is dealt with and what is
   * really paid. The code for the handling is turned into words by bailDealWayArr.
   */
  private readonly bailRows: LabelRow<CheckOutStatement>[] = [
    { label: '合同保证金', key: 'contractBail' },
    { label: '应退保证金', key: 'bail' },
    { label: '保证金处理方式', key: 'bailDealWay', codes: bailDealWayArr, tone: 'bad-text' },
    { label: '实退保证金', key: 'amountResult', tone: 'bad-text' },
  ];
  /**
   * The same four steps for water and power, with the same table of codes.
   */
  private readonly waterRows: LabelRow<CheckOutStatement>[] = [
    { label: '合同水电押金', key: 'contractWaterMoney' },
    { label: '应退水电押金', key: 'waterMoney' },
    { label: '水电押金处理方式', key: 'waterMoneyDealWay', codes: bailDealWayArr, tone: 'bad-text' },
    { label: '实退水电押金', key: 'waterMoneyActual', tone: 'bad-text' },
  ];
  /**
   * Closes the list for both types, below whichever deposits are shown.
   */
  private readonly totalRows: LabelRow<CheckOutStatement>[] = [
    { label: '其他退款', key: 'otherAmount', tone: 'bad-text' },
    { label: '实退总额', key: 'totalActual', tone: 'bad-text' },
    { label: '备注', key: 'remark' },
  ];
  /** A lease statement has no deposit for water and power, a property statement none for the lease. */
  protected readonly groups = computed(() => {
    // String makes a number and a text alike. Type '0' gives head, lease deposit and totals; type
    // '1' gives head, water and power, and totals. With any other value both deposits are shown,
    // so nothing is hidden for an unknown type.
    const type = String(this.settled.value()?.statement.statementType);
    return [
      this.headRows,
      ...(type === '1' ? [] : [this.bailRows]),
      ...(type === '0' ? [] : [this.waterRows]),
      this.totalRows,
    ];
  });

  /**
   * The codes are looked up in a function, when a row needs them, not while the page is being
   * built.
   */
  protected readonly payItemRows: LabelRow<PayItem>[] = [
    { label: '开票方式', key: 'invoiceType', codes: () => this.dictionary.getDataDicts('invoiceType') },
    { label: '开票项目', key: 'invoiceItemName' },
    { label: '开票金额(元)', key: 'invoiceAmount' },
    { label: '计费开始时间', key: 'startDate' },
    { label: '计费结束时间', key: 'endDate' },
    { label: '备注', key: 'remark' },
  ];
  protected readonly otherItemRows: LabelRow<OtherItem>[] = [{ label: '备注', key: 'remark' }];
  /**
   * A year of 2030 and a month of 5 give '2030-5', without a leading zero. join turns a missing
   * part into an empty text, so the month alone gives '-5'.
   */
  protected readonly noticeRows: LabelRow<UnpaidNotice>[] = [
    { label: '缴费年月', text: ({ yearNum, monthNum }) => [yearNum, monthNum].join('-') },
    { label: '缴费单号', key: 'docCode' },
  ];
  protected readonly assetRows: LabelRow<Asset>[] = [
    { label: '颜色', key: 'color', codes: () => this.dictionary.getDataDicts('color') },
    { label: '配置状态', key: 'assetStatus', codes: () => this.dictionary.getDataDicts('assetStatus') },
    { label: '备注', key: 'remark' },
  ];

  /**
   * The functions from here to `count` each take one entry and use nothing but that entry, apart
   * from the shared formatting helpers. This one serves two kinds of entry, as both call the field
   * itemName.
   */
  protected readonly itemName = ({ itemName }: PayItem | OtherItem) => itemName;
  /**
   * Pay items keep their sum in costAmount and other items in `amount`, hence two functions with
   * the same format.
   */
  protected readonly costAmount = ({ costAmount }: PayItem) => sumText(costAmount, '元');
  protected readonly amount = ({ amount }: OtherItem) => sumText(amount, '元');
  protected readonly roomNames = ({ roomNames }: UnpaidNotice) => roomNames;
  /**
   * Worked out from the notice by outstandingOf, not read from a single field.
   */
  protected readonly outstanding = (notice: UnpaidNotice) => `${outstandingOf(notice)}元`;
  protected readonly assetsName = ({ assetsName }: Asset) => assetsName;
  protected readonly count = ({ count }: Asset) => `${emptyValue(count)}个`;

  /**
   * Loads on every entry, so the sums are fetched again when the person comes back to the page.
   */
  ionViewWillEnter() {
    this.settled.load();
  }

  /**
   * Without ids no request is made and the list is empty, so the settlement still appears. With
   * ids, an empty reply is dropped instead of being taken for no debts: `settled` then gets no
   * value. The two cases must stay apart, or unpaid notices could vanish from the sums.
   */
  private noticesOf({ paynoticeIdsNotPay: ids }: CheckOutStatement) {
    return ids ? this.service.getPaynoticeList(ids).pipe(successful, filter(Boolean)) : of([]);
  }
}
