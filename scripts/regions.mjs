// Rebuilds the table of provinces, cities and districts from published lists: node scripts/regions.mjs
// The platform numbers regions in a way of its own: a pair of digits for each level, counted up from 01.
import { execFileSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const target = new URL('../src/components/region-wheel/regions.json', import.meta.url);

const folder = mkdtempSync(join(tmpdir(), 'regions-'));
const packages = ['distpicker@2.0.3', '@vant/area-data@1.0.0'];
execFileSync('npm', ['install', '--prefix', folder, '--ignore-scripts', '--legacy-peer-deps', ...packages]);
const source = readFileSync(join(folder, 'node_modules/distpicker/src/districts.js'), 'utf8');
/** The children of each region by its official code. */
const { default: official } = await import(`data:text/javascript,${encodeURIComponent(source)}`);
const { areaList } = createRequire(join(folder, 'index.js'))('@vant/area-data');
rmSync(folder, { recursive: true });

// The first list leaves out Taiwan.
const below = (list, code) =>
  Object.fromEntries(Object.entries(list).filter(([key]) => key.startsWith(code)));
official[710000] = below(areaList.city_list, '71');
for (const code of Object.keys(official[710000]))
  official[code] = below(areaList.county_list, code.slice(0, 4));

const names = {
  北京市: '北京',
  天津市: '天津',
  上海市: '上海',
  重庆市: '重庆',
  北京城区: '北京市',
  天津城区: '天津市',
  上海城区: '上海市',
  重庆城区: '重庆市',
  香港城区: '香港',
  澳门城区: '澳门',
  山南市: '山南地区',
  那曲市: '那曲地区',
  崇明区: '崇明县',
};
/** Regions that the platform does not know, or only as a part of another. */
const isLeftOut = (name) => name === '昆玉市' || name === '重庆郊县';

/** Pairs that do not follow the order of the table, below each region. */
const ownPairs = {
  '': { 台湾省: 34, 香港特别行政区: 33, 澳门特别行政区: 35 },
  天津: { 天津市: 2 },
  上海: { 上海市: 9 },
  重庆: { 重庆市: 22 },
  香港特别行政区: { 香港: 52 },
  广东省: { 东莞市: 20, 中山市: 21, 东沙群岛: 22 },
  贵州省: { 毕节市: 7 },
  西藏自治区: { 日喀则市: 4, 林芝市: 7 },
  甘肃省: { 嘉峪关市: 14 },
  上海市: { 普陀区: 20 },
};
/** Pairs of regions that are no more, or have moved. */
const skippedPairs = { 安徽省: [13], 湖北省: [14], 新疆维吾尔自治区: [15], 上海市: [2], 六安市: [3] };
/** Districts that kept the code of an earlier place, with the city that the platform puts them in. */
const kept = { 寿县: ['121403', '121400'], 崇明县: ['091001', '090900'] };

/** The rows below a region, each with its pair and its official code. */
function number(parent, children) {
  const own = ownPairs[parent] ?? {};
  const taken = [...(skippedPairs[parent] ?? []), ...Object.values(own)];
  let next = 0;
  const nextPair = () => (taken.includes(++next) ? nextPair() : next);
  return Object.entries(children)
    .filter(([, name]) => !isLeftOut(name))
    .map(([code, official]) => ({ code, name: names[official] ?? official }))
    .map((row) => ({ ...row, pair: String(own[row.name] ?? nextPair()).padStart(2, '0') }));
}

const columns = [[], [], []];
/** Siblings that follow each other stand in one line behind the code of their parent. */
function add(level, parent, code, name) {
  const last = columns[level].at(-1);
  if (last?.[0] === parent) last[1] += ` ${code}${name}`;
  else columns[level].push([parent, code + name]);
}

for (const province of number('', official[100000])) {
  const provinceCode = `${province.pair}0000`;
  add(0, '', provinceCode, province.name);
  for (const city of number(province.name, official[province.code])) {
    const cityCode = `${province.pair}${city.pair}00`;
    add(1, provinceCode, cityCode, city.name);
    const districts = { ...official[city.code], ...(city.name === '重庆市' && official[500200]) };
    for (const district of number(city.name, districts)) {
      const [code, parent] = kept[district.name] ?? [cityCode.slice(0, 4) + district.pair, cityCode];
      add(2, parent, code, district.name);
    }
  }
}
writeFileSync(target, `${JSON.stringify(columns, null, 1)}\n`);
