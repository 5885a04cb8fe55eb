/** A browser has the payment app only: a page of the stand-in platform. */
export async function startApp(link: string, root: string) {
  const code = /^alipayqr:.*[?&]qrcode=(.*)/.exec(link)?.[1];
  const page = code && `${root}demo/pay?${new URLSearchParams({ code })}`;
  // Safari blocks a window that a server's reply opens, but not one that a timer after it does.
  const opened = page && (await new Promise((done) => setTimeout(() => done(window.open(page)))));
  if (!opened) throw new Error(`No app opens ${link}`);
}
