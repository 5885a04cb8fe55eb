/*
 * Takes the verdict on one month's fee and sends it in one of two ways: an affirmation with the id
 * alone, or the whole line with the amount that was typed. The choice in the form drives both the
 * rows that are shown and the call that is made, through isWrong. Closing with true happens only
 * once the reply has been accepted, and this is how the opener can tell a saved verdict from a
 * dismissed modal.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder } from '@angular/forms';
import { ModalRef } from '@/navigation/modal-ref';
import { accepted } from '@/providers/accepted';
import { Dialogs } from '@/providers/dialogs';
import { FieldRow, FieldRows } from '@/widgets/field-rows/field-rows';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { Popup } from '@/widgets/popup/popup';
import { InvoiceFeeDetail, InvoiceFeeService } from '../invoice-fee.service';

/** Asks whether the fee of a month is right, and if not for the right one. Closes with true once that is saved. */
@Component({
  selector: 'page-verify-modal',
  imports: [FieldRows, LabelRows, Popup],
  template: `
    <app-popup (closed)="modal.close()">
      <h2>商户号 {{ data().merchantCode }}</h2>
      <app-label-rows [rows]="lineRows" [record]="data()" />
      <app-field-rows [form]="form" [rows]="isWrong() ? [choice, fee] : [choice]" />
      <button class="button primary wide" (click)="save()">保存</button>
    </app-popup>
  `,
  styles: `
    h2 {
      margin-bottom: var(--gap-small);
      font-size: var(--size-large);
      font-weight: 600;
      overflow-wrap: anywhere;
    }

    app-field-rows {
      margin: var(--gap-small) 0 20px;
      border-top: 1px solid var(--line);
    }
  `,
})
export class VerifyModalPage implements OnInit {
  /** The line as it was listed. */
  readonly data = input.required<InvoiceFeeDetail>();
  readonly modal = inject<ModalRef<true>>(ModalRef);
  private readonly fees = inject(InvoiceFeeService);
  private readonly dialogs = inject(Dialogs);
  private readonly whenAccepted = accepted();

  protected readonly form = inject(NonNullableFormBuilder).group({ confirmStatus: '0', actualFee: '' });
  /**
   * Undefined until the form first emits, which isWrong takes as not wrong. The patch in ngOnInit
   * causes that first emission.
   */
  private readonly entered = toSignal(this.form.valueChanges);
  protected readonly isWrong = () => this.entered()?.confirmStatus === '1';

  /**
   * The second row joins two fields into one text: year 2024 and month 3 give 2024年3月.
   */
  protected readonly lineRows: LabelRow<InvoiceFeeDetail>[] = [
    { label: '企业名', key: 'enterpriseName' },
    { label: '年月', text: ({ year, month }) => `${year}年${month}月` },
    { label: '费用(元)', key: 'fee' },
  ];
  protected readonly choice: FieldRow<InvoiceFeeDetail> = {
    key: 'confirmStatus',
    label: '手续费确认',
    as: 'radio',
    codes: [
      { code: '0', label: '正确' },
      { code: '1', label: '错误' },
    ],
  };
  protected readonly fee: FieldRow<InvoiceFeeDetail> = { key: 'actualFee', label: '实际费用', as: 'decimal' };

  ngOnInit() {
    // The required input can't be read before it is bound, so the form is filled here and not
    // where it is built.
    this.form.patchValue({
      confirmStatus: this.data().confirmStatus,
      actualFee: this.data().actualFee ?? '',
    });
  }

  protected save() {
    const entered = this.form.getRawValue();
    // The control has no validator, so this line is what stops an empty amount. A typed '0'
    // passes, being a string that isn't empty.
    if (this.isWrong() && !entered.actualFee) return this.tell('请输入实际费用');
    // The entered values come last in the spread and so replace the listed confirmStatus and
    // actualFee. An amount typed before switching back to '0' is not sent, because the affirmation
    // carries only the id.
    const saved = this.isWrong()
      ? this.fees.enterActualFee({ ...this.data(), ...entered })
      : this.fees.affirmInvoiceDetail(this.data().id);
    saved.pipe(this.whenAccepted).subscribe(() => {
      this.modal.close(true);
      this.tell('保存成功');
    });
  }

  private tell(message: string) {
    void this.dialogs.alert(message, { title: '', backdropDismiss: false });
  }
}
