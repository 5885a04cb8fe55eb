/** Makes the browser's back button act as the phone's. Each tap adds a history entry: browsers skip others. */
export function listen() {
  const { hash } = location;
  document.addEventListener('click', () => history.pushState(undefined, ''));
  window.addEventListener('popstate', () => {
    // Another page's address was typed: the app starts with that page.
    if (location.hash !== hash) location.reload();
    else document.dispatchEvent(new Event('backbutton'));
  });
}
