/*
 * Loads the present settlement card and the kind of merchant, puts the card into the form both as
 * the old values and as the start of the new ones, and sends the alteration with photos of the
 * papers. Once the load has come, one effect fills the form. The card type set by that, or picked
 * later, decides which papers are asked for, and a second effect turns those into required rules.
 * Saving checks the rows and the papers asked for, then reduces each list of photos to one
 * attachment or null.
 */
import { Component, OnInit, computed, effect, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { filter, defaultIfEmpty, forkJoin, map } from 'rxjs';
import { AttachmentRecord } from '@/kit/attachment';
import { CustomValidators } from '@/kit/custom-validators';
import { DictConstants } from '@/kit/dict-constants';
import { Loaded } from '@/kit/loaded';
import { successful } from '@/kit/replies';
import { setRules } from '@/kit/rules';
import { PageStack } from '@/navigation/page-stack';
import { Files } from '@/platform/files';
import { accepted } from '@/providers/accepted';
import { SubmitFormService } from '@/providers/submit-form-service';
import { UserRecord } from '@/providers/user-record';
import settings from '@/settings.json';
import { CheckTips } from '@/widgets/check-tips/check-tips';
import { FieldRow, FieldRows } from '@/widgets/field-rows/field-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { PhotoSlot } from '@/widgets/photo-slot/photo-slot';
import { savedAlert } from '@/widgets/record-form/saved-alert';
import { AccountBalanceService } from '../../account-balance.service';
import { DebitCardEditService, SettleCardAlteration } from './debit-card-edit.service';
import { papersFor } from './papers';

const { required } = CustomValidators;
/**
 * Shared by all six photo controls as their empty start, and readonly so that none can change it
 * for the others. Its type also tells the form builder that these controls hold attachments.
 */
const noPhotos: readonly AttachmentRecord[] = [];
/**
 * The common part of the four rows that show the present card and its merchant. The const
 * assertion keeps 'shown' a literal, where a plain object would widen it to string.
 */
const present = { as: 'shown', alwaysChosen: true, tip: '原结算卡信息不完整' } as const;

/** Applies for another settlement card. Only the identity check opens this page. */
@Component({
  selector: 'page-debit-card-edit',
  imports: [
    CheckTips,
    FieldRows,
    IonContent,
    IonFooter,
    LoadFailed,
    PageHeader,
    PhotoSlot,
    ReactiveFormsModule,
  ],
  templateUrl: './debit-card-edit.html',
  styleUrl: './debit-card-edit.scss',
})
export class DebitCardEdit implements OnInit {
  /** The user who has passed the check. */
  readonly data = input<UserRecord>();
  private readonly service = inject(DebitCardEditService);
  private readonly account = inject(AccountBalanceService);
  private readonly check = inject(SubmitFormService);
  private readonly files = inject(Files);
  private readonly stack = inject(PageStack);
  private readonly whenAccepted = accepted();
  /**
   * Leaving goes back to the settlement page and not merely one step, which would lead to the
   * identity check again.
   */
  private readonly saved = savedAlert({
    title: '',
    leave: () => this.stack.popTo('AccountBalanceSettlementPage'),
  });

  /**
   * Both calls must yield a value before forkJoin emits. A successful reply without a card is
   * filtered out, so begun gets no value then and the form stays unfilled. The company call falls
   * back to false instead, so that its lack doesn't hold back the card.
   */
  protected readonly begun = new Loaded(
    () =>
      forkJoin({
        card: this.service.getEnterpriseOriginalSettleInfo().pipe(successful, filter(Boolean)),
        isPerson: this.account.getByLoginUser().pipe(
          successful,
          map((company) => company?.enterpriseType === 'PERSON'),
          // The card can be changed without a company record, too.
          defaultIfEmpty(false),
        ),
      }),
    this.data,
  );
  /**
   * The photo controls start without rules, since the second effect sets them by card type. The
   * controls accountName and settleBankType have no row in the lists below and get their values
   * from the loaded card.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    signName: ['', required],
    merchantNo: ['', required],
    accountName: ['', required],
    updateAccountName: ['', required],
    accountNo: ['', required],
    updateAccountNo: ['', required],
    settleBankType: ['', required],
    updateSettleBankType: ['', required],
    bankCode: ['', required],
    updateBankCode: ['', required],
    authorizationForSettlement: [noPhotos],
    accountOpeningCertificate: [noPhotos],
    frontOfIdCard: [noPhotos],
    backOfIdCard: [noPhotos],
    handheldOfIdCard: [noPhotos],
    handheldOfBankCard: [noPhotos],
  });
  /**
   * Follows the control itself, so it hears both the patch from the loaded card and a pick by the
   * user.
   */
  private readonly cardType = toSignal(this.form.controls.updateSettleBankType.valueChanges, {
    initialValue: '',
  });
  /**
   * Before the load the type is '' and isPerson is false, so only the change letter is asked for.
   */
  protected readonly papers = computed(() => papersFor(this.cardType(), !!this.begun.value()?.isPerson));
  /**
   * The limit is one photo for each paper, which is why save takes just the first entry of a list.
   */
  protected readonly upload = { path: 'rest/profile/fileUploadDown/uploadBase64', limit: 1 };

  protected readonly merchantRows: FieldRow<SettleCardAlteration>[] = [
    { key: 'signName', label: '企业名称', ...present },
    { key: 'merchantNo', label: '商户编号', ...present },
  ];
  protected readonly cardRows: FieldRow<SettleCardAlteration>[] = [
    { key: 'updateAccountName', label: '开户人名称' },
    { key: 'updateAccountNo', label: '结算卡号', as: 'digits' },
    { key: 'accountNo', label: '原结算卡号', ...present },
    {
      key: 'updateSettleBankType',
      label: '结算卡类型',
      codes: DictConstants.SETTLEBBANKTYPE,
      alwaysChosen: true,
    },
    {
      key: 'updateBankCode',
      label: '结算卡联行号',
      placeholder: '请选择',
      pick: () => this.chooseBank(),
      replaceOnly: true,
    },
    { key: 'bankCode', label: '原结算卡联行号', ...present },
  ];

  constructor() {
    // Runs again whenever begun changes, and a new value then overwrites what has been entered.
    effect(() => {
      const begun = this.begun.value();
      if (!begun) return;
      const { signName, merchantNo, accountName, accountNo, settleBankType, bankCode } = begun.card;
      // The new card starts as a copy of the present one. If that is 'TOPRIVATE',
      // updateSettleBankType emits this value, cardType takes it over, and the four photos of the
      // holder are asked for.
      this.form.patchValue({
        ...{ signName, merchantNo, accountName, accountNo, settleBankType, bankCode },
        updateAccountName: accountName,
        updateAccountNo: accountNo,
        updateSettleBankType: settleBankType,
        updateBankCode: bankCode,
      });
      // A person can't change the card type. The patch above has already announced the value, so
      // disabling needs no further event.
      if (begun.isPerson) this.form.controls.updateSettleBankType.disable({ emitEvent: false });
    });
    effect(() => {
      // Flattens the groups into pairs of a control's key and its rules, ready for
      // Object.fromEntries.
      const asked = this.papers().flatMap(({ papers }) =>
        papers.map(({ key }) => [key, [required]] as const),
      );
      // The empty lists come first and the papers asked for override them. On a change from
      // 'TOPRIVATE' to 'TOPUBLIC' the four photos thereby lose their rule and
      // accountOpeningCertificate gains one; without the empty lists, photos no longer asked for
      // would still be required.
      setRules(this.form.controls, {
        authorizationForSettlement: [],
        accountOpeningCertificate: [],
        frontOfIdCard: [],
        backOfIdCard: [],
        handheldOfIdCard: [],
        handheldOfBankCard: [],
        ...Object.fromEntries(asked),
      });
    });
  }

  ngOnInit() {
    this.begun.load();
  }

  protected download() {
    // A failure to open the template is dropped here, so it doesn't end as an unhandled rejection.
    this.files.open(settings.settlementLetter, '合利宝结算账户指定书.doc').catch(() => undefined);
  }

  protected save() {
    // Papers that the present card type doesn't ask for are left out of the check.
    const lines = [...this.merchantRows, ...this.cardRows, ...this.papers().flatMap(({ papers }) => papers)];
    if (!this.check.validate(this.form, lines)) return;
    // The raw value is needed because updateSettleBankType is disabled for a person and would be
    // missing from form.value.
    const entered = this.form.getRawValue();
    this.service
      .updateEnterpriseSettleInfo({
        ...entered,
        authorizationForSettlement: entered.authorizationForSettlement[0] ?? null,
        accountOpeningCertificate: entered.accountOpeningCertificate[0] ?? null,
        frontOfIdCard: entered.frontOfIdCard[0] ?? null,
        backOfIdCard: entered.backOfIdCard[0] ?? null,
        handheldOfIdCard: entered.handheldOfIdCard[0] ?? null,
        handheldOfBankCard: entered.handheldOfBankCard[0] ?? null,
      })
      .pipe(this.whenAccepted)
      .subscribe(this.saved);
  }

  private async chooseBank() {
    const branch = await this.stack.openModal('SelectNewBank', {});
    // Closing the modal without a choice keeps the code as it was. A branch without a
    // subbranchCode empties it, and the required rule then catches that on saving.
    if (branch) this.form.patchValue({ updateBankCode: branch.subbranchCode ?? '' });
  }
}
