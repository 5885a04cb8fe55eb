/** The floors of a range such as "1-3". A range that reaches beyond the 99th floor is sent as floor 0. */
export function returnFloorValue(range: string) {
  const [low = NaN, high = NaN] = range.split('-').map((floor) => parseInt(floor, 10));
  if (high > 99) return [0];
  return Array.from({ length: Math.max(0, high - low + 1) || 0 }, (_, index) => low + index);
}
