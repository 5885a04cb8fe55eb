/** The words by which a step names a tab. Where it holds several, the last one counts. */
const tabs: [caption: string, position: number][] = [
  ['临时停车', 1],
  ['缴费', 0],
  ['物业服务', 3],
  ['我的', 4],
  ['个人中心', 4],
];

/** The tab to go to for a step; undefined if the person is on it already. */
export const tabOf = (stepName: string, here = '') =>
  here && stepName.includes(here)
    ? undefined
    : tabs.filter(([caption]) => stepName.includes(caption)).at(-1)?.[1];

/** Seconds as "01:02:05"; hours go on beyond a day. */
export const countDown = (seconds: number) =>
  [seconds / 3600, (seconds / 60) % 60, seconds % 60]
    .map((part) => String(Math.floor(part)).padStart(2, '0'))
    .join(':');
