/*
 * Holds the form of an application and the rows and photos that draw it, and takes it from input
 * to sending. A change of merchant type or card type runs two ways: into a signal, from which rows
 * and photos are computed, and into the rules of the form. Identity card photos and the bank
 * picker each fill several fields at once. Submitting first splits the region into its fields,
 * then validates in the order of the screen, and either opens the fold with the first error or
 * sends the application.
 */
import { Component, ElementRef, OnInit, computed, inject, viewChildren } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { Observable, map } from 'rxjs';
import { regionField } from '@/components/region-wheel/region-field';
import { regionsOf } from '@/components/region-wheel/regions';
import { addMonths, today } from '@/kit/dates';
import { DictConstants } from '@/kit/dict-constants';
import { Loaded } from '@/kit/loaded';
import { ReplyEnvelope, silent, successful } from '@/kit/replies';
import { untilItComes } from '@/kit/until-it-comes';
import { PageStack } from '@/navigation/page-stack';
import { accepted } from '@/providers/accepted';
import { SubmitFormService } from '@/providers/submit-form-service';
import { CheckTips } from '@/widgets/check-tips/check-tips';
import { FieldRows } from '@/widgets/field-rows/field-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { savedAlert } from '@/widgets/record-form/saved-alert';
import { applicationForm, applicationOf, chooseCardType, chooseType } from './application-form';
import { ApplicationPhotos } from './application-photos';
import {
  Row,
  attachmentsOf,
  identityCards,
  identityRows,
  merchantName,
  settlementCard,
} from './application-rows';
import { IdentityCard, Industry, PayApplyService } from './pay-apply.service';

/** The longest validity of an identity card, in months. */
const longestValidity = 20 * 12;

/** The application to collect payments through the platform, as a person or as a company. */
@Component({
  selector: 'page-personal-pay-apply',
  imports: [ApplicationPhotos, CheckTips, FieldRows, IonContent, IonFooter, LoadFailed, PageHeader],
  templateUrl: './personal-pay-apply.html',
  styleUrl: './personal-pay-apply.scss',
})
export class PersonalPayApplyPage implements OnInit {
  private readonly applications = inject(PayApplyService);
  private readonly stack = inject(PageStack);
  private readonly whenAccepted = accepted();
  private readonly saved = savedAlert({ title: '', message: '提交成功' });
  private readonly submitForm = inject(SubmitFormService);
  /**
   * In the order of the template, which has to match the sections after the first in `sections()`.
   */
  private readonly folds = viewChildren<ElementRef<HTMLElement>>('fold');

  /**
   * Fields are initialised from top to bottom, so the form has to stand above all that reads its
   * controls.
   */
  protected readonly form = applicationForm(inject(NonNullableFormBuilder));
  private readonly controls = this.form.controls;
  /**
   * `valueChanges` does not emit the value a control starts with, so this initial value has to
   * equal that of the form. The same goes for `cardType`.
   */
  protected readonly type = toSignal(this.controls.registerType.valueChanges, { initialValue: 'PERSON' });
  private readonly cardType = toSignal(this.controls.IdCardType.valueChanges, { initialValue: '1' });

  protected readonly categories = new Loaded(() =>
    this.applications.listMerchantCategoryDrop().pipe(successful),
  );
  private readonly aliPayIndustries = industries((options) => this.applications.getIndustryType(options));
  private readonly weChatIndustries = industries((options) => this.applications.getSettleType(options));

  /**
   * These rows do not depend on the merchant type, so they are built once. The categories are read
   * through a function because they arrive later; until then the list is empty.
   */
  protected readonly businessRows: Row[] = [
    {
      key: 'registerType',
      label: '证件类型',
      as: 'radio',
      codes: DictConstants.registerTypeArr,
      tip: '请选择商户类型',
    },
    { key: 'merchantCategory', label: '经营类别', codes: () => this.categories.value() ?? [] },
    { key: 'industryTypeCode', label: '行业类别', codes: DictConstants.industryTypeCodeArr },
    { key: 'industryType', label: '支付宝行业类别', codes: this.aliPayIndustries },
    { key: 'settleType', label: '微信行业类别', codes: this.weChatIndustries },
  ];
  protected readonly nameRows = [merchantName];
  private readonly region = regionField(this.controls.region);
  /**
   * Includes the last day even while it is hidden. `submit()` can check the full list, since a
   * card without an end has no rule on that field.
   */
  private readonly allIdentityRows = computed(() =>
    identityRows(this.type(), this.region, () => this.lastDayOfCard()),
  );
  /**
   * Only type "1" has a last day to enter, so the row is hidden for the others.
   */
  protected readonly identityRows = computed(() =>
    this.allIdentityRows().filter(({ key }) => key !== 'cardPeriodEnd' || this.cardType() === '1'),
  );
  protected readonly settlementRows: Row[] = [
    {
      key: 'settleBankTypeView',
      label: '结算卡类型',
      as: 'radio',
      codes: DictConstants.SETTLEBBANKTYPE,
      marked: true,
      tip: '请输入结算卡类型',
    },
    { key: 'settleBankNumber', label: '结算卡账号', as: 'digits' },
    { key: 'openName', label: '结算卡户名' },
    {
      key: 'openSubBank',
      label: '结算卡银行',
      placeholder: '请选择',
      pick: () => this.chooseBank(),
      replaceOnly: true,
    },
  ];
  protected readonly identityCards = identityCards;
  protected readonly settlementCard = settlementCard;
  protected readonly attachments = computed(() => attachmentsOf(this.type()));

  constructor() {
    // `takeUntilDestroyed()` without an argument works only in an injection context, hence the
    // constructor. Setting `enterpriseName` to its own value writes it to every input bound to it,
    // and `emitEvent: false` keeps that from setting off the same subscription without end.
    const { registerType, IdCardType, enterpriseName } = this.controls;
    registerType.valueChanges.pipe(takeUntilDestroyed()).subscribe((type) => chooseType(this.form, type));
    IdCardType.valueChanges.pipe(takeUntilDestroyed()).subscribe((type) => chooseCardType(this.form, type));
    // For a person two lines show this field: what is typed in one has to appear in the other.
    enterpriseName.valueChanges
      .pipe(takeUntilDestroyed())
      .subscribe((name) => enterpriseName.setValue(name, { emitEvent: false }));
  }

  ngOnInit() {
    this.categories.load();
  }

  private lastDayOfCard() {
    const firstDay = this.controls.cardPeriodBegin.value;
    // A first day of 2020-03-15 allows a last day up to 2040-03-15. If the field is empty or does
    // not begin with such a date, the count starts from today.
    return addMonths(/^\d{4}-\d\d-\d\d/.test(firstDay) ? firstDay : today(), longestValidity);
  }

  /** Fills in what the server has read on one side of an identity card, and empties what it could not read. */
  protected read({ key, photos: [card] }: { key: string; photos: readonly IdentityCard[] }) {
    // An empty list of photos or a photo without `ocrObject` ends in `{}`, so the fields of that
    // side are emptied as well.
    const { name, number, startTime1, failureTime } = card?.ocrObject ?? {};
    const { enterpriseName, legalName, certificateNumber, cardPeriodBegin, cardPeriodEnd } = this.controls;
    // Any other key is taken for the back of the card, so only the tiles of `identityCards` may be
    // wired to this method.
    if (key === 'idCardFrontAttach') {
      // A person's own name is the name of the merchant. For a company the card is that of its
      // legal representative, and the company's name stays untouched.
      (this.type() === 'PERSON' ? enterpriseName : legalName).setValue(name ?? '');
      certificateNumber.setValue(number ?? '');
    } else {
      cardPeriodBegin.setValue(startTime1 ?? '');
      cardPeriodEnd.setValue(failureTime ?? '');
    }
  }

  private async chooseBank() {
    const branch = await this.stack.openModal('SelectNewBank', {});
    // Closing without a result keeps the bank chosen before. An empty object is a result, and it
    // empties the fields.
    if (!branch) return;
    // The one code of the branch fills three required fields. Without it they become '' and the
    // form stays invalid.
    const { subbranchCode = '' } = branch;
    this.form.patchValue({
      openBank: branch.bankName ?? '',
      openSubBank: branch.subbranchName ?? '',
      openBankCode: subbranchCode,
      openSubBankCode: subbranchCode,
      subBankNumber: subbranchCode,
      bankProvinceName: branch.provinceName ?? '',
      bankCityName: branch.cityName ?? '',
    });
  }

  protected submit() {
    // Has to come before the validation: the fields for province, city and area are required, and
    // no row fills them.
    this.nameRegion();
    const sections = this.sections();
    if (!this.submitForm.validate(this.form, sections.flat())) {
      const first = sections.findIndex((lines) => lines.some(({ key }) => this.form.get(key)?.invalid));
      // Section 0 lies above the folds, so an error in section 2 opens fold 1. For section 0, or
      // when no line is invalid, the index is negative, finds nothing and opens nothing.
      this.folds()[first - 1]?.nativeElement.setAttribute('open', '');
      return;
    }
    this.applications.addApply4App(applicationOf(this.form)).pipe(this.whenAccepted).subscribe(this.saved);
  }

  private nameRegion() {
    const region = this.controls.region.value;
    // Without a region the six fields keep their values, and the required rule on `region` itself
    // refuses the form.
    if (!region) return;
    const [province, city, area] = regionsOf(region);
    this.form.patchValue({
      openProvince: province?.text ?? '',
      openProvinceCode: province?.value ?? '',
      openCity: city?.text ?? '',
      openCityCode: city?.value ?? '',
      openArea: area?.text ?? '',
      openAreaCode: area?.value ?? '',
    });
  }

  /** All lines of the form from top to bottom: first those above the folds, then those of each fold. */
  private sections() {
    // `openBank` has no row, since the picker fills it along with `openSubBank`. It is listed here
    // so that a missing bank still has a label and a tip.
    const bank = { key: 'openBank', label: '结算卡银行', tip: '请选择结算卡银行' };
    return [
      this.businessRows,
      [merchantName, ...identityCards, ...this.allIdentityRows()],
      [...this.settlementRows, bank, ...settlementCard],
      this.attachments(),
    ];
  }
}

/**
 * `toSignal` needs an injection context, so this may be called only while the page is being
 * created, as its field initialisers do. The list is empty until a reply comes, and `name` becomes
 * the `label` that the rows' codes carry. Standing below the class does no harm, because the
 * initialisers run after the module has loaded.
 */
const industries = (ask: (options: typeof silent) => Observable<ReplyEnvelope<Industry[]>>) =>
  toSignal(
    untilItComes((options) => ask(options).pipe(successful)).pipe(
      map((list = []) => list.map(({ code, name }) => ({ code, label: name }))),
    ),
    { initialValue: [] },
  );
