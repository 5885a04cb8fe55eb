import type { Time } from './dates';

// The fields of a server's record by kind: any of them may be missing or null.

export type Texts<Field extends string> = Partial<Record<Field, string | null>>;
export type Times<Field extends string> = Partial<Record<Field, Time | null>>;
/** Quantities, money and codes, which come as numbers or as texts. */
export type Numbers<Field extends string> = Partial<Record<Field, number | string | null>>;
