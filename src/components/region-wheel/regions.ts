import columns from './regions.json';

export interface RegionOption {
  level: string;
  /** Six digits in the platform's own numbering. They do not say which region is above: only `parentVal` does. */
  value: string;
  text: string;
  parentVal?: string;
}

/** Provinces, cities and districts, each in the order in which they are offered. */
export const cityData = columns.map((groups, place) => ({
  options: groups.flatMap(([parentVal, rows = '']) =>
    rows.split(' ').map((row): RegionOption => ({
      level: ['省', '市', '区县'][place] ?? '',
      value: row.slice(0, 6),
      text: row.slice(6),
      ...(parentVal && { parentVal }),
    })),
  ),
}));

/** The province, city and district of a value such as "100000-100100-100101"; nothing for a code that is unknown. */
export function regionsOf(value: string) {
  const codes = value.split('-');
  return cityData.map(({ options }, place) => options.find((region) => region.value === codes[place]));
}

/** The columns of a wheel for a value: each offers the regions below the one before, the first selected by default. */
export function turnRegions(value: string) {
  const wanted = value.split('-');
  const chosen: string[] = [];
  const offered = cityData.map(({ options }, place) => {
    const below = place ? options.filter(({ parentVal }) => parentVal === chosen[place - 1]) : options;
    chosen.push((below.find((region) => region.value === wanted[place]) ?? below[0])?.value ?? '');
    return below.map((region) => ({ value: region.value, label: region.text }));
  });
  return { columns: offered, chosen };
}
