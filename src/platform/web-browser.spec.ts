/*
 * Checks which addresses `open` accepts: web addresses in either letter case, and store links only
 * when `store` is set. Scripts are refused even then.
 */
import { TestBed } from '@angular/core/testing';
import { WebBrowser } from './web-browser';

describe('WebBrowser', () => {
  it.each([
    { address: 'https://example.com/a?b=c', opens: true },
    { address: 'HTTP://example.com', opens: true },
    { address: 'javascript:alert(1)//http://example.com', opens: false },
    { address: 'file:///etc/hosts', opens: false },
    { address: 'example.com', opens: false },
    { address: 'market://details?id=a.b', opens: false },
    { address: 'market://details?id=a.b', store: true, opens: true },
    { address: 'itms-apps://itunes.apple.com/app/id1', store: true, opens: true },
    { address: 'javascript:alert(1)', store: true, opens: false },
  ])('opens $address (store: $store): $opens', ({ address, store, opens }) => {
    // Keeps real windows from opening. Although the spy returns null, `open` has to report true
    // for an accepted address.
    const open = vi.spyOn(window, 'open').mockReturnValue(null);
    expect(TestBed.inject(WebBrowser).open(address, { store })).toBe(opens);
    // A refused address must not reach `window.open` at all.
    expect(open).toHaveBeenCalledTimes(opens ? 1 : 0);
    open.mockRestore();
  });
});
