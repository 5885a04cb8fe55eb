import { AccountCheckReply, StaffAccount } from '../sectoral-structure.service';

type Identity = Pick<StaffAccount, 'userId' | 'account' | 'phone' | 'psw'>;

/** What the form does after the server has looked up a typed account. */
interface Finding {
  changes: Partial<Identity>;
  /** Whether an existing user is linked, who already has a password and a phone. */
  links?: boolean;
  tip?: '00428' | '00429';
}

/** Turns the server's reply into changes of the form. `before` is the stored staff account when one is edited. */
export function findingOf(
  account: string,
  reply: AccountCheckReply | undefined,
  before: Partial<Identity> = {},
  initialPassword = '',
): Finding {
  const { id, activeUserType } = reply ?? {};
  const isColleague = !!id && activeUserType === 'repeat';
  if (id && !isColleague) return { changes: { userId: id, phone: account, psw: '' }, links: true };

  const tip = isColleague ? '00429' : '00428';
  const { userId = '', phone, psw } = before;
  if (account === before.account) return { changes: { userId, phone, psw }, links: false, tip };
  if (isColleague) return { changes: { userId }, tip };
  // Without an initial password, the one that was typed stays.
  const password = initialPassword && { psw: initialPassword };
  return { changes: { userId, phone: account, ...password }, links: false, tip };
}
