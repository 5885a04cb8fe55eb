/** Splits a title around the typed word, which becomes the second part. */
export function wordHighlighted(title: string, word: string) {
  const start = word ? title.indexOf(word) : -1;
  return start < 0 ? [title] : [title.slice(0, start), word, title.slice(start + word.length)];
}

const after = (text: string | null | undefined, mark: string) =>
  text ? text.slice(text.indexOf(mark) + 1) : '';

/** An address without its province and city. */
export const addressFunc = (address: string | null | undefined) => after(address, '市');

/** The narrower part of a category such as "交通设施:火车站". */
export const tagFunc = (category: string | null | undefined) => after(category, ':');
