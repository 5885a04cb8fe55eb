/** One entry of a vocabulary. The code keeps its type from the list to the request: 5 and "5" differ. */
export interface CodeLabel<Code = string | number | boolean> {
  code: Code;
  label: string;
  constant?: string;
}

/** A vocabulary, or where it arrives later what gives it. */
export type Codes = readonly CodeLabel[] | (() => readonly CodeLabel[]);

export const listOf = (codes: Codes | undefined) => (typeof codes === 'function' ? codes() : codes);

/**
 * The label of a code, or the labels of several codes joined by commas. Codes are compared as texts, and those
 * that the list lacks are dropped, unless `unknown` says what to show. Without a list the codes are shown themselves.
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

/** The same for a value that may be the label already: some forms store the one, some the other. */
export const knownLabel = (value: unknown, list: readonly CodeLabel[]) =>
  codeToLabel(value, list) || (list.find(({ label }) => label === value)?.label ?? '');

/** The vocabulary for a value that is stored as the label itself. */
export const labelsAsCodes = (list: readonly CodeLabel[]): CodeLabel[] =>
  list.map(({ label }) => ({ code: label, label }));
