import { PageStack } from './page-stack';
import { pageAt, segment } from './page-types';

describe('pages', () => {
  it.each([
    ['ParkShopDescPage', 'park-shop-desc'],
    ['ElectricityRechargeManyratePage', 'electricity-recharge-manyrate'],
    ['ShareUser', 'share-user'],
    ['CardList', 'cardList'],
    ['LoginUser', 'loginUser'],
  ])('%s is found at %s', (name, address) => {
    expect(segment(name)).toBe(address);
    expect(pageAt(`#/${address}`)).toBe(name);
  });

  it('have no address when they are only for the app itself', () => {
    expect(pageAt('#/tabs')).toBeUndefined();
    expect(pageAt('')).toBeUndefined();
  });

  it.each([
    ['com.example.park://company-manage', 'CompanyManagePage'],
    ['com.example.park:/cardList/', 'CardList'],
    ['com.example.park://about?id=1#/company-manage', 'AboutPage'],
    ['com.example.park://tabs', undefined],
    ['com.example.park://', undefined],
  ])('are named by the link %s', (link, name) => {
    expect(pageAt(link)).toBe(name);
  });

  // Never run: this builds only as long as the compiler refuses each of these.
  it.skip('are opened by right names and parameters only', async () => {
    const stack = {} as PageStack;
    // @ts-expect-error A misspelt page.
    await stack.push('DateWheell', { kind: 'day' });
    // @ts-expect-error A misspelt parameter.
    await stack.push('DateWheel', { kind: 'day', minimum: '' });
    // @ts-expect-error A required parameter left out.
    await stack.push('DateWheel', {});
    // @ts-expect-error A parameter for a page that takes none.
    await stack.push('TabsPage', { user: {} });
  });
});
