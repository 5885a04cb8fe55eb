/*
 * A table of cases pins down what findingOf concludes from a typed number, the user found for it,
 * the stored staff account and the initial password: which fields change, whether a user is linked
 * and which tip is given.
 */
import { findingOf } from './account-check';

/**
 * The phone differs from the account on purpose of the last case: there the stored '0571-1' must
 * return, whereas a new number is copied into phone.
 */
const before = { userId: 'user-1', account: '13800000001', phone: '0571-1', psw: '******' };
const colleague = { id: 'user-7', activeUserType: 'repeat' };
const stranger = { id: 'user-8', activeUserType: null };

// The findings are computed while the table is built, so an exception in findingOf stops the whole
// group, not one case.
describe('findingOf', () => {
  it.each([
    {
      case: 'links a user who works elsewhere and asks for no password',
      finding: findingOf('13800000008', stranger),
      expected: { changes: { userId: 'user-8', phone: '13800000008', psw: '' }, links: true },
    },
    {
      case: "unlinks the user found before when the account is a colleague's",
      finding: findingOf('13800000007', colleague),
      expected: { changes: { userId: '' }, tip: '00429' },
    },
    {
      case: 'creates a new user with the initial password',
      finding: findingOf('13800000009', { id: '' }, {}, '246810'),
      expected: {
        changes: { userId: '', phone: '13800000009', psw: '246810' },
        links: false,
        tip: '00428',
      },
    },
    {
      case: 'leaves a typed password alone where there is no initial one',
      finding: findingOf('13800000009', undefined),
      expected: { changes: { userId: '', phone: '13800000009' }, links: false, tip: '00428' },
    },
    {
      case: 'keeps the user when a staff account gets a new number',
      finding: findingOf('13800000009', { id: null }, before),
      expected: { changes: { userId: 'user-1', phone: '13800000009' }, links: false, tip: '00428' },
    },
    {
      case: 'restores the stored fields when the stored number is typed again',
      finding: findingOf('13800000001', { id: 'user-1', activeUserType: 'repeat' }, before),
      expected: { changes: { userId: 'user-1', phone: '0571-1', psw: '******' }, links: false, tip: '00429' },
    },
  ])('$case', ({ finding, expected }) => {
    // toEqual treats a key that is undefined like a missing one, so the expected objects can leave
    // out tip or psw.
    expect(finding).toEqual(expected);
  });
});
