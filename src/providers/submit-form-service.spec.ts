/*
 * Checks which tip SubmitFormService shows for an invalid form, with a fake toast service that
 * collects the texts. The first test relies on the order of the form's own fields, the second on
 * the lines handed in with it.
 */
import { TestBed } from '@angular/core/testing';
import { FormArray, FormControl, FormGroup, Validators } from '@angular/forms';
import { SubmitFormService } from './submit-form-service';
import { ToastMessageService } from './toast-message-service';

/** A field that holds 0. With a minimum above 0 it is invalid, and its tip names the minimum. */
const field = (least: number) => new FormControl(0, Validators.min(least));
const line = (price: number, quantity: number) =>
  new FormGroup({ price: field(price), quantity: field(quantity) });

describe('SubmitFormService', () => {
  it.each([
    [new FormGroup({ a: field(0), b: field(0) }), undefined],
    [new FormGroup({ a: field(0), b: field(1), c: field(2) }), '请输入大于或等于1'],
    [new FormGroup({ a: new FormGroup({ b: field(0), c: field(1) }), d: field(2) }), '请输入大于或等于1'],
    [new FormGroup({ a: new FormArray([line(0, 0), line(0, 1)]), b: field(2) }), '请输入大于或等于1'],
    [new FormGroup({ a: field(0) }, () => ({ unequal: true })), '格式有误，请重新输入'],
  ])('shows the first tip of form %#: %s', (form, tip) => {
    // A case without a tip is a valid form, which must show nothing. In the last case each field
    // is valid and only the group fails; it is looked at after its fields and gets the general
    // tip.
    const told: string[] = [];
    // Has to come before the first `inject`, after which TestBed takes no more overrides.
    TestBed.overrideProvider(ToastMessageService, {
      useValue: { showInfoString: (text: string) => told.push(text) },
    });
    expect(TestBed.inject(SubmitFormService).validate(form)).toBe(!tip);
    expect(told).toEqual(tip ? [tip] : []);
  });

  it('shows the tip of the first line, although other fields come first in the form', () => {
    const told: string[] = [];
    TestBed.overrideProvider(ToastMessageService, {
      useValue: { showInfoString: (text: string) => told.push(text) },
    });
    const empty = () => new FormControl('', Validators.required);
    // In form order deptName would be first, but it has no line; deptId wins over entryDate
    // because its line is higher.
    const form = new FormGroup({ deptName: empty(), entryDate: empty(), deptId: empty() });
    const lines = [
      { key: 'deptId', label: '部门', pick: true },
      { key: 'entryDate', label: '入职日期', as: 'day' },
    ];
    expect(TestBed.inject(SubmitFormService).validate(form, lines)).toBe(false);
    expect(told).toEqual(['请选择部门']);
  });
});
