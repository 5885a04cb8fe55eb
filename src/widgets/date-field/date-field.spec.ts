/*
 * Checks that a date field shows stored values of several kinds as a day, and that merely showing
 * a value does not rewrite it in the form control.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { PageStack } from '@/navigation/page-stack';
import { DateField } from './date-field';

@Component({
  imports: [DateField, ReactiveFormsModule],
  template: `<app-date-field [formControl]="control" />`,
})
class Page {
  readonly control = new FormControl<unknown>(null);
}

describe('DateField', () => {
  // The month of `new Date` counts from 0, so 4 is May. The text with the offset -12:00 stands for
  // 11:00 UTC on May 4, which is still May 4 locally from UTC-11 to UTC+12. The null case shows
  // the placeholder.
  it.each([
    [new Date(2026, 4, 4, 10, 20).getTime(), '2026-05-04'],
    ['2026-05-04 10:20:30', '2026-05-04'],
    // In nearly all time zones this is the next day.
    ['2026-05-03T23:00:00-12:00', '2026-05-04'],
    [null, '请选择'],
  ])('shows %s as %s, and leaves it as it is', async (value, shown) => {
    // The field injects the page stack as it is created, so something must be provided; an empty
    // object is enough because no case taps the button that opens the wheel.
    TestBed.configureTestingModule({ providers: [{ provide: PageStack, useValue: {} }] });
    const page = TestBed.createComponent(Page);
    page.componentInstance.control.setValue(value);
    await page.whenStable();
    expect((page.nativeElement as HTMLElement).textContent.trim()).toBe(shown);
    // Compares with the very value that was set, so a time in milliseconds must not have become
    // text.
    expect(page.componentInstance.control.value).toBe(value);
  });
});
