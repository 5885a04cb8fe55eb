/*
 * Types into a field bound to a form control and compares what the control holds with what the
 * field still shows.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { Keypad } from './keypad';

@Component({
  imports: [Keypad, ReactiveFormsModule],
  template: `<input [inputMode]="keypad()" [formControl]="control" />`,
})
class Page {
  readonly keypad = signal('');
  readonly control = new FormControl('');
}

describe('Keypad', () => {
  // The "text" row is the counterexample: only "decimal" and "numeric" go through plainNumber, so
  // "5. " keeps its dot and space.
  it.each([
    ['decimal', '.5', '0.5'],
    ['numeric', ' 5', '5'],
    ['text', '5. ', '5. '],
  ])('for %s has the form hold what is typed as %j as %j', async (keypad, typed, held) => {
    const page = TestBed.createComponent(Page);
    page.componentInstance.keypad.set(keypad);
    await page.whenStable();
    const field = (page.nativeElement as HTMLElement).querySelector('input') as HTMLInputElement;
    // Where the DOM has no inputMode property, the attribute written by the host binding is read
    // instead.
    expect(field.inputMode || field.getAttribute('inputmode')).toBe(keypad);
    field.value = typed;
    field.dispatchEvent(new Event('input'));
    expect(page.componentInstance.control.value).toBe(held);
    // What is typed stays as it is, or the next key would land elsewhere.
    expect(field.value).toBe(typed);
  });
});
