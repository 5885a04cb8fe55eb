/** Returns a part of the page as a PNG data URL. It draws backgrounds, pictures, and texts of a single line. */
export function capture(region: HTMLElement) {
  const frame = region.getBoundingClientRect();
  const canvas = document.createElement('canvas');
  // Three canvas pixels per CSS pixel keep the text sharp: a region of 100 by 50 becomes a picture
  // of 300 by 150.
  const scale = 3;
  canvas.width = frame.width * scale;
  canvas.height = frame.height * scale;
  const context = canvas.getContext('2d');
  if (!context) throw new Error('This phone cannot draw pictures.');
  context.scale(scale, scale);
  // Lets viewport coordinates be used unchanged below: with the region at x 20, an element at x 30
  // is drawn at 10.
  context.translate(-frame.x, -frame.y);
  context.textBaseline = 'middle';

  // Document order puts parents before their children, so a background does not cover what stands
  // inside it.
  for (const element of [region, ...region.querySelectorAll('*')]) {
    const { backgroundColor, color, fontFamily, fontSize, fontWeight } = getComputedStyle(element);
    const { x, y, width, height } = element.getBoundingClientRect();
    context.fillStyle = backgroundColor;
    context.fillRect(x, y, width, height);
    if (element instanceof HTMLImageElement) context.drawImage(element, x, y, width, height);
    context.fillStyle = color;
    context.font = `${fontWeight} ${fontSize} ${fontFamily}`;
    for (const node of element.childNodes) {
      if (!(node instanceof Text)) continue;
      // A text node has no box of its own; a range around it can be measured.
      const line = document.createRange();
      line.selectNodeContents(node);
      const place = line.getBoundingClientRect();
      context.fillText(node.data.trim(), place.x, place.y + place.height / 2);
    }
  }
  return canvas.toDataURL();
}
