/** One entry of a vocabulary. The code keeps its type from the list to the request: 5 and "5" differ. */
export interface CodeLabel<Code = string | number | boolean> {
  code: Code;
  label: string;
  constant?: string;
}

/** A vocabulary, or a function that returns it, for one that loads later. */
export type Codes = readonly CodeLabel[] | (() => readonly CodeLabel[]);

export const listOf = (codes: Codes | undefined) => (typeof codes === 'function' ? codes() : codes);

/**
 * The label of a code, or the labels of several codes joined by commas. Codes are compared as texts. Codes that the
 * list lacks are left out, unless `unknown` returns a text for them. Without a list the result is the codes.
 */
export function codeToLabel(
  value: unknown,
  list?: readonly CodeLabel[] | null,
  unknown: (code: string) => string | [] = () => [],
) {
  const codes = String(value ?? '');
  if (!list || !codes) return codes;
  return codes
    .split(',')
    .flatMap((code) => list.find((entry) => String(entry.code) === code)?.label ?? unknown(code))
    .join(',');
}

/** The same for a value that may be a code or a label, since some forms store the one, some the other. */
export const knownLabel = (value: unknown, list: readonly CodeLabel[]) =>
  codeToLabel(value, list) || (list.find(({ label }) => label === value)?.label ?? '');

/** The vocabulary for values that are stored as labels. */
export const labelsAsCodes = (list: readonly CodeLabel[]): CodeLabel[] =>
  list.map(({ label }) => ({ code: label, label }));
