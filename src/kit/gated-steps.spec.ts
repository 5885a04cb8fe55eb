import { GatedSteps } from './gated-steps';

describe('GatedSteps', () => {
  // What is done, in turn ("next" or the step that is tapped), the steps that fail their check, and where it leads.
  it.each([
    { does: ['next'], failing: [0], shown: 0, reached: 0 },
    { does: ['next'], failing: [], shown: 1, reached: 1 },
    { does: [2], failing: [], shown: 1, reached: 1 },
    { does: [2], failing: [0], shown: 0, reached: 0 },
    { does: ['next', 'next'], failing: [1], shown: 1, reached: 1 },
    { does: ['next', 'next', 0], failing: [], shown: 0, reached: 2 },
    { does: ['next', 'next', 0, 2, 1], failing: [], shown: 1, reached: 2 },
    { does: ['next', 0, 2], failing: [], shown: 1, reached: 1 },
    { does: ['next', 'next', 0, 'next'], failing: [], shown: 1, reached: 2 },
  ] as const)('comes by $does to $shown where $failing fail', ({ does, failing, shown, reached }) => {
    const steps = new GatedSteps((step) => !(failing as readonly number[]).includes(step));
    for (const move of does) {
      if (move === 'next') steps.next();
      else steps.select(move);
    }
    expect([steps.shown(), steps.reached()]).toEqual([shown, reached]);
  });
});
