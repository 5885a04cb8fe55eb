/*
 * Checks which fields are taken from the server when a record changed there while its form was
 * open.
 */
import { changedMeanwhile } from './changed-meanwhile';

describe('changedMeanwhile', () => {
  const shown = { dept: 'sales', position: 'clerk', status: 'probation' };
  const present = { dept: 'finance', position: 'clerk', status: 'staff' };

  // In the second row the edited position also holds back `dept`: it stays 'sales' although the
  // server has 'finance', and only `status` is taken.
  it.each([
    { edit: {}, taken: present },
    { edit: { position: 'head' }, taken: { status: 'staff' } },
    { edit: { status: 'leave' }, taken: { dept: 'finance', position: 'clerk' } },
  ])('takes groups that were not edited from the server: $edit', ({ edit, taken }) => {
    const entered = { ...shown, ...edit };
    const groups = [['dept', 'position'], ['status']] as const;
    expect(changedMeanwhile(groups, { entered, shown, present })).toEqual(taken);
  });
});
