/** Makes the browser's back button the phone's. Each tap leaves an entry to go back to: browsers skip any other. */
export function listen() {
  document.addEventListener('click', () => history.pushState(undefined, ''));
  window.addEventListener('popstate', () => document.dispatchEvent(new Event('backbutton')));
}
