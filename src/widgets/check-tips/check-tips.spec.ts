/*
 * Checks CheckTips together with SubmitFormService: when marks appear and vanish, and which tip is
 * told. The toast service is replaced by one that collects the texts.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { SubmitFormService } from '@/providers/submit-form-service';
import { ToastMessageService } from '@/providers/toast-message-service';
import { CheckTips } from './check-tips';

/**
 * The phone field has two marks with different tips, and both stand above the name, which comes
 * first in the form.
 */
@Component({
  imports: [CheckTips],
  template: `
    <check-tips [validateResults]="form.controls.phone" customTips="required:请输入手机号码" />
    <check-tips [validateResults]="form.controls.phone" customTips="required:请输入联系电话" />
    <check-tips [validateResults]="form.controls.name" customTips="required:请输入姓名" />
  `,
})
class Page {
  readonly form = new FormGroup({
    name: new FormControl('', Validators.required),
    phone: new FormControl('', Validators.required),
  });
}

describe('CheckTips', () => {
  it('marks invalid fields once the form was checked, and shows the custom tip of the first one', async () => {
    const told: string[] = [];
    TestBed.overrideProvider(ToastMessageService, {
      useValue: { showInfoString: (text: string) => told.push(text) },
    });
    const page = TestBed.createComponent(Page);
    const marks = () => (page.nativeElement as HTMLElement).querySelectorAll('button');
    await page.whenStable();
    // The fields are invalid from the start, but no mark shows while they are untouched by input
    // or a check.
    expect(marks()).toHaveLength(0);

    TestBed.inject(SubmitFormService).validate(page.componentInstance.form);
    await page.whenStable();
    // The form's order decides, not the template's, so the name's tip is told. Three marks appear
    // for two fields, as the phone has two.
    expect(told).toEqual(['请输入姓名']);
    expect(marks()).toHaveLength(3);

    page.componentInstance.form.controls.name.setValue('李雷');
    await page.whenStable();
    // The name is valid now and its mark is gone. The two left share one control, yet each tells
    // its own tip, since a tap passes that along.
    marks().forEach((mark) => mark.click());
    expect(told).toEqual(['请输入姓名', '请输入手机号码', '请输入联系电话']);
  });

  it.each([
    [{ key: 'sex', label: '性别', as: 'radio' }, '请选择性别'],
    [{ key: 'sex', label: '性别', tip: '请告知性别' }, '请告知性别'],
  ])('has a tip for %o on a step that is not drawn: %s', (line, tip) => {
    const told: string[] = [];
    TestBed.overrideProvider(ToastMessageService, {
      useValue: { showInfoString: (text: string) => told.push(text) },
    });
    const form = new FormGroup({ sex: new FormControl('', Validators.required) });
    // No CheckTips is drawn here, so the tip can come only from the line: made from its label, or
    // its own `tip` where it has one.
    TestBed.inject(SubmitFormService).validate(form, [line]);
    expect(told).toEqual([tip]);
  });
});
