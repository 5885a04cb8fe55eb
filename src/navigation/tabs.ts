/** The tab bar around a page. A page that may stand in a tab injects it as optional. */
export abstract class Tabs {
  /** Selects a tab by its position, counted from 0. */
  abstract select(position: number): void;
}
