import { computed, inject, signal } from '@angular/core';
import { EMPTY, Observable, Subject, concatMap, defaultIfEmpty, defer, finalize, map, tap } from 'rxjs';
import { Loaded } from '@/kit/loaded';
import { amountIn, roundBinary } from '@/kit/money';
import { rowsIn, successful } from '@/kit/replies';
import { accepted } from '@/providers/accepted';
import { LoadingOverlay } from '@/providers/loading-overlay';
import { GoodsPrice, ParkMallCartLine, ParkShopService } from '../park-shop.service';

interface CartLine extends ParkMallCartLine {
  /** Whether it is to be ordered. */
  active: boolean;
}

/** What lines cost, and what their discounts save. */
export function amountsOf(lines: readonly (GoodsPrice & { commodityAmount: number })[]) {
  let total = 0;
  let discount = 0;
  for (const { commodityPrice, commodityAfterDiscountPrice, commodityAmount } of lines) {
    const listPrice = amountIn(commodityPrice);
    const discounted = amountIn(commodityAfterDiscountPrice);
    const price = discounted > 0 ? discounted : listPrice;
    total += price * commodityAmount;
    discount += (listPrice - price) * commodityAmount;
  }
  return { cartAmount: roundBinary(total), discountAmount: roundBinary(discount) };
}

/** The person's cart at one shop. The server keeps it, except for the choice of lines. */
export class Cart {
  private readonly shops = inject(ParkShopService);
  private readonly overlay = inject(LoadingOverlay);
  private readonly whenAccepted = accepted();
  /** The lines that loaded last. They keep their choice while the cart cannot be loaded. */
  private readonly held = signal<readonly CartLine[]>([]);
  private readonly pieces = new Loaded(() => this.shops.getCount(this.shopId()).pipe(successful));
  private readonly steps = new Subject<Observable<unknown>>();

  /** Whether the lines have loaded. Until then the cart only looks empty. */
  readonly isKnown = signal(false);
  readonly lines = computed(() => (this.isKnown() ? this.held() : []));
  readonly isEmpty = computed(() => !this.lines().length);
  readonly chosen = computed(() => this.lines().filter(({ active }) => active));
  readonly selectAll = computed(() => this.chosen().length === this.lines().length);
  readonly amounts = computed(() => amountsOf(this.chosen()));
  readonly count = computed(() => this.pieces.value()?.count ?? 0);

  constructor(private readonly shopId: () => string) {
    // Runs one call after another: otherwise an older reply could undo a change, or an order could lack it.
    this.steps.pipe(concatMap((step) => step)).subscribe();
  }

  /** Loads the cart. New lines are chosen; the others stay as they are. */
  load() {
    this.pieces.load();
    this.steps.next(
      this.shops.getCartShop(this.shopId()).pipe(
        successful,
        map((cart) =>
          rowsIn(cart?.collection).map((line) => ({
            ...line,
            // Servers write numbers as texts, too.
            commodityAmount: Number(line.commodityAmount),
            active: this.held().find(({ id }) => id === line.id)?.active ?? true,
          })),
        ),
        // After a failure the lines are unknown: the former ones may lack what was just added.
        defaultIfEmpty(undefined),
        tap((lines) => {
          if (lines) this.held.set(lines);
          this.isKnown.set(!!lines);
        }),
      ),
    );
  }

  add(goodsId: string) {
    this.cover(
      this.shops.addCart(this.shopId(), goodsId).pipe(
        this.whenAccepted,
        tap(() => {
          this.chooseAll(true);
          this.load();
        }),
      ),
    );
  }

  /** Adds or removes one piece. The next tap does not have to wait for the reply. */
  change({ id, parkMallCommodityId }: CartLine, by: 1 | -1) {
    const call = defer(() => {
      if (!this.lines().some((line) => line.id === id)) return EMPTY;
      return by > 0 ? this.shops.addCart(this.shopId(), parkMallCommodityId) : this.shops.deduceCart(id);
    });
    const counted = tap(() => {
      this.pieces.load();
      const changed = this.lines().map((line) =>
        line.id === id ? { ...line, commodityAmount: line.commodityAmount + by } : line,
      );
      this.held.set(changed.filter(({ commodityAmount }) => commodityAmount > 0));
    });
    this.steps.next(call.pipe(this.whenAccepted, counted));
  }

  choose({ id }: CartLine) {
    this.held.set(this.lines().map((line) => (line.id === id ? { ...line, active: !line.active } : line)));
  }

  chooseAll(active: boolean) {
    this.held.update((lines) => lines.map((line) => ({ ...line, active })));
  }

  /** Creates an order for the chosen lines, and passes its id to `take`. */
  checkOut(take: (orderId: string) => void) {
    const order = defer(() => {
      const chosen = this.chosen().map(({ id }) => id);
      // An earlier step may have removed the last one.
      return chosen.length ? this.shops.cartToOrder(this.shopId(), chosen) : EMPTY;
    });
    this.cover(order.pipe(this.whenAccepted, tap(take)));
  }

  /** Shows the loading overlay from the tap on, also while earlier steps are still running. */
  private cover(step: Observable<unknown>) {
    const uncover = this.overlay.cover();
    this.steps.next(step.pipe(finalize(uncover)));
  }
}
