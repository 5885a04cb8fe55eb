import { InputSignalWithTransform, Type } from '@angular/core';
import { ModalRef } from './modal-ref';
import { innerPages, pages } from './pages';

type Pages = typeof pages & typeof innerPages;
export type PageName = keyof Pages;
/** What a page's file exports under the page's name. */
type Page<Name extends PageName> = Name extends PageName
  ? Instance<Awaited<ReturnType<Pages[Name]>>, Name>
  : never;
type Instance<File, Name> = Name extends keyof File ? (File[Name] extends Type<infer P> ? P : never) : never;

type Inputs<P> = {
  [
    Key in keyof P as P[Key] extends InputSignalWithTransform<infer _Read, infer _Value> ? Key : never
  ]: P[Key] extends InputSignalWithTransform<infer _Read, infer Value> ? Value : never;
};
type OptionalKeys<T> = { [Key in keyof T]: undefined extends T[Key] ? Key : never }[keyof T];
type Params<T> = keyof T extends never
  ? Record<string, never>
  : Omit<T, OptionalKeys<T>> & Partial<Pick<T, OptionalKeys<T>>>;

/** A page's inputs; those that may be undefined can be left out. */
type PageParams<Name extends PageName> = Params<Inputs<Page<Name>>>;

/** What a modal page hands back: the type of the `ModalRef` that it keeps in its public field `modal`. */
export type ModalResult<Name extends PageName> =
  Page<Name> extends { modal: ModalRef<infer Result> } ? Result : unknown;

/** The parameters of a call that opens the page: the record can be left out when nothing in it is required. */
export type ParamsOf<Name extends PageName> =
  Record<string, never> extends PageParams<Name> ? [params?: PageParams<Name>] : [params: PageParams<Name>];

const loaded = new Map<PageName, Type<unknown>>();

/** Registers pages whose code is already loaded. */
export function keepPages(pages: Partial<Record<PageName, Type<unknown>>>) {
  for (const [name, page] of Object.entries(pages)) loaded.set(name as PageName, page);
}

const classIn = (file: object, name: string) => new Map(Object.entries(file)).get(name) as Type<unknown>;

export async function loadPage(name: PageName): Promise<Type<unknown>> {
  // Kept, since even a repeated `import()` waits until the browser has finished other work.
  const page = loaded.get(name) ?? classIn(await { ...pages, ...innerPages }[name](), name);
  loaded.set(name, page);
  return page;
}

export const nameOf = (page: Type<unknown>) => [...loaded].find(([, known]) => known === page)?.[0];

const ownSpelling = new Set<string>(['CardList', 'LoginUser']);

/** The page's part of an address: `ParkShopDescPage` is found at "park-shop-desc". */
export function segment(name: string) {
  if (ownSpelling.has(name)) return name.charAt(0).toLowerCase() + name.slice(1);
  return name
    .replace(/Page$/, '')
    .replace(/(?!^)[A-Z]/g, (letter) => `-${letter}`)
    .toLowerCase();
}

/** The page that an address such as "#/company-manage" or "com.example.park://company-manage" names, if any. */
export function pageAt(address: string) {
  const wanted = /^(?:#|[^#/?]+:)\/*([\w-]+)/.exec(address)?.[1];
  return (Object.keys(pages) as (keyof typeof pages)[]).find((name) => segment(name) === wanted);
}
