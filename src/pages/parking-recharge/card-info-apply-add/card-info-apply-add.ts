import { Component, OnInit, effect, inject, input } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { of } from 'rxjs';
import { CustomValidators } from '@/kit/custom-validators';
import { DictConstants } from '@/kit/dict-constants';
import { Loaded } from '@/kit/loaded';
import { successful } from '@/kit/replies';
import { closingStep } from '@/navigation/closing-step';
import { PageStack } from '@/navigation/page-stack';
import { SubmitFormService } from '@/providers/submit-form-service';
import { Field, FieldRow } from '@/widgets/field-rows/field';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { MonthCardForm, ParkingCardsService } from '../parking-cards.service';

/** The form in which a monthly parking card is applied for. */
@Component({
  selector: 'page-card-info-apply-add',
  imports: [Field, IonContent, IonFooter, LoadFailed, PageHeader],
  templateUrl: './card-info-apply-add.html',
  styleUrl: './card-info-apply-add.scss',
})
export class CardInfoApplyAddPage implements OnInit {
  /** The application to change; without one a new application is made. */
  readonly id = input<string>();
  private readonly cards = inject(ParkingCardsService);
  private readonly stack = inject(PageStack);
  private readonly submitForm = inject(SubmitFormService);
  private readonly close = closingStep();

  protected readonly form = inject(NonNullableFormBuilder).group({
    id: '',
    ownerName: ['', CustomValidators.required],
    phoneNo: ['', [CustomValidators.required, CustomValidators.phone]],
    sex: ['', CustomValidators.required],
    carNumber: ['', CustomValidators.required],
    identityNo: ['', CustomValidators.idnum],
    carModel: '',
    carColor: '',
    remark: '',
  });
  protected readonly rows: FieldRow<MonthCardForm>[] = [
    { key: 'ownerName', label: '车主姓名' },
    { key: 'phoneNo', label: '手机号码', as: 'phone' },
    { key: 'sex', label: '性别', codes: DictConstants.SEX },
    { key: 'carNumber', label: '车牌号码' },
    { key: 'identityNo', label: '身份证号' },
    { key: 'carModel', label: '车辆型号' },
    { key: 'carColor', label: '车辆颜色', codes: DictConstants.CARCOLOR },
    { key: 'remark', label: '备注' },
  ];

  /** The application that the form starts with. Nothing can be sent before it has loaded. */
  protected readonly begun = new Loaded(() => {
    const id = this.id();
    return id ? this.cards.getCardInfoApply(id).pipe(successful) : of({});
  });

  constructor() {
    effect(() => this.form.patchValue(this.begun.value() ?? {}));
  }

  ngOnInit() {
    this.begun.load();
  }

  protected async openKeyboard() {
    const { carNumber } = this.application();
    const plate = await this.stack.openModal('Plates', { plates: carNumber });
    if (plate !== undefined) this.form.patchValue({ carNumber: plate });
  }

  protected save({ submitted }: { submitted: boolean }) {
    if (!this.submitForm.validate(this.form)) return;
    const application = this.application();
    const request = submitted ? this.cards.submit(application) : this.cards.conserve(application);
    void this.close({ request, done: '保存成功。' });
  }

  /**
   * The field only shows its letters as capitals. Rewriting them while they are typed would disturb the input methods
   * that turn them into the character of a province.
   */
  private application(): MonthCardForm {
    const application = this.form.getRawValue();
    // A stored application may lack its plate.
    return { ...application, carNumber: (application.carNumber || '').toUpperCase() };
  }
}
