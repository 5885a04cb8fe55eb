/*
 * Puts the radio control into a small host page, bound to a real form control, and follows a value
 * in both directions. Each case first checks which option the stored value marks, then taps
 * another option and checks both the mark and the value that the form control holds.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { CodeLabel } from '@/kit/code-label';
import { CustomRadio } from './custom-radio';

@Component({
  imports: [CustomRadio, ReactiveFormsModule],
  template: `<custom-radio [formControl]="control" [customArr]="codes()" />`,
})
class Page {
  readonly control = new FormControl<unknown>(null);
  /**
   * Left undefined, this makes the control fall back to its own yes and no options.
   */
  readonly codes = signal<CodeLabel[] | undefined>(undefined);
}

const sexes = [
  { code: 0, label: '男' },
  { code: 1, label: '女' },
];

describe('CustomRadio', () => {
  // Codes are compared strictly: the text '1' marks nothing although an option has the code 1, and
  // a tap on that option then stores the number 1. The codes false and 0 are there because they
  // are falsy and must still count as values.
  it.each([
    [undefined, null, undefined, '是', true],
    [undefined, false, '否', '是', true],
    [sexes, 1, '女', '男', 0],
    [sexes, '1', undefined, '女', 1],
    [sexes, undefined, undefined, '女', 1],
  ])('offers %o, holds %o as %s, and after a tap on %s %o', async (codes, value, shown, tapped, held) => {
    const page = TestBed.createComponent(Page);
    page.componentInstance.codes.set(codes);
    page.componentInstance.control.setValue(value);
    await page.whenStable();
    // Gathered once for both checks: the options are tracked by code and the list does not change,
    // so the same buttons remain after the tap.
    const options = [...(page.nativeElement as HTMLElement).querySelectorAll('button')];
    const chosen = () => options.find((option) => option.ariaChecked === 'true')?.textContent.trim();
    expect(chosen()).toBe(shown);

    // If no option has this label, nothing is tapped and the next check fails.
    options.find((option) => option.textContent.trim() === tapped)?.click();
    await page.whenStable();
    expect(chosen()).toBe(tapped);
    expect(page.componentInstance.control.value).toBe(held);
  });
});
