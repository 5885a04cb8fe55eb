/** People who are about to join a company; ♀ marks women. */
export const newcomers = [
  '顾清妍♀',
  '傅承泽',
  '阿依古丽·买买提♀',
  '孟凡宇',
  '秦诗涵♀',
  '白景行',
  '柳如烟♀',
  '方子墨',
  '贺兰馨♀',
  '汤嘉禾',
  '温以宁♀',
  '简明哲',
  '乔安琪♀',
].map((entry, place) => ({
  name: entry.replace('♀', ''),
  isWoman: entry.endsWith('♀'),
  phone: `1385710${2300 + place * 17}`,
  enterpriseId: place % 6 === 5 ? 'company-2' : 'company-1',
}));
export type Newcomer = (typeof newcomers)[number];
