/*
 * Pins the comparison of versions: parts count as numbers, missing ones as 0, and an unreadable
 * offer is not newer.
 */
import { isNewer } from './version';

it.each([
  ['1.2.4', '1.2.3', true],
  ['1.2.3', '1.2.3', false],
  ['1.3.0', '1.2.10', true],
  ['1.2.10', '1.3.0', false],
  ['1.10.0', '1.9.0', true],
  ['2', '1.9.9', true],
  ['1.2', '1.2.0', false],
  ['1.2.3-beta', '1.2.2', false],
  ['', '1.0.0', false],
])('whether %j is newer than %j: %j', (offered, installed, newer) => {
  expect(isNewer(offered, installed)).toBe(newer);
});
