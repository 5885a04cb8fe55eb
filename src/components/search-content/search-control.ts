import { FilterMap } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';

interface Section {
  /** The caption. */
  text: string;
  /** False puts the section behind "点击更多". */
  show?: boolean;
  /** Whether the section starts folded. */
  fold?: boolean;
}

/** A chip; its code goes into the form with the type that it has here. */
interface Chip {
  code: unknown;
  label?: string;
  name?: string;
}

/** One section of the panel: its caption, its kind of input, and the field of `Fields` that it sets. */
export type SearchControl<Fields = Record<string, unknown>> = Section &
  (
    | { type: 'text' | 'tel'; key: keyof Fields & string; readonly?: boolean; keypad?: 'decimal' | 'numeric' }
    | { type: 'radio'; key: keyof Fields & string }
    | { type: 'selectonly'; key: keyof Fields & string; options: readonly Chip[] }
    /** Chips made of any records: `code` and `value` name the fields that hold code and caption. */
    | {
        type: 'customSelectonly';
        key: keyof Fields & string;
        options: readonly object[];
        code: string;
        value: string;
      }
    | { type: 'startTime'; key: 'startTime' }
    | { type: 'endTime'; key: 'endTime' }
    | { type: 'monthpicker'; key: 'startYearMonth' | 'endYearMonth' }
    /** Days or months from `timeFrom` to `timeTo`. */
    | { type: 'rangepicker' | 'mouthrangepicker' }
  );

/**
 * Opens the panel in which a list is filtered. Returns every field that the controls name, null where it was left
 * empty; or nothing when a tap beside the panel closed it.
 */
export async function openSearch<Fields extends object>(
  stack: PageStack,
  controlArray: readonly SearchControl<Fields>[],
  searchValue: FilterMap<Fields> = {},
  use?: { cancelText: string; submitText: string; isRow: boolean },
) {
  const result = await stack.openModal(
    'SearchContentPage',
    { controlArray, searchValue, ...use },
    { transition: 'modal-from-right' },
  );
  // The form is built from these controls and values, so it holds no other fields.
  return result?.searchForm.value as FilterMap<Fields> | undefined;
}

/** Opens the same panel to edit a row of a form. Returns nothing when the person cancels. */
export const editRow = <Fields extends object>(
  stack: PageStack,
  controls: readonly SearchControl<Fields>[],
  row: FilterMap<Fields>,
) => openSearch(stack, controls, row, { cancelText: '取消', submitText: '确定', isRow: true });
