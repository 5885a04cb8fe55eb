/*
 * Builds a search form at run time from a list of control descriptions and shows it in collapsible
 * sections. The form gets its fields and starting values once, on initialisation; from then on a
 * signal of its values drives the chosen chips and the date limit. Closing with a search returns
 * the form together with the state of the sections, which a later panel can take as `status` to
 * look the same.
 */
import { Component, OnInit, computed, inject, input, linkedSignal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormRecord, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { DateKind } from '@/kit/date-wheel';
import { addMonths, today } from '@/kit/dates';
import { ModalRef } from '@/navigation/modal-ref';
import { CustomRadio } from '@/widgets/custom-radio/custom-radio';
import { DateField } from '@/widgets/date-field/date-field';
import { Icon } from '@/widgets/icon/icon';
import { Keypad } from '@/widgets/keypad/keypad';
import { NoSubject } from '@/widgets/load-failed/no-subject';
import { SearchControl } from './search-control';

interface SearchStatus {
  /**
   * Whether the controls with `show: false` are listed too.
   */
  showMore: boolean;
  /** Whether each section is open, in the order of the screen. */
  openArr: readonly boolean[];
}

interface SearchResult {
  searchForm: FormRecord<FormControl<unknown>>;
  status: SearchStatus;
}

interface DateEntry {
  key: string;
  kind: DateKind;
  placeholder: string;
}
/**
 * Both fields of a period have fixed keys, the same ones that `ngOnInit` adds for a control
 * without a key.
 */
const period = (kind: DateKind): DateEntry[] => [
  { key: 'timeFrom', kind, placeholder: '请选择开始时间' },
  { key: 'timeTo', kind, placeholder: '请选择结束时间' },
];
/**
 * Looked up by the control's type, or by its key when the type is "monthpicker".
 */
const dateEntries: Partial<Record<string, DateEntry[]>> = {
  rangepicker: period('day'),
  mouthrangepicker: period('month'),
  startTime: [{ key: 'startTime', kind: 'day', placeholder: '请选择开始时间' }],
  endTime: [{ key: 'endTime', kind: 'day', placeholder: '请选择结束时间' }],
  startYearMonth: [{ key: 'startYearMonth', kind: 'month', placeholder: '开始年月' }],
  endYearMonth: [{ key: 'endYearMonth', kind: 'month', placeholder: '结束年月' }],
};

/** The panel that `openSearch` opens: a form made from a list of controls. */
@Component({
  selector: 'page-search-content',
  imports: [CustomRadio, DateField, Icon, Keypad, IonContent, IonFooter, NoSubject, ReactiveFormsModule],
  templateUrl: './search-content.html',
  styleUrl: './search-content.scss',
})
export class SearchContentPage implements OnInit {
  readonly controlArray = input<readonly SearchControl[]>([]);
  readonly searchValue = input<object>({});
  /** Which sections of an earlier panel were open. */
  readonly status = input<SearchStatus>();
  readonly cancelText = input<string>();
  readonly submitText = input<string>();
  /** Whether the panel edits a row of a form: the left button then cancels instead of emptying the fields. */
  readonly isRow = input<boolean>();
  /** "none" hides the left button. */
  readonly cancelButton = input<string>();
  readonly modal = inject<ModalRef<SearchResult>>(ModalRef);

  protected readonly searchForm = new FormRecord<FormControl<unknown>>({});
  /**
   * Makes the form's values readable as a signal, so that computed values and the template follow
   * each change.
   */
  private readonly values = toSignal(this.searchForm.valueChanges, { initialValue: this.searchForm.value });

  /**
   * A control without `show` counts as shown; only an explicit false moves it to the additional
   * ones.
   */
  private readonly showArr = computed(() => this.controlArray().filter(({ show }) => show !== false));
  protected readonly moreArr = computed(() => this.controlArray().filter(({ show }) => show === false));
  /**
   * The additional controls come last, so a section keeps its position in `openArr` whether or not
   * they are listed.
   */
  private readonly allControls = computed(() => [...this.showArr(), ...this.moreArr()]);
  protected readonly showMore = linkedSignal(() => this.status()?.showMore ?? false);
  /**
   * Without an earlier status, a section starts open unless its control has `fold` set.
   */
  private readonly openArr = linkedSignal(
    () => this.status()?.openArr ?? this.allControls().map(({ fold }) => !fold),
  );
  protected readonly controls = computed(() => (this.showMore() ? this.allControls() : this.showArr()));

  protected readonly latestEnd = addMonths(today(), 60);
  private readonly earliestDay = addMonths(today(), -60);
  /**
   * An end date cannot precede the chosen start; without a start, the limit is 60 months ago.
   */
  protected readonly earliestEnd = computed(() => String(this.values()['startTime'] || this.earliestDay));

  /**
   * Inputs have no values yet in the constructor, so the fields are added here. They must exist
   * before the patch, which skips keys that have no control.
   */
  ngOnInit() {
    for (const control of this.controlArray())
      for (const key of 'key' in control ? [control.key] : ['timeFrom', 'timeTo'])
        this.searchForm.addControl(key, new FormControl<unknown>(null));
    this.searchForm.patchValue({ ...this.searchValue() });
  }

  protected isOpen(position: number) {
    // A position missing from the list counts as open.
    return this.openArr()[position] !== false;
  }

  protected openTab(position: number) {
    // Changes a copy, because a signal given the same array again would not notify anyone.
    // Toggling position 1 of [true, false] gives [true, true].
    this.openArr.update((open) => Object.assign([...open], { [position]: !this.isOpen(position) }));
  }

  protected datesOf(control: SearchControl) {
    return dateEntries[control.type === 'monthpicker' ? control.key : control.type] ?? [];
  }

  /**
   * The choices of a control as chips of one shape; types other than the two handled here have
   * none.
   */
  protected chipsOf(control: SearchControl) {
    if (control.type === 'selectonly')
      return control.options.map(({ code, label, name }) => ({
        key: control.key,
        code,
        // Some servers send both, one of them empty.
        label: label || name,
      }));
    if (control.type !== 'customSelectonly') return [];
    // Here `control.code` and `control.value` are names of fields: with "id" and "title", the
    // option { id: 7, title: "A" } becomes code 7 with label "A".
    return control.options.map((option) => {
      const fields = new Map<string, unknown>(Object.entries(option));
      return { key: control.key, code: fields.get(control.code), label: fields.get(control.value) };
    });
  }

  /** The types of the codes count, too: "1" is not 1. */
  protected isChosen({ key, code }: { key: string; code: unknown }) {
    return this.values()[key] === code;
  }

  protected toggle(chip: { key: string; code: unknown }) {
    // Tapping the chosen chip clears the field; another chip replaces it, so a key holds one code
    // at most.
    this.searchForm.patchValue({ [chip.key]: this.isChosen(chip) ? null : chip.code });
  }

  protected cancel() {
    if (this.isRow()) this.modal.close();
    else this.searchForm.reset();
  }

  protected search() {
    const status = { showMore: this.showMore(), openArr: this.openArr() };
    // Hands over the form itself, not a copy of its values.
    this.modal.close({ searchForm: this.searchForm, status });
  }
}
