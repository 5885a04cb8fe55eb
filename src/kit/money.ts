export type Amount = number | string | null | undefined;

/** Moves the point of a number, digit by digit: 1.005 by 2 places is 100.5, where times 100 is 100.49999999999999. */
function shift(value: number, places: number) {
  const [digits, exponent = 0] = String(value).split('e');
  return Number(`${digits}e${Number(exponent) + places}`);
}

function placesOf(value: number) {
  const [digits = '', exponent = 0] = String(value).split('e');
  return (digits.split('.')[1]?.length ?? 0) - Number(exponent);
}

/** Rounds half up by the digits that a person reads: 1.005 gives 1.01. */
export const roundDecimal = (value: number, places = 2) => shift(Math.round(shift(value, places)), -places);

/** Rounds to cents by the binary value behind the digits: 2.675, which is stored a little lower, gives 2.67. */
export const roundBinary = (value: number) => Number(value.toFixed(2));

/** Adds as on paper: 0.1 and 0.2 give 0.3. */
export function plus(...terms: number[]) {
  const places = Math.max(0, ...terms.map(placesOf));
  return shift(
    terms.reduce((sum, term) => sum + shift(term, places), 0),
    -places,
  );
}

export const minus = (value: number, taken: number) => plus(value, -taken);

/** Multiplies as on paper: 3 times 1.335 gives 4.005. */
export function times(...factors: number[]) {
  const places = factors.map(placesOf);
  const product = factors.reduce((result, factor, index) => result * shift(factor, places[index] ?? 0), 1);
  return shift(product, -plus(...places));
}

/** Reads a number that a server or a person wrote. A missing value and a text that is no number count as 0. */
export const amountIn = (amount: Amount) => Number(amount) || 0;

/** Reads a number that may be missing, which gives NaN: what has no price must not be sold for 0. */
export const numberIn = (amount: Amount) => parseFloat(String(amount));

/** What a quantity costs at a price, exactly. */
export const costOf = (quantity: Amount, price: Amount) => times(amountIn(quantity), amountIn(price));

/** What is left of an amount, exactly. */
export const restOf = (amount: Amount, taken: Amount) => minus(amountIn(amount), amountIn(taken));

/** Adds up an amount of each row, exactly. */
export const sumOf = <Row>(rows: readonly Row[], amount: (row: Row) => Amount) =>
  plus(...rows.map((row) => amountIn(amount(row))));

/** Groups the whole part in threes and leaves the decimals as they are: "1,234.5". */
export function toThousands(amount: Amount) {
  const [whole = '', ...decimals] = String(amount ?? '').split('.');
  return [whole.replace(/\B(?=(\d{3})+$)/g, ','), ...decimals].join('.');
}

/** An amount as a bill shows it, "1,234.50"; nothing while there is none. */
export const moneyText = (amount: Amount) =>
  toThousands(amount == null || amount === '' ? '' : roundDecimal(Number(amount)).toFixed(2));

/** Whether an amount can be charged: it must be a number above 0. */
export const isPayable = (amount: Amount) => Number(amount) > 0 && Number.isFinite(Number(amount));

/** Completes a typed number: ".5" becomes "0.5", "5." and " 5" become "5". Any other text is only trimmed. */
export const plainNumber = (text: string) =>
  text
    .trim()
    .replace(/^\.(?=\d)/, '0.')
    .replace(/^(\d+)\.$/, '$1');

/** Reads an amount that a person typed. What cannot be paid, such as a fraction of a cent, counts as 0. */
export function typedAmount(text: string) {
  const number = plainNumber(text);
  return /^\d+(\.\d{1,2})?$/.test(number) ? Number(number) : 0;
}
