/*
 * Checks how scanned texts are sorted into orders, pages and plain text. Most cases vary the one
 * genuine address slightly: another path, host or parameter must turn an order into a page.
 */
import { readCode } from './scanned-code';

const status = 'https://park.example.com/rest/property/appParkMallOrder/getOrderStatus';
/**
 * `more` holds the other parameters of the code, which are expected in the query next to the id.
 */
const order = (id: string, more = {}) => ({ kind: 'order', id, query: { id, ...more } });
const page = (address: string) => ({ kind: 'page', address });
const text = { kind: 'text' };

// With `id=1&id=2` the first id must win in both places, although a plain conversion of the
// parameters to an object would keep 2. An escaped "&" or "#" stays part of the id and adds no
// parameter. Paths with "..", also written "%2e%2e", are resolved before the comparison, so they
// no longer match.
describe('a scanned code', () => {
  it.each([
    [`${status}?id=5f3a`, order('5f3a')],
    [` ${status}?id=5f3a\n`, order('5f3a')],
    [`${status}?sign=x&id=5f3a`, order('5f3a', { sign: 'x' })],
    [`${status}?id=1&id=2`, order('1')],
    [`${status}?id=1%26role%3Dadmin%23`, order('1&role=admin#')],
    [`${status}?id=`, page(`${status}?id=`)],
    [`${status}?uid=1`, page(`${status}?uid=1`)],
    [`${status}#id=1`, page(`${status}#id=1`)],
    [
      `${status}/../updateOrderStatus?id=1`,
      page('https://park.example.com/rest/property/appParkMallOrder/updateOrderStatus?id=1'),
    ],
    [`${status}/%2e%2e/%2e%2e/?id=1`, page('https://park.example.com/rest/property/?id=1')],
    [`${status}OfAll?id=1`, page(`${status}OfAll?id=1`)],
    [status.replace('park.', 'park.evil.') + '?id=1', page(status.replace('park.', 'park.evil.') + '?id=1')],
    [status.replace('//', '//park.example.com@evil.') + '?id=1', expect.objectContaining({ kind: 'page' })],
    ['HTTP://example.com/a', page('http://example.com/a')],
    ['www.example.com/?to=http://a.b', page('http://www.example.com/?to=http://a.b')],
    ['javascript:fetch("http://evil.example.com")', text],
    ['java\nscript:alert("http")', text],
    ['intent://scan#Intent;S.url=http://evil.example.com;end', text],
    ['file:///etc/hosts?http', text],
    ['关注我们 http://example.com', text],
    ['6901234567892', text],
    ['', text],
  ])('%j', (code, expected) => {
    expect(readCode(code, status)).toEqual(expected);
  });
});
