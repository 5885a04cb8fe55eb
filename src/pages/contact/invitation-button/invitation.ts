import { toDate, today } from '@/kit/dates';

export interface Place {
  left: number;
  top: number;
}

/** Accounts can invite others once they are thirty whole days old. */
export const mayInvite = (createTime: string | null) =>
  !!createTime && toDate(today()).getTime() - Number(createTime) >= 30 * 86_400_000;

/** Keeps the button within the screen and clear of its lower end. */
export const onScreen = ({ left, top }: Place, width: number, height: number): Place => ({
  left: Math.max(0, Math.min(left, width - 100)),
  top: Math.max(0, Math.min(top, height - 180)),
});
