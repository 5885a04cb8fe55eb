/** How long something has to be seen in its place before it takes a tap, in milliseconds. */
const settling = 500;

/**
 * Keeps a hurried second tap from hitting what has just appeared under the finger, such as the next row after one was
 * deleted. The place of the last tap is watched; when something else appears there, be it a row, a page or a box, an
 * invisible shield takes the taps there for half a second.
 */
export function shieldTaps(app: Element) {
  const shield = document.createElement('div');
  shield.id = 'tap-shield';
  shield.hidden = true;
  document.body.append(shield);

  let place: { x: number; y: number } | undefined;
  let seen: { element?: Element; words?: string } = {};
  let frame = 0;
  let watchedUntil = 0;
  let settled = 0;

  /** What a tap there would press. The framework reuses elements, so a button with other words is another one. */
  const pressedAt = (x: number, y: number) => {
    const top = document.elementsFromPoint(x, y).find((element) => app.contains(element));
    // A keyboard or a wheel counts as one element: people tap it quickly, and its keys change under the finger.
    const keyboard = top?.closest('.keys, ion-picker');
    if (keyboard) return { element: keyboard };
    const button = top?.closest('button, a');
    return { element: button ?? top, words: `${button?.ariaLabel} ${button?.textContent}` };
  };
  const look = () => {
    if (!place) return;
    const now = pressedAt(place.x, place.y);
    if (now.element === seen.element && now.words === seen.words) return;
    // While pages slide, the stack itself lies under the finger. The page that follows has been in sight meanwhile.
    const hasMoved = seen.element?.matches('ion-nav');
    seen = now;
    if (hasMoved) return;
    shield.style.translate = `${place.x}px ${place.y}px`;
    shield.hidden = false;
    clearTimeout(settled);
    settled = window.setTimeout(() => (shield.hidden = true), settling);
  };
  // Animations move things without changing the document: so it looks in every frame until some time after a change.
  const watch = () => {
    look();
    frame = performance.now() < watchedUntil ? requestAnimationFrame(watch) : 0;
  };
  const wake = () => {
    if (!place) return;
    watchedUntil = performance.now() + settling;
    frame ||= requestAnimationFrame(watch);
  };
  const changes = { attributes: true, characterData: true, childList: true, subtree: true };
  new MutationObserver(wake).observe(app, changes);
  // A finger may come down before the next frame. The shield still gets its click, which follows when it is lifted.
  document.addEventListener('pointerdown', () => frame && look(), { capture: true });

  const remember = (click: MouseEvent) => {
    const { detail: isFinger, clientX: x, clientY: y } = click;
    // Keyboards and screen readers click without a finger.
    if (!isFinger) return;
    // Something may have appeared since the finger went down: this very click would hit it.
    if (frame) look();
    if (document.elementsFromPoint(x, y).includes(shield)) {
      click.stopImmediatePropagation();
      click.preventDefault();
      return;
    }
    place = { x, y };
    seen = pressedAt(x, y);
  };
  // On the window, to come before the loading overlay: that repeats clicks which a request has covered.
  window.addEventListener('click', remember, { capture: true });
  // The finger began to scroll: that was no tap.
  document.addEventListener('pointercancel', () => (place = undefined), { capture: true });

  // The shield lets scrolling through: the browser looks for what to scroll only when the finger moves.
  shield.addEventListener('touchstart', () => (shield.inert = true), { passive: true });
  shield.addEventListener('touchcancel', () => (shield.inert = false));
  shield.addEventListener('touchend', (touch) => {
    shield.inert = false;
    if (touch.cancelable) touch.preventDefault();
  });
}
