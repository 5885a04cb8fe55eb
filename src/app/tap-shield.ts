/** How long something has to be seen in its place before it takes a tap, in milliseconds. */
const settling = 500;

/**
 * What has just come under a finger takes no tap: a hurried second one would hit the row after the one that it took
 * out, or the button that has taken another's place. For that long a shield lies over the place of the last tap,
 * whatever has changed there: rows, pages or boxes.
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

  /** What a finger would press there. Elements are used again for other things, so the words on a button count. */
  const pressedAt = (x: number, y: number) => {
    const top = document.elementsFromPoint(x, y).find((element) => app.contains(element));
    const button = top?.closest('button, a');
    return { element: button ?? top, words: button?.textContent };
  };
  const look = () => {
    if (!place) return;
    const now = pressedAt(place.x, place.y);
    if (now.element === seen.element && now.words === seen.words) return;
    // While pages move only their stack can be pressed: what stands there afterwards has been in sight since.
    const hasMoved = seen.element?.matches('ion-nav');
    seen = now;
    if (hasMoved) return;
    shield.style.translate = `${place.x}px ${place.y}px`;
    shield.hidden = false;
    clearTimeout(settled);
    settled = window.setTimeout(() => (shield.hidden = true), settling);
  };
  // In each frame until nothing has changed for a while: what moves by itself changes nothing while it does.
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
  // A finger may be quicker than the next frame. Its click goes to what lies there when it is lifted.
  document.addEventListener('pointerdown', () => frame && look(), { capture: true });

  const remember = (click: MouseEvent) => {
    const { detail: isFinger, clientX: x, clientY: y } = click;
    // Keys and screen readers press where nobody's finger is.
    if (!isFinger) return;
    // What has changed since the finger went down takes this very click.
    if (frame) look();
    if (document.elementFromPoint(x, y) === shield) {
      click.stopImmediatePropagation();
      click.preventDefault();
      return;
    }
    place = { x, y };
    seen = pressedAt(x, y);
  };
  document.addEventListener('click', remember, { capture: true });
  // The finger scrolls instead.
  document.addEventListener('pointercancel', () => (place = undefined), { capture: true });

  // One that scrolls gets through: the browser looks for what to scroll only once it moves.
  shield.addEventListener('touchstart', () => (shield.inert = true), { passive: true });
  shield.addEventListener('touchcancel', () => (shield.inert = false));
  shield.addEventListener('touchend', (touch) => {
    shield.inert = false;
    if (touch.cancelable) touch.preventDefault();
  });
}
