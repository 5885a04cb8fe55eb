/*
 * Searches parks by city or around a chosen place, with the list as the centre. Each load of the
 * list passes through enterCity, which looks up the city's details the first time and reuses them
 * until another city is chosen. Typed words run through a separate stream that fetches place
 * suggestions, and a chosen suggestion narrows the list to its position. The first load waits for
 * the phone's location unless the person has already started one.
 */
import { Component, OnInit, inject, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import {
  EMPTY,
  Observable,
  Subject,
  endWith,
  ignoreElements,
  map,
  merge,
  of,
  switchMap,
  takeUntil,
  tap,
  timer,
} from 'rxjs';
import { PagedList } from '@/kit/paged-list';
import { FilterMap, ifAny, rowsIn } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { PhoneLocation } from '@/platform/phone-location';
import { AppConfigService } from '@/providers/app-config-service';
import { Cover } from '@/widgets/cover/cover';
import { Icon } from '@/widgets/icon/icon';
import { ListContent } from '@/widgets/list-content/list-content';
import { AddressSuggestion, CityDetail, FoundPark, ParkFilter, ParksService } from '../parks.service';
import { ParkFilterBar } from './park-filter-bar/park-filter-bar';
import { addressFunc, tagFunc, wordHighlighted } from './suggestion-texts';

/**
 * The fields for a search without a place. A chosen suggestion replaces all three with its
 * position and a null for all.
 */
const everywhere = { lat: null, lng: null, all: 1 } as const;
const subsidisedUses = ['office', 'shop', 'apartment', 'depository', 'workshop', 'house'];

/** Finds parks with rooms to let: those of a city, or those around a place. */
@Component({
  selector: 'page-home',
  imports: [Cover, EmptyValuePipe, Icon, ListContent, ParkFilterBar],
  templateUrl: './home.html',
  styleUrl: './home.scss',
})
export class HomePage implements OnInit {
  private readonly parks = inject(ParksService);
  private readonly location = inject(PhoneLocation);
  private readonly appConfig = inject(AppConfigService);
  private readonly filters = viewChild.required(ParkFilterBar);
  protected readonly stack = inject(PageStack);

  protected readonly city = signal({ cityCode: 'GD_ZHS', cityName: '珠海市' });
  /** The districts of the city, once they are known. */
  protected readonly detail = signal<CityDetail | undefined>(undefined);
  /**
   * The city code is added last, from the details that enterCity delivers, so it wins over one in
   * the filter fields.
   */
  protected readonly list = new PagedList<FoundPark, ParkFilter>((page, fields) =>
    this.enterCity().pipe(switchMap(({ cityCode }) => this.parks.getParkList(page, { ...fields, cityCode }))),
  );

  protected readonly searchWord = signal('');
  /** The place whose surroundings are searched. */
  protected readonly selectWord = signal('');
  protected readonly suggestions = signal<readonly AddressSuggestion[]>([]);
  protected readonly suggests = signal(false);
  /**
   * A word asks for suggestions after its wait; undefined calls off what is waiting or under way.
   */
  private readonly asked = new Subject<{ word: string; wait: number } | undefined>();

  protected readonly wordHighlighted = wordHighlighted;
  protected readonly addressFunc = addressFunc;
  protected readonly tagFunc = tagFunc;

  constructor() {
    // Each new value drops the former timer or request. With a wait of 750 ms, letters typed at 0
    // and 300 ms lead to one request, at 1050 ms.
    this.asked
      .pipe(
        switchMap((asked) => (asked ? timer(asked.wait).pipe(switchMap(() => this.suggest(asked))) : EMPTY)),
        takeUntilDestroyed(),
      )
      .subscribe((reply) => {
        if (reply.status === 0) this.suggestions.set(rowsIn(reply.object?.objects));
        // The suggestions open when there are some, and also on a failed reply, which leaves the
        // former ones in place. A successful reply without places closes the cover.
        if (reply.status !== 0 || this.suggestions().length) this.suggests.set(true);
        else this.closeCover();
      });
  }

  ngOnInit() {
    void this.location.city().then((cityName) => {
      // The person may have chosen a city before the phone was located.
      if (this.list.isLoading() || this.list.page()) return;
      // Just the name is replaced here. The code still belongs to the former city until enterCity
      // has looked up the new name.
      if (cityName) this.city.update((city) => ({ ...city, cityName }));
      this.list.refresh();
    });
  }

  ionViewWillEnter() {
    this.appConfig.checkToken();
    // Before the first page has loaded there is nothing to refresh, and ngOnInit takes care of
    // that load.
    if (this.list.page()) this.list.refresh();
  }

  protected async chooseCity() {
    const chosen = await this.stack.openModal('ChooseCityPage', this.city(), {
      transition: 'modal-from-right',
    });
    if (!chosen || chosen.cityCode === this.city().cityCode) return;
    this.city.set(chosen);
    // Makes enterCity look up the new city. It has to happen before the list is narrowed, or the
    // search would reuse the details of the former city.
    this.detail.set(undefined);
    // Districts and places belong to the former city.
    this.lookAround('', { ...everywhere, areaCodeArr: [], tradingAreaCodeArr: [], whereUsedArr: [] });
  }

  protected type(word: string) {
    this.searchWord.set(word);
    if (word) this.search(750);
    else this.resetSearchData();
  }

  protected search(wait = 0) {
    this.asked.next({ word: this.searchWord(), wait });
  }

  protected chooseSeachData({ title, location: { lat, lng } }: AddressSuggestion) {
    this.lookAround(title, { lat, lng, all: null });
  }

  protected resetSearchData() {
    this.lookAround('', everywhere);
  }

  protected closeCover() {
    this.suggests.set(false);
    this.filters().close();
  }

  private lookAround(place: string, fields: FilterMap<ParkFilter>) {
    // Comes first so that a late reply cannot open the suggestions again after the cover is
    // closed.
    this.asked.next(undefined);
    this.searchWord.set(place);
    this.selectWord.set(place);
    this.closeCover();
    this.list.narrow(fields);
  }

  private suggest({ word }: { word: string }) {
    return this.parks.profileSearchAddress(this.city().cityName, word);
  }

  /** Loads the details of a city before its first search. */
  private enterCity(): Observable<CityDetail> {
    // Later pages and searches in the same city take this short way, without a lookup or subsidy
    // requests.
    const known = this.detail();
    if (known) return of(known);
    return this.parks.getCityCodeByName(this.city().cityName).pipe(
      ifAny,
      // Where the server does not know the city's name, the code at hand is used.
      map((detail) => detail ?? { cityCode: this.city().cityCode }),
      tap((detail) => {
        this.detail.set(detail);
        // Brings the code in line with the name, which may have come from the phone's location
        // alone.
        this.city.update((city) => ({ ...city, cityCode: detail.cityCode }));
      }),
      switchMap((detail) => this.askForSubsidies(detail).pipe(endWith(detail))),
    );
  }

  /** The server expects a request for each use before the search, which waits for the replies only briefly. */
  private askForSubsidies({ cityCode }: CityDetail) {
    const fields = { ...this.list.filter(), cityCode };
    // The six requests run side by side and their replies are discarded. The stream completes when
    // all have ended or after 600 ms, and that completion lets endWith pass the details on to the
    // search.
    return merge(...subsidisedUses.map((use) => this.parks.listSubsidyConfig(fields, use))).pipe(
      takeUntil(timer(600)),
      ignoreElements(),
    );
  }
}
