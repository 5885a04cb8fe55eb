/**
 * What the server has changed in a record since a form was filled with it, such as a post that was approved. The fields
 * of a group belong together: when one of them was edited in the form, all of them stay as entered.
 */
export const changedMeanwhile = <Field extends string, Stored extends Partial<Record<Field, unknown>>>(
  groups: readonly (readonly Field[])[],
  { entered, shown, present }: { entered: Record<Field, unknown>; shown: Stored; present: Stored },
) =>
  Object.fromEntries(
    groups
      .filter((fields) => fields.every((field) => entered[field] === shown[field]))
      .flat()
      .map((field) => [field, present[field]]),
  ) as Partial<Pick<Stored, Field>>;
