import { Component, OnInit, inject, input } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { switchMap } from 'rxjs';
import { CustomValidators } from '@/kit/custom-validators';
import { successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { Dialogs } from '@/providers/dialogs';
import { SubmitFormService } from '@/providers/submit-form-service';
import { FieldRow } from '@/widgets/field-rows/field';
import { FieldRows } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { MerchantAgent, PartnerService } from '../partner.service';

/** The form in which somebody applies to become an agent, or changes what they once entered. */
@Component({
  selector: 'page-application-agent',
  imports: [FieldRows, IonContent, IonFooter, PageHeader],
  template: `
    <ion-header pageTitle="申请代理商" />
    <ion-content>
      <app-field-rows class="card lines" [form]="form" [rows]="rows" />
    </ion-content>
    <ion-footer class="actions">
      <button class="button primary" (click)="toSubmit()">提交申请</button>
    </ion-footer>
  `,
})
export class ApplicationAgent implements OnInit {
  readonly data = input<MerchantAgent>();
  private readonly partners = inject(PartnerService);
  private readonly submit = inject(SubmitFormService);
  private readonly dialogs = inject(Dialogs);
  private readonly stack = inject(PageStack);

  protected readonly form = inject(NonNullableFormBuilder).group({
    id: '',
    name: ['', CustomValidators.required],
    companyName: '',
    contact: ['', [CustomValidators.required, CustomValidators.phone]],
  });
  protected readonly rows: FieldRow<MerchantAgent>[] = [
    { key: 'name', label: '姓名' },
    { key: 'companyName', label: '公司名称' },
    { key: 'contact', label: '联系方式', as: 'phone' },
  ];

  ngOnInit() {
    const { id, name, companyName, contact } = this.data() ?? {};
    if (id) this.form.patchValue({ id, name, companyName: companyName ?? '', contact });
  }

  protected toSubmit() {
    if (!this.submit.validate(this.form)) return;
    this.partners
      .save(this.form.getRawValue())
      .pipe(
        successful(),
        switchMap(() => this.dialogs.alert('保存成功', { title: '', backdropDismiss: false })),
      )
      .subscribe(() => void this.stack.pop());
  }
}
