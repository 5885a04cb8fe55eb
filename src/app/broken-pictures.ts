import { drawings } from '@/widgets/icon/drawings';

/** A crossed-out picture with room around it. It has to be there when the network is not. */
const sign = `data:image/svg+xml,${encodeURIComponent(
  `<svg xmlns="http://www.w3.org/2000/svg" width="72" height="72" viewBox="-24 -24 72 72" fill="none" stroke="#a6abb5" stroke-width="1.5" stroke-linecap="round">${drawings['icon-picture']}<path d="M3 2l18 20"/></svg>`,
)}`;

/** Puts a sign of the app's own where a picture cannot be loaded, wherever it stands. */
export function markBrokenPictures() {
  const mark = ({ target }: Event) => {
    if (target instanceof HTMLImageElement && target.src !== sign) target.src = sign;
  };
  // Pictures keep their events to themselves.
  document.addEventListener('error', mark, { capture: true });
}
