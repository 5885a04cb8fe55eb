/*
 * Pins down the region data and the two functions that read it. The first tests check counts,
 * order and unique codes; the later ones turn stored values into names and into wheel columns. The
 * expected tables spell out codes, so renumbering or reordering the data fails here.
 */
import { cityData, regionsOf, turnRegions } from './regions';

const [provinces = [], cities = [], districts = []] = cityData.map(({ options }) => options);
const named = (text: string) => provinces.find((province) => province.text === text)?.value;
const below = (parent: string | undefined) => cities.filter(({ parentVal }) => parentVal === parent);
/**
 * The third and fourth digits of each city's code, in the order offered: "192200" gives "22".
 */
const pairs = (province: string) =>
  below(named(province))
    .map(({ value }) => value.slice(2, 4))
    .join(' ');

describe('the regions', () => {
  it('are 34 provinces with 391 cities, each with districts of its own', () => {
    const counts = provinces.map(({ value, text }) => `${value} ${text} ${below(value).length}`);
    expect(counts.join(', ')).toBe(
      '010000 北京 1, 020000 天津 1, 030000 河北省 11, 040000 山西省 11, 050000 内蒙古自治区 12, ' +
        '060000 辽宁省 14, 070000 吉林省 9, 080000 黑龙江省 13, 090000 上海 1, 100000 江苏省 13, ' +
        '110000 浙江省 11, 120000 安徽省 16, 130000 福建省 9, 140000 江西省 11, 150000 山东省 17, ' +
        '160000 河南省 18, 170000 湖北省 17, 180000 湖南省 14, 190000 广东省 22, 200000 广西壮族自治区 14, ' +
        '210000 海南省 19, 220000 重庆 1, 230000 四川省 21, 240000 贵州省 9, 250000 云南省 16, ' +
        '260000 西藏自治区 7, 270000 陕西省 10, 280000 甘肃省 14, 290000 青海省 8, 300000 宁夏回族自治区 5, ' +
        '310000 新疆维吾尔自治区 22, 340000 台湾省 22, 330000 香港特别行政区 1, 350000 澳门特别行政区 1',
    );
    expect(cities).toHaveLength(391);
    const parents = new Set(districts.map(({ parentVal }) => parentVal));
    // No city may lack districts. Together with the count of 391 below, this also shows that no
    // district names a parent that is not a city.
    expect(cities.filter(({ value }) => !parents.has(value))).toEqual([]);
    expect(parents.size).toBe(391);
    const codes = [...provinces, ...cities, ...districts].map(({ value }) => value);
    // Codes are unique across all three levels, not just within one.
    expect(new Set(codes).size).toBe(codes.length);
  });

  it.each([
    ['广东省', '01 02 03 04 05 06 07 08 09 10 11 12 13 14 15 16 20 21 22 17 18 19'],
    ['贵州省', '01 02 03 04 07 05 06 08 09'],
    ['西藏自治区', '01 04 02 07 03 05 06'],
    ['甘肃省', '01 14 02 03 04 05 06 07 08 09 10 11 12 13'],
    ['安徽省', '01 02 03 04 05 06 07 08 09 10 11 12 14 15 16 17'],
    ['新疆维吾尔自治区', '01 02 03 04 05 06 07 08 09 10 11 12 13 14 16 17 18 19 20 21 22 23'],
  ])('are numbered in the platform’s own way in %s', (province, expected) => {
    // The order is part of the check: Guangdong offers 20, 21 and 22 before 17, so sorting the
    // codes would break it.
    expect(pairs(province)).toBe(expected);
  });

  it.each([
    ['010000-010100-010101', '北京 北京市 东城区'],
    ['090000-090900-090903', '上海 上海市 徐汇区'],
    ['090000-090900-090920', '上海 上海市 普陀区'],
    ['090000-090900-091001', '上海 上海市 崇明县'],
    ['100000-100100-100101', '江苏省 南京市 玄武区'],
    ['120000-121400-121403', '安徽省 六安市 寿县'],
    ['190000-192200-192201', '广东省 东沙群岛 东沙群岛'],
    ['210000-211900-211901', '海南省 琼中黎族苗族自治县 琼中黎族苗族自治县'],
    ['330000-335200-335201', '香港特别行政区 香港 中西区'],
    ['340000-342200-342201', '台湾省 连江县 南竿乡'],
  ])('of %s are %s', (value, names) => {
    expect(regionsOf(value).map((region) => region?.text)).toEqual(names.split(' '));
    // The value comes back unchanged only if each region really lies below the one before;
    // otherwise the first one offered would take its place. District 091001 shows that the digits
    // do not tell: its city is 090900.
    expect(turnRegions(value).chosen.join('-')).toBe(value);
  });

  it('below a newly chosen province start with its first city', () => {
    // City 100100 is not below province 110000, so 110100 replaces it, and the district then falls
    // back to 110101.
    expect(turnRegions('110000-100100-100101').chosen).toEqual(['110000', '110100', '110101']);
    expect(turnRegions('').chosen).toEqual(['010000', '010100', '010101']);
  });
});
