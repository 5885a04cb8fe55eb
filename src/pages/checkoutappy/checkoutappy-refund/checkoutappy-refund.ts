/*
 * Loads a settlement and then the tenancy's bank record, fills the form from both, and sends a
 * refund application. Choosing an item starts a request for its amount, which the person cannot
 * type. Saving compares the entered account with the one on file: if they match, the application
 * goes out at once, otherwise `codeAsked` is set. The settlement and the item list feed several
 * steps, so `begun` must have loaded before `send` can do anything.
 */
import { Component, OnInit, computed, effect, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { EMPTY, defaultIfEmpty, filter, map, switchMap, tap } from 'rxjs';
import { BankList } from '@/kit/bank-list';
import { codeToLabel } from '@/kit/code-label';
import { CustomValidators } from '@/kit/custom-validators';
import { Loaded } from '@/kit/loaded';
import { successful } from '@/kit/replies';
import { closingStep } from '@/navigation/closing-step';
import { PageStack } from '@/navigation/page-stack';
import { answered } from '@/providers/accepted';
import { DataDictService } from '@/providers/data-dict-service';
import { SubmitFormService } from '@/providers/submit-form-service';
import { ToastMessageService } from '@/providers/toast-message-service';
import { FieldRow, FieldRows } from '@/widgets/field-rows/field-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import {
  CheckOutApplyService,
  CheckOutStatement,
  RefundApplication,
  TenancyBankRecord,
} from '../checkoutappy.service';
import { CodeCheck } from './code-check';

/**
 * The fields that are filled in from the account on file and compared with it again on saving.
 * Both loops use this one list, so a field added here takes part in both.
 */
const accountFields = ['accountNo', 'accountBank', 'accountName', 'bankCardType'] as const;
/** A value on file as the form holds it: the server also sends numbers and null. */
const entryOf = (value: unknown) => String(value ?? '');

/** Applies for the refund of one item of a settlement. An account that is not on file needs a text-message code. */
@Component({
  selector: 'page-checkoutappy-refund',
  imports: [CodeCheck, FieldRows, IonContent, IonFooter, LoadFailed, PageHeader],
  templateUrl: './checkoutappy-refund.html',
})
export class CheckoutappyRefundPage implements OnInit {
  readonly id = input('');
  private readonly service = inject(CheckOutApplyService);
  private readonly submit = inject(SubmitFormService);
  private readonly toast = inject(ToastMessageService);
  private readonly stack = inject(PageStack);
  private readonly close = closingStep();
  private readonly whenAnswered = answered();
  private readonly dictionary = inject(DataDictService);

  /** The settlement, and the tenancy's account on file with the phone number that receives the code. */
  protected readonly begun = new Loaded(
    () =>
      this.service.checkOutStatementView(this.id()).pipe(
        successful,
        filter(Boolean),
        switchMap((statement) =>
          this.service.getTenantrys(statement.parkId, statement.tenantryId).pipe(
            successful,
            map((reply) => reply?.tenantry),
            filter(Boolean),
            map((onFile) => ({ statement, onFile })),
          ),
        ),
      ),
    this.id,
  );
  /**
   * Set when the entered account differs from the one on file.
   */
  protected readonly codeAsked = signal(false);
  protected readonly form = inject(NonNullableFormBuilder).group({
    accountNo: ['', CustomValidators.required],
    accountBank: ['', CustomValidators.required],
    accountName: ['', CustomValidators.required],
    bankCardType: ['', CustomValidators.required],
    contractCode: '',
    returnMoney: 0,
    selectedValue: ['', CustomValidators.required],
    remark: '',
  });
  /**
   * Must stand after `form`, since field initializers run in order.
   */
  private readonly item = this.form.controls.selectedValue;
  /**
   * A control's value is not a signal, so this copy is what makes itemRows follow the choice.
   * valueChanges does not emit on subscribing, hence the initial value.
   */
  private readonly chosenItem = toSignal(this.item.valueChanges, { initialValue: '' });

  /** A lease settlement refunds only the deposit, a property settlement everything else. */
  private readonly items = computed(() => {
    const items = this.dictionary.getDataDicts('CheckOutReturnPremium');
    // String makes 0 and '0' alike. Before the settlement is loaded this is the text 'undefined',
    // which matches neither type, so all items are listed.
    const type = String(this.begun.value()?.statement.statementType);
    if (type === '0') return items.filter(({ code }) => code === 'BZJ');
    return type === '1' ? items.filter(({ code }) => code !== 'BZJ') : items;
  });
  /**
   * The row for the amount appears once an item with a known amount is chosen. For SDF and for no
   * choice it is left out.
   */
  protected readonly itemRows = computed((): FieldRow<RefundApplication>[] => [
    { key: 'selectedValue', label: '退费项目名称', codes: this.items(), placeholder: '退费项目名称' },
    ...(hasAmount(this.chosenItem())
      ? [{ key: 'returnMoney', label: '退费金额', as: 'shown', unit: '元' } as const]
      : []),
    { key: 'contractCode', label: '退费合同', as: 'shown' },
    { key: 'remark', label: '备注' },
  ]);
  protected readonly accountRows: FieldRow<RefundApplication>[] = [
    { key: 'accountNo', label: '银行账号', as: 'digits', placeholder: '银行账号' },
    {
      key: 'bankCardType',
      label: '银行卡类型',
      codes: () => this.dictionary.getDataDicts('bankCardType'),
      placeholder: '银行卡类型',
      tip: '请选择退银行卡类型',
    },
    {
      key: 'accountBank',
      label: '开户银行',
      codes: BankList,
      // The bank is chosen on a page of its own; BankList serves to turn the stored code into a
      // name.
      pick: () => this.pickBank(),
      tip: '请选择退开户银行',
    },
    { key: 'accountName', label: '开户名称' },
  ];

  /**
   * Each choice sets the amount to 0, then asks for the new one. switchMap drops a request still
   * running for the former item, so a late reply cannot fill in the wrong amount. Resetting the
   * item emits an empty choice, which passes through here again but ends at EMPTY, so there is no
   * loop.
   */
  constructor() {
    this.item.valueChanges
      .pipe(
        // The amount of the former item must not be sent with the new one.
        tap(() => this.form.patchValue({ returnMoney: 0 })),
        switchMap((code) => (hasAmount(code) ? this.askAmount(code) : EMPTY)),
        takeUntilDestroyed(),
      )
      .subscribe((amount) => {
        // An amount of 0 would mean that there is nothing to refund. Choosing the item again repeats the request.
        if (amount == null) this.item.reset();
        else this.form.patchValue({ returnMoney: amount });
      });
    // Runs again whenever `begun` gets a new value, and then overwrites the account fields with
    // those on file.
    effect(() => {
      const begun = this.begun.value();
      if (begun) this.fillIn(begun.statement, begun.onFile);
    });
  }

  ngOnInit() {
    this.begun.load();
  }

  protected save(onFile: TenancyBankRecord) {
    if (!this.submit.validate(this.form)) return;
    // returnMoney is taken out for the check alone; `send` reads the form anew.
    const { returnMoney, ...entered } = this.form.getRawValue();
    // An item with a known amount needs more than 0. This also stops a save while the amount is
    // still being fetched, because it is 0 until then. SDF passes with 0.
    if (hasAmount(entered.selectedValue) && !(returnMoney > 0)) return this.toast.showInfo('00503');
    // All four fields must match as text: a number 123 on file equals the typed '123', and null
    // equals an empty field.
    if (accountFields.every((field) => entryOf(entered[field]) === entryOf(onFile[field]))) this.send();
    else this.codeAsked.set(true);
  }

  /**
   * Does not validate the form, so `save` has to come first.
   */
  protected send() {
    const statement = this.begun.value()?.statement;
    if (!statement) return;
    const entered = this.form.getRawValue();
    // Picks seven fields instead of spreading the settlement, whose own `id` would otherwise go
    // out as the id of the application. It is sent as checkOutStateId below.
    const { adminUserId, checkOutId, contractId, roomId, parkId, tenantryId, tenantryName } = statement;
    void this.close({
      request: this.service.checkOutReturnPremiumAdd({
        ...{ adminUserId, checkOutId, contractId, roomId, parkId, tenantryId, tenantryName },
        ...entered,
        checkOutStateId: statement.id,
        code: entered.selectedValue,
        name: codeToLabel(entered.selectedValue, this.items()),
        money: entered.returnMoney,
        accountBankName: codeToLabel(entered.accountBank, BankList),
      }),
      done: '申请退费成功！',
    });
  }

  /**
   * Emits undefined when the request completes without a value, so the subscriber in the
   * constructor can reset the item instead of leaving it chosen without an amount.
   */
  private askAmount(code: string) {
    const { checkOutId = '', id = '', roomId = '' } = this.begun.value()?.statement ?? {};
    const name = codeToLabel(code, this.items());
    return this.service
      .getReturnMoney(code, name, checkOutId, id, roomId)
      .pipe(this.whenAnswered, defaultIfEmpty(undefined));
  }

  private fillIn({ contractCode }: CheckOutStatement, onFile: TenancyBankRecord) {
    this.form.patchValue({ contractCode });
    // The account is filled in whole or not at all. If its bank is not in BankList, the four
    // fields are left as they are; the contract code is set in either case.
    if (!codeToLabel(onFile.accountBank, BankList)) return;
    for (const field of accountFields) this.form.controls[field].setValue(entryOf(onFile[field]));
  }

  private async pickBank() {
    const bank = await this.stack.openModal('SelectBankPage', {}, { transition: 'modal-from-right' });
    // Closing the page without a choice gives no bank, and the field keeps its value.
    if (bank) this.form.patchValue({ accountBank: bank.code });
  }
}

/** The amount for water and power is not known in advance. */
const hasAmount = (item: string) => !!item && item !== 'SDF';
