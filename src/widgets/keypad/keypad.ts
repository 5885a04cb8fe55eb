import { Directive, forwardRef, input } from '@angular/core';
import { DefaultValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { plainNumber } from '@/kit/money';

/** Chooses the keypad of a field. A number typed as ".5" or "5." goes into the form as "0.5" or "5". */
@Directive({
  selector: 'input[inputMode]',
  host: { '[attr.inputmode]': 'inputMode()' },
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => Keypad), multi: true }],
})
export class Keypad extends DefaultValueAccessor {
  readonly inputMode = input.required<string>();

  override registerOnChange(changed: (text: string) => object) {
    super.registerOnChange((text: string) =>
      changed(['decimal', 'numeric'].includes(this.inputMode()) ? plainNumber(text) : text),
    );
  }
}
