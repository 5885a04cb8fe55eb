import { Component, computed, inject, input, signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { switchMap } from 'rxjs';
import { Codes, codeToLabel, listOf } from '@/kit/code-label';
import { callFor, missingTip } from '@/kit/tips';
import { Dialogs } from '@/providers/dialogs';
import { ToastMessageService } from '@/providers/toast-message-service';
import { CheckTips } from '../check-tips/check-tips';
import { CustomRadio } from '../custom-radio/custom-radio';
import { DateField } from '../date-field/date-field';
import { Icon } from '../icon/icon';
import { Keypad } from '../keypad/keypad';

/** One line of a form: its caption, and how its value is entered. */
export interface FieldRow<Form = never> {
  key: keyof Form & string;
  label: string;
  /** Plain text when left out. Numbers of all kinds are typed as text on a numeric keypad. */
  as?: 'digits' | 'decimal' | 'phone' | 'password' | 'area' | 'radio' | 'month' | 'day' | 'minute' | 'shown';
  /** The options, offered in a sheet or with `radio` in the line itself. */
  codes?: Codes;
  /** The message when there are no options, if not that they have yet to load. */
  none?: () => string;
  /** Whether several can be chosen; the value is then their codes, joined by commas. */
  many?: boolean;
  /** Opens a picker when the line is tapped; the page sets the value. */
  pick?: () => unknown;
  /** Called when the person leaves the text field. */
  left?: () => unknown;
  /** What the line shows for the value, where that is not the value itself. */
  text?: (value: unknown) => string;
  /** A remark below the caption, in red. */
  note?: string;
  /** What a link behind the caption leads to. */
  link?: { text: string; open: () => unknown };
  placeholder?: string;
  unit?: string;
  maxLength?: number;
  /** What the phone may offer to fill in; nothing when left out. */
  autocomplete?: 'username' | 'current-password' | 'new-password' | 'one-time-code' | 'tel';
  /** Whether the line has the mark of a required one although the form accepts it empty. */
  marked?: boolean;
  /** The tip when a required value is missing, if not "请输入" or "请选择" with the caption. */
  tip?: string;
  /** Whether a password can never be shown. */
  alwaysHidden?: boolean;
  /** The bounds of a date; they may follow other fields. */
  min?: () => string | undefined;
  max?: () => string | undefined;
  /** Whether something is always chosen, so that there is nothing to ask for or to clear. */
  alwaysChosen?: boolean;
  /** Whether the value can be replaced but not cleared. */
  replaceOnly?: boolean;
}

let fields = 0;
const keypads: Partial<Record<NonNullable<FieldRow['as']>, string>> = {
  digits: 'numeric',
  decimal: 'decimal',
  phone: 'tel',
};

/**
 * A line of a form, with a mark when its value is invalid and a button that clears it. The content between the tags
 * follows the value.
 */
@Component({
  selector: 'app-field',
  imports: [CheckTips, CustomRadio, DateField, Icon, Keypad, ReactiveFormsModule],
  templateUrl: './field.html',
  styleUrl: './field.scss',
  host: { '[class.tall]': "kind() === 'area'" },
})
export class Field {
  readonly control = input.required<FormControl>();
  readonly row = input.required<FieldRow>();
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(ToastMessageService);
  /** Any change in the form: bounds and texts may follow other fields. */
  private readonly changes = toSignal(
    toObservable(this.control).pipe(switchMap((control) => control.root.events)),
  );

  protected readonly id = `field-${++fields}`;
  protected readonly revealed = signal(false);
  protected readonly kind = computed(() => {
    const { as, codes, pick } = this.row();
    if (as === 'month' || as === 'day' || as === 'minute') return 'date';
    if (as === 'radio' || as === 'area' || as === 'shown') return as;
    return codes || pick ? 'choice' : 'text';
  });
  protected readonly codes = computed(() => listOf(this.row().codes));
  protected readonly dateKind = computed(() => {
    const { as } = this.row();
    return as === 'month' || as === 'minute' ? as : 'day';
  });
  protected readonly keypad = computed(() => keypads[this.row().as ?? 'shown'] ?? 'text');
  protected readonly placeholder = computed(() => this.row().placeholder ?? callFor(this.row()));
  protected readonly tips = computed(() => missingTip(this.row()));
  protected readonly state = computed(() => {
    this.changes();
    const { text, many, min, max } = this.row();
    const control = this.control();
    const value: unknown = control.value;
    // A stored code that the vocabulary lacks is shown as it is, and kept.
    const labels = codeToLabel(value, this.codes(), (code) => code);
    return {
      text: text ? text(value) : many ? labels.replaceAll(',', ', ') : labels,
      isFilled: value !== null && value !== undefined && value !== '' && value !== 0,
      isRequired: control.hasValidator(Validators.required),
      disabled: control.disabled,
      min: min?.(),
      max: max?.(),
    };
  });

  protected async choose() {
    const { pick, many, label, none } = this.row();
    if (pick) return void pick();
    const codes = this.codes() ?? [];
    if (!codes.length) return this.toasts.showInfoString(none?.() ?? '选项尚未加载，请稍后再试');
    if (many) {
      const stored = String(this.control().value ?? '')
        .split(',')
        .filter(Boolean);
      // Stored codes that the vocabulary lacks are offered, too, so that they can be kept.
      const strange = stored.filter((code) => !codes.some((known) => String(known.code) === code));
      const offered = [...codes, ...strange.map((code) => ({ code, label: code }))];
      const ticked = await this.dialogs.tick(offered, stored, label);
      return ticked && this.set(ticked.join(','));
    }
    const chosen = await this.dialogs.choose(codes, label);
    if (chosen) this.set(chosen.code);
  }

  protected clear() {
    this.set('');
  }

  private set(value: unknown) {
    this.control().markAsDirty();
    this.control().setValue(value);
  }
}
