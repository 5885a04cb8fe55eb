/** Whether the person asked the phone for less motion. */
export const prefersStill = () => matchMedia('(prefers-reduced-motion: reduce)').matches;

/** How the app scrolls where the eye is to follow. */
export const smoothly = (): ScrollBehavior => (prefersStill() ? 'instant' : 'smooth');
