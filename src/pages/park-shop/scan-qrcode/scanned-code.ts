/** What a scanned text asks for: an order to hand over, a web page to open, or only to be read. */
export type ScannedCode =
  | { kind: 'order'; id: string; query: Record<string, string> }
  | { kind: 'page'; address: string }
  | { kind: 'text' };

const hasScheme = (text: string) => /^[a-z][a-z\d+.-]*:/i.test(text);
/** Such as "www.example.com/login?to=http://…", and not a sentence in which an address is mentioned. */
const isHostWithPath = (text: string) => /^[\w-]+(\.[\w-]+)+[/?#]/.test(text) && text.includes('http');

function parse(text: string) {
  try {
    return new URL(!hasScheme(text) && isHostWithPath(text) ? `http://${text}` : text);
  } catch {
    return undefined;
  }
}

/**
 * Reads the text of a code; the codes of orders lead to `orderStatus`. Anyone can print a code, and
 * "…/getOrderStatus/../delete?id=1" would be another call in the name of the person who scans it. So the address is
 * read as a browser would, and only its query is sent.
 */
export function readCode(text: string, orderStatus: string): ScannedCode {
  const url = parse(text.trim());
  if (!url || !/^https?:$/.test(url.protocol)) return { kind: 'text' };
  const id = url.searchParams.get('id');
  return id && url.href.startsWith(`${orderStatus}?`)
    ? { kind: 'order', id, query: { ...Object.fromEntries(url.searchParams), id } }
    : { kind: 'page', address: url.href };
}
