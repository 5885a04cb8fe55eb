import { Marks } from '@/widgets/status-mark/status-mark';

/** Whether an order has been handed over, in the words of the two sides. */
export const buyerMarks: Marks = { 0: { text: '未使用', tone: 'accent' }, 1: { text: '已使用' } };
export const sellerMarks: Marks = { 0: { text: '未消费', tone: 'accent' }, 1: { text: '已消费' } };
export const paymentMarks: Marks = {
  0: { text: '未支付', tone: 'warn' },
  1: { text: '已支付', tone: 'good' },
};

/** The code that a mark is looked up by. A code that is not a number has no mark. */
export const stateOf = (value: unknown) => (typeof value === 'number' ? value : undefined);
