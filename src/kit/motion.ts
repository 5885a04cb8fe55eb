/** Whether the person asked the phone for less motion. */
export const prefersStill = () => matchMedia('(prefers-reduced-motion: reduce)').matches;

/** Scrolls smoothly, unless the person asked for less motion. */
export const smoothly = (): ScrollBehavior => (prefersStill() ? 'instant' : 'smooth');
