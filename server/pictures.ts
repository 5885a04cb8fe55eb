/*
 * Draws placeholder pictures, QR codes and a panorama as SVG text. `draw` turns a caption into a
 * hue, from which a scene derives its colours and in some cases its shapes, so the same caption
 * and scene give the same picture each time. Nothing is stored or random. The drawings are
 * returned as `Content` for a route to send, whereas `codeAddress` returns a data URL that can be
 * used as an image address directly.
 */
import { generate } from 'lean-qr';
import { toSvgDataURL, toSvgSource } from 'lean-qr/extras/svg';
import { Content } from './platform';

export type Scene = 'place' | 'room' | 'thing' | 'person' | 'paper';

/**
 * Takes the remainder so that callers may add any offset to a hue: 300 + 200 becomes 140.
 */
const tone = (hue: number, lightness: number, saturation = 45) =>
  `hsl(${hue % 360} ${saturation}% ${lightness}%)`;

/**
 * Each function returns only a fragment, placed on the 800 by 600 canvas that `draw` wraps around
 * it. Later shapes cover earlier ones, so their order matters. The record type demands a drawing
 * for every `Scene`.
 */
const scenes: Record<Scene, (hue: number) => string> = {
  /** Houses before the sky, for buildings, rooms and shops. */
  place: (hue) =>
    [0, 1, 2, 3, 4]
      .map((house) => {
        // Between 190 and 389, so that even the tallest house stays below the upper edge. For hue
        // 100 the first house gets 190 + 2100 % 200 = 290.
        const height = 190 + ((hue * (house + 3) * 7) % 200);
        // SVG counts y downwards, so subtracting the height from 520 stands every house on the
        // same ground line.
        const [x, y] = [40 + house * 148, 520 - height];
        // Three windows to a row, and one row for each full 48 of height: 290 gives 6 rows, or 18
        // windows. The rows are set only 46 apart, which keeps the last one inside the wall.
        const windows = Array.from({ length: Math.floor(height / 48) * 3 }, (_, index) => {
          // Index 4 is the second column of the second row: 52 to the right of the wall's corner
          // and 66 below its top.
          const [left, top] = [x + 16 + (index % 3) * 36, y + 20 + Math.floor(index / 3) * 46];
          return `<rect x="${left}" y="${top}" width="22" height="26" fill="${tone(50, 85)}" opacity=".7"/>`;
        });
        // The wall comes before its windows, which it would otherwise hide.
        return `<rect x="${x}" y="${y}" width="126" height="${height}" fill="${tone(hue + house * 9, 38 + house * 4, 25)}"/>${windows.join('')}`;
      })
      .join('') + `<rect y="520" width="800" height="80" fill="${tone(hue + 90, 45, 20)}"/>`,
  /** An empty room with a window and a door, for what is to let. */
  room: (hue) =>
    `<path d="M0 0h800v600H0z" fill="${tone(hue, 90, 18)}"/><path d="M0 600l150-150h500l150 150z" fill="${tone(32, 62, 32)}"/>
    <path d="M150 110h500v340H150zM0 0l150 110M800 0L650 110M150 450L0 600M650 450l150 150" fill="${tone(hue, 95, 20)}" stroke="${tone(hue, 72, 14)}" stroke-width="4"/>
    <path d="M200 165h270v190H200z" fill="${tone(205, 78, 70)}" stroke="#fff" stroke-width="12"/><path d="M335 165v190M200 260h270" stroke="#fff" stroke-width="8"/>
    <path d="M530 220h86v230h-86z" fill="${tone(hue + 20, 58, 26)}"/><circle cx="546" cy="340" r="6" fill="#fff"/>`,
  /** A box with a ribbon on a table, for goods. */
  thing: (hue) =>
    `<rect y="430" width="800" height="170" fill="${tone(30, 72, 30)}"/><ellipse cx="400" cy="470" rx="220" ry="24" opacity=".2"/>
    <rect x="230" y="190" width="340" height="280" rx="14" fill="${tone(hue + 180, 52)}"/>
    <rect x="370" y="190" width="60" height="280" fill="${tone(hue, 88)}"/><rect x="215" y="160" width="370" height="64" rx="12" fill="${tone(hue + 180, 44)}"/>`,
  /** Head and shoulders, for portraits. */
  person: (hue) =>
    `<path d="M180 600c0-150 100-200 220-200s220 50 220 200z" fill="${tone(hue + 200, 32)}"/>
    <path d="M345 350h110v70l-55 60-55-60z" fill="${tone(24, 72, 50)}"/><ellipse cx="400" cy="270" rx="98" ry="120" fill="${tone(24, 78, 55)}"/>
    <path d="M296 270c-10-110 40-152 104-152s114 42 104 152c-20-60-60-82-104-82s-84 22-104 82z" fill="${tone(20, 16, 20)}"/>`,
  /** A sheet with lines and a seal, for licences and certificates. */
  paper: (hue) =>
    `<rect x="110" y="40" width="580" height="520" fill="#fffdf6" stroke="${tone(hue, 60)}" stroke-width="10"/>
    ${[190, 240, 290, 340, 390].map((y) => `<path d="M180 ${y}h${300 + ((y * hue) % 140)}" stroke="#999" stroke-width="10"/>`).join('')}
    <circle cx="570" cy="460" r="56" fill="none" stroke="#d33" stroke-width="9" opacity=".8"/>`,
};

/** Draws a picture of its own for every caption. */
export function draw(caption: string, scene: Scene) {
  // Spreading the text walks over whole code points, so a character outside the basic plane counts
  // once. "AB" gives (65 + 66) * 37 = 4847, and the remainder is 167. The order of the letters has
  // no influence, and an empty caption gives 0.
  const hue = [...caption].reduce((sum, letter) => sum + (letter.codePointAt(0) ?? 0) * 37, 0) % 360;
  // Paper carries its caption in dark letters at the head of the pale sheet, the others in white
  // on the ground at the bottom. For a person this is false, which `title || ''` below has to
  // replace, or the word "false" would end up in the markup.
  const title =
    scene === 'paper'
      ? `<text x="400" y="130" text-anchor="middle" fill="#333">${caption}</text>`
      : scene !== 'person' && `<text x="32" y="572" fill="#fff">${caption}</text>`;
  // The sky is painted first and the caption last. A room covers the sky completely with its own
  // walls.
  return new Content(
    'image/svg+xml',
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 800 600" width="800" height="600" font-family="sans-serif" font-size="38">
    <linearGradient id="sky" x2="0" y2="1"><stop stop-color="${tone(hue, 70)}"/><stop offset="1" stop-color="${tone(hue + 30, 92)}"/></linearGradient>
    <rect width="800" height="600" fill="url(#sky)"/>${scenes[scene](hue)}${title || ''}</svg>`,
  );
}

/** The address of a text's QR code, which holds the picture itself. */
export const codeAddress = (text: string) => toSvgDataURL(generate(text));

/** Draws a text as a QR code. */
export const drawCode = (text: string) =>
  new Content('image/svg+xml', toSvgSource(generate(text), { on: '#000', off: '#fff', scale: 8 }));

/** Draws the view all around from one place, whose ends meet. */
export function drawPanorama() {
  // 24 houses at steps of 100 fill the width of 2400 exactly. Each is 84 wide with 8 free on
  // either side, so the gap across the seam is 16 like all the others.
  const houses = Array.from({ length: 24 }, (_, house) => {
    // Varies from 120 to 329 without chance: house 3 gets 120 + 249 % 210 = 159.
    const height = 120 + ((house * 83) % 210);
    // The hue moves on by 15 per house, which makes a full circle of 360 after 24, so the colours
    // also continue across the seam.
    return `<rect x="${house * 100 + 8}" y="${430 - height}" width="84" height="${height}" fill="${tone(200 + house * 15, 52, 22)}"/>`;
  });
  // Sky, ground and path are plain bands over the full width, so their two ends match.
  return new Content(
    'image/svg+xml',
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 2400 600" width="2400" height="600">
    <rect width="2400" height="430" fill="${tone(205, 82, 70)}"/>${houses.join('')}
    <rect y="430" width="2400" height="170" fill="${tone(95, 62, 30)}"/><rect y="490" width="2400" height="46" fill="${tone(30, 80, 12)}"/></svg>`,
  );
}
