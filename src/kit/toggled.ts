/** The list with the record added, or without it when it was there. */
export const toggled = <Item extends { id: string }>(records: readonly Item[], record: Item) =>
  records.some(({ id }) => id === record.id)
    ? records.filter(({ id }) => id !== record.id)
    : [...records, record];
