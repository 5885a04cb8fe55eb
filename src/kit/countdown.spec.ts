/*
 * Runs the countdown on fake timers, which also replace the clock that it reads.
 */
import { Countdown } from './countdown';

describe('Countdown', () => {
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  it('counts down to 0, and again when it is started again', () => {
    const countdown = new Countdown();
    // The second round uses the same object, so it fails if reaching 0 left the countdown unable
    // to start.
    for (let round = 0; round < 2; round++) {
      countdown.start(59);
      expect(countdown.seconds()).toBe(59);
      vi.advanceTimersByTime(58_000);
      expect(countdown.seconds()).toBe(1);
      vi.advanceTimersByTime(10_000);
      expect(countdown.seconds()).toBe(0);
    }
  });

  it('stays right although the phone has paused its timers', () => {
    const countdown = new Countdown();
    countdown.start(59);
    // Moves the clock without firing the interval. The single tick that follows finds 41 of 59
    // seconds gone and has to show 18, where counting ticks would show 58.
    vi.setSystemTime(Date.now() + 40_000);
    vi.advanceTimersByTime(1_000);
    expect(countdown.seconds()).toBe(18);
  });
});
