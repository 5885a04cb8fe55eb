/** In a browser only the payment app can be started: a page of the stand-in platform. */
export async function startApp(link: string, root: string) {
  const code = /^alipayqr:.*[?&]qrcode=(.*)/.exec(link)?.[1];
  const page = code && `${root}demo/pay?${new URLSearchParams({ code })}`;
  // Safari blocks a window that is opened when a reply arrives, but not one that a timer opens right after it.
  const opened = page && (await new Promise((done) => setTimeout(() => done(window.open(page)))));
  if (!opened) throw new Error(`No app opens ${link}`);
}
