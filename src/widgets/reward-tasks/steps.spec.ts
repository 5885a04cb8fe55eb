/*
 * Pins down the choice of a tab by a step's name and the format of the countdown.
 */
import { countDown, tabOf } from './steps';

describe('reward steps', () => {
  // The optional third value is `here`: a step that names it gives undefined, even if it names
  // another tab too.
  it.each([
    ['浏览“临时停车”页广告', 1],
    ['浏览“缴费”页广告', 0],
    ['浏览“缴费”和“物业服务”页广告', 3],
    ['在“我的”中打开广告', 4],
    ['在“个人中心”中打开广告', 4],
    ['浏览首页广告', undefined],
    ['浏览“缴费”和“物业服务”页广告', undefined, '缴费'],
    ['浏览“临时停车”页广告', 1, '缴费'],
  ])('%s leads to tab %s', (name, tab, here?: string) => expect(tabOf(name, here)).toBe(tab));

  // 360000 / 3600 = 100, so the hours grow a third digit.
  it.each([
    [3725, '01:02:05'],
    [59, '00:00:59'],
    [360_000, '100:00:00'],
  ])('%s seconds read %s', (seconds, text) => expect(countDown(seconds)).toBe(text));
});
