import { drawings } from '@/widgets/icon/drawings';

/** A crossed-out picture with room around it, as a data URL, since it has to show without a network. */
const sign = `data:image/svg+xml,${encodeURIComponent(
  `<svg xmlns="http://www.w3.org/2000/svg" width="72" height="72" viewBox="-24 -24 72 72" fill="none" stroke="#a6abb5" stroke-width="1.5" stroke-linecap="round">${drawings['icon-picture']}<path d="M3 2l18 20"/></svg>`,
)}`;

/** Replaces every picture that cannot be loaded with a sign of the app's own. */
export function markBrokenPictures() {
  const mark = ({ target }: Event) => {
    if (target instanceof HTMLImageElement && target.src !== sign) target.src = sign;
  };
  // The error events of pictures do not bubble.
  document.addEventListener('error', mark, { capture: true });
}
