/*
 * Narrows the park search by place, rent, floor area, and the uses, floors and decoration under
 * "more". The signal `open` holds which panel shows, and `toggle` moves between them. Choices live
 * here as signals, and within this class `narrow` alone sends them out: it closes the panel, then
 * emits the fields it was given. The city and the current filter come in as inputs and are only
 * read, so the owner has to hand the new filter back before `hasMore` can reflect it.
 */
import { Component, computed, inject, input, linkedSignal, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { DictConstants } from '@/kit/dict-constants';
import { FilterMap, rowsIn } from '@/kit/replies';
import { DataDictService } from '@/providers/data-dict-service';
import { Icon } from '@/widgets/icon/icon';
import { returnFloorValue } from '../../floors';
import { CityDetail, ParkFilter, ParksService } from '../../parks.service';
import { RangeChoice } from '../range-choice';
import { RangePanel } from '../range-panel/range-panel';

type Panel = 'location' | 'price' | 'area' | 'more';

/** A district or a trading area. */
interface Location {
  /**
   * Decides in `choose` which of the two code arrays receives the code.
   */
  type: 'area' | 'trading';
  code: string;
  name: string;
}

/** The filters of the park search, in four panels that open above the content between the tags. */
@Component({
  selector: 'app-park-filter-bar',
  imports: [Icon, RangePanel],
  templateUrl: './park-filter-bar.html',
  styleUrl: './park-filter-bar.scss',
})
export class ParkFilterBar {
  /** The city with its districts, once they are known. */
  readonly city = input.required<CityDetail | undefined>();
  /** The current filter. */
  readonly filter = input.required<FilterMap<ParkFilter>>();
  readonly filtered = output<FilterMap<ParkFilter>>();
  private readonly parks = inject(ParksService);
  private readonly dictionary = inject(DataDictService);

  /**
   * One value for all four panels, so at most one is open; undefined means that all are closed.
   */
  protected readonly open = signal<Panel | undefined>(undefined);

  protected readonly kinds = [
    { type: 'area', label: '区域' },
    { type: 'trading', label: '商圈' },
  ] as const;
  protected readonly ParkLoacType = signal<Location['type']>('area');
  protected readonly locations = computed((): Location[] => {
    const city = this.city();
    return this.ParkLoacType() === 'area'
      ? rowsIn(city?.areas).map(({ areaCode: code, areaName: name }) => ({ type: 'area', code, name }))
      : rowsIn(city?.tradingAreas).map((area) => ({
          type: 'trading',
          code: area.tradingAreaCode,
          name: area.tradingAreaName,
        }));
  });
  /** Reset with the city, which has districts of its own. */
  protected readonly location = linkedSignal<CityDetail | undefined, Location | undefined>({
    source: this.city,
    // Runs again whenever the city changes and so drops the choice. Until then the signal can be
    // written, which `choose` does.
    computation: () => undefined,
  });

  protected readonly price = new RangeChoice(
    DictConstants.floorPriceByMounth,
    { max: 600, step: 10, unit: '元/m²·月' },
    '元',
  );
  protected readonly acreage = new RangeChoice(
    DictConstants.acreage,
    { max: 3000, step: 50, unit: 'm²' },
    'm²',
  );

  private readonly uses = toSignal(this.parks.searchDatadicts(), { initialValue: [] });
  /**
   * Has a field of its own, unlike the marks of the other sections, because `close` has to clear
   * it.
   */
  private readonly markedUses = signal<readonly unknown[]>([]);
  /**
   * `moreSub` takes the results apart by position, so the order has to stay uses, floors,
   * decoration.
   */
  protected readonly sections = [
    { title: '用途', codes: this.uses, marked: this.markedUses },
    {
      title: '楼层',
      codes: () => this.dictionary.getDataDicts('search-floor'),
      marked: signal<readonly unknown[]>([]),
    },
    { title: '装修', codes: () => DictConstants.decoration, marked: signal<readonly unknown[]>([]) },
  ];

  /**
   * A label that is empty or undefined means that nothing is chosen there. The last tab has no
   * label at all, which is why `isActive` asks `hasMore` for it.
   */
  protected readonly tabs = [
    { panel: 'location', label: () => this.location()?.name, caption: '位置' },
    { panel: 'price', label: this.price.label, caption: '价格' },
    { panel: 'area', label: this.acreage.label, caption: '面积' },
    { panel: 'more', label: () => '', caption: '更多' },
  ] as const;
  /**
   * Looks at the filter handed in, not at the marks, so marking a code without confirming it does
   * not count. A missing array and an empty one both mean no choice.
   */
  private readonly hasMore = computed(() => {
    const { whereUsedArr, floorNumSpecialArr, decorationStatusArr } = this.filter();
    return [whereUsedArr, floorNumSpecialArr, decorationStatusArr].some((codes) => codes?.length);
  });

  /** Closes the panel and unmarks the uses. The filter keeps them until others are confirmed. */
  close() {
    this.open.set(undefined);
    this.markedUses.set([]);
  }

  protected isActive({ panel, label }: (typeof this.tabs)[number]) {
    return this.open() === panel || !!label() || (panel === 'more' && this.hasMore());
  }

  protected toggle(panel: Panel) {
    this.open.update((open) => (open === panel ? undefined : panel));
    // Drops an area that was set with the slider but not confirmed.
    if (panel === 'area') this.acreage.isMoved.set(false);
  }

  /**
   * Sends both arrays each time, so that choosing a trading area clears an earlier district and
   * the other way round. Without an argument both are empty, which lifts the restriction.
   */
  protected choose(location?: Location) {
    this.location.set(location);
    this.narrow({
      areaCodeArr: location?.type === 'area' ? [location.code] : [],
      tradingAreaCodeArr: location?.type === 'trading' ? [location.code] : [],
    });
  }

  /**
   * Builds a new array each time, because a signal compares by identity and would not notice a
   * change inside the old one.
   */
  protected mark({ marked }: (typeof this.sections)[number], code: unknown) {
    marked.update((codes) =>
      codes.includes(code) ? codes.filter((other) => other !== code) : [...codes, code],
    );
  }

  protected resetMore() {
    for (const { marked } of this.sections) marked.set([]);
  }

  protected moreSub() {
    // Has to be read before `narrow`, whose call of `close` empties the marked uses. The codes
    // come out in the order of the list, not in the order of marking.
    const [uses = [], floors = [], decorations = []] = this.sections.map(({ codes, marked }) =>
      codes()
        .map(({ code }) => String(code))
        .filter((code) => marked().includes(code)),
    );
    // Floors are marked as ranges but sent as single numbers: "1-3" and "7-7" become 1, 2, 3 and
    // 7.
    this.narrow({
      whereUsedArr: uses,
      floorNumSpecialArr: floors.flatMap(returnFloorValue),
      decorationStatusArr: decorations,
    });
  }

  protected narrow(fields: FilterMap<ParkFilter>) {
    this.close();
    this.filtered.emit(fields);
  }
}
