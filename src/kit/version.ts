const parts = (version: string) =>
  /^\d+(\.\d+)*$/.test(version.trim()) ? version.trim().split('.').map(Number) : undefined;

/** Whether a dotted version is newer than another, compared part by part; false when either is no such version. */
export function isNewer(offered: string, installed: string) {
  const ours = parts(installed);
  const theirs = parts(offered);
  if (!ours || !theirs) return false;
  for (let place = 0; place < Math.max(ours.length, theirs.length); place++) {
    const difference = (theirs[place] ?? 0) - (ours[place] ?? 0);
    if (difference) return difference > 0;
  }
  return false;
}
