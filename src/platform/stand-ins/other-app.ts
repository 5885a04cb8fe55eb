/** A browser has the payment app only: a page of the stand-in platform. */
export function startApp(link: string, root: string) {
  const code = /^alipayqr:.*[?&]qrcode=(.*)/.exec(link)?.[1];
  const opened = code && window.open(`${root}demo/pay?${new URLSearchParams({ code })}`);
  if (!opened) throw new Error(`No app opens ${link}`);
}
