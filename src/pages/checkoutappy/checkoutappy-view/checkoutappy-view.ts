/*
 * Shows one application to leave rooms with its settlements, and offers to recall it. Entering the
 * page loads the application by the `id` input and then the settlements by the application's own
 * id, and both end up in one value. The template, the recall menu and the recall itself read from
 * that value, while the buttons on a card pass on the id of their settlement.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { filter, map, of, switchMap } from 'rxjs';
import { CodeLabel, codeToLabel } from '@/kit/code-label';
import { DictConstants } from '@/kit/dict-constants';
import { Loaded } from '@/kit/loaded';
import { ifAny, successful } from '@/kit/replies';
import { closingStep } from '@/navigation/closing-step';
import { PageStack } from '@/navigation/page-stack';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { MoreMenu } from '@/widgets/more-menu/more-menu';
import { PageHeader } from '@/widgets/page-header/page-header';
import { CheckOutApplication, CheckOutApplyService, CheckOutStatement } from '../checkoutappy.service';
import { NumberedCards } from '@/widgets/numbered-cards/numbered-cards';

const statementTypeArr: readonly CodeLabel[] = [
  { code: '0', label: '租赁结算单' },
  { code: '1', label: '物业结算单' },
  { code: '2', label: '混合结算单' },
];

/** An application to leave rooms, and how the park settles it. */
@Component({
  selector: 'page-checkoutappy-view',
  imports: [IonContent, LabelRows, LoadFailed, MoreMenu, NumberedCards, PageHeader],
  template: `
    <ion-header pageTitle="查看退房申请">
      @if (canRecall()) {
        <app-more-menu [items]="menu" />
      }
    </ion-header>
    <ion-content>
      <app-load-failed [of]="found" />
      @if (found.value(); as found) {
        <app-label-rows class="card" [rows]="rows" [record]="found.application" />
        <app-numbered-cards
          [items]="found.statements"
          [heading]="headingOf"
          [beside]="typeOf"
          [rows]="statementRows"
        >
          <ng-template #actions let-statement>
            <button class="button small" (click)="open('CheckoutappyStatementViewPage', statement)">
              查看
            </button>
            <button class="button accent small" (click)="open('CheckoutappyRefundPage', statement)">
              申请退费
            </button>
          </ng-template>
        </app-numbered-cards>
      }
    </ion-content>
  `,
})
export class CheckoutappyViewPage {
  readonly id = input('');
  private readonly service = inject(CheckOutApplyService);
  private readonly stack = inject(PageStack);
  private readonly close = closingStep();

  /**
   * The `id` input goes out as `locateBillId`, so it is not the id of the application. The
   * settlements need the latter, which is why their request waits for the first reply. An empty
   * reply is stopped by `filter(Boolean)`, and no settlements are asked for.
   */
  protected readonly found = new Loaded(
    () =>
      this.service.getCheckOutApply(this.id()).pipe(
        successful,
        filter(Boolean),
        switchMap((application) =>
          this.statementsOf(application).pipe(map((statements) => ({ application, statements }))),
        ),
      ),
    this.id,
  );
  /**
   * `Number` makes '3' and 3 count alike. A missing status becomes NaN, which is not in the list,
   * so the recall is offered then. Without an application the result is undefined and the menu
   * stays hidden.
   */
  protected readonly canRecall = computed(() => {
    const application = this.found.value()?.application;
    return application && ![3, 5, 6].includes(Number(application.status));
  });
  protected readonly menu = [{ label: '撤回申请', act: () => this.recall() }];
  protected readonly rows: LabelRow<CheckOutApplication>[] = [
    { label: '合同编号', key: 'contractCode' },
    { label: '楼栋', key: 'buildingName' },
    { label: '房间', key: 'roomCode' },
    { label: '申请人', key: 'contact' },
    { label: '联系电话', key: 'telephone' },
    { label: '退房日期', key: 'checkOutDate' },
    { label: '退房状态', key: 'statusTxt', tone: 'accent-text' },
    { label: '退房理由', key: 'checkOutReason' },
    { label: '备注', key: 'remark' },
  ];
  /**
   * A missing part becomes an empty text, so room 101 without a building reads "-101".
   */
  protected readonly headingOf = ({ buildingName, roomCode }: CheckOutStatement) =>
    `${buildingName ?? ''}-${roomCode ?? ''}`;
  protected readonly typeOf = ({ statementType }: CheckOutStatement) =>
    codeToLabel(statementType, statementTypeArr);
  protected readonly statementRows: LabelRow<CheckOutStatement>[] = [
    { label: '合同编号', key: 'contractCode' },
    { label: '关联缴费单单号', key: 'paynoticeCode' },
    { label: '退房日期', key: 'checkOutDate' },
    { label: '审批状态', key: 'auditStatus', codes: DictConstants.auditStatusArr },
  ];

  /**
   * Ionic calls this also on the return from a page that was opened from here, so the settlements
   * are fetched again then.
   */
  ionViewWillEnter() {
    this.found.load();
  }

  protected open(
    page: 'CheckoutappyStatementViewPage' | 'CheckoutappyRefundPage',
    { id }: CheckOutStatement,
  ) {
    void this.stack.push(page, { id });
  }

  /**
   * Without an id there is nothing to ask for. The empty list still has to be emitted, since a
   * stream that ends without a value would keep the application itself from being shown.
   */
  private statementsOf({ id }: CheckOutApplication) {
    return id ? this.service.getOutStatementByCheckOutId(id).pipe(ifAny) : of([]);
  }

  /**
   * Takes the id from the loaded application, because the `id` input names the handover record
   * instead. While nothing is loaded, or when the application has no id, it returns before any
   * question is asked.
   */
  private recall() {
    const id = this.found.value()?.application.id;
    if (!id) return;
    void this.close({ question: '确认撤回申请', request: this.service.recall(id), done: '撤回成功' });
  }
}
