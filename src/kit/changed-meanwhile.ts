const isSame = (one: unknown, other: unknown) => String(one ?? '') === String(other ?? '');

/**
 * The fields of a record that are to be saved as the server has them at `present`, since nobody edited them in the form
 * that `shown` was filled into. The fields of a group belong together: one that was edited keeps all of them.
 */
export const changedMeanwhile = <Field extends string, Entered extends Record<Field, unknown>>(
  groups: readonly (readonly Field[])[],
  {
    entered,
    shown,
    present = {},
  }: {
    entered: Entered;
    shown: Partial<Record<Field, unknown>>;
    present?: Partial<Record<Field, Entered[Field] | null>>;
  },
) =>
  Object.fromEntries(
    groups
      .filter((fields) => fields.every((field) => isSame(entered[field], shown[field])))
      .flat()
      .map((field) => [field, present[field] ?? entered[field]]),
  ) as Partial<Pick<Entered, Field>>;
