/*
 * Loads a park and, once it has arrived, its panorama picture and its rooms. Entering the page
 * also asks for the login status and, for a signed-in user, whether the park is a favourite.
 * `keep` switches that mark and cancels a look-up that is still running, so that an older reply
 * cannot overwrite the change. The rooms depend on the park's id, the order and the chosen filter;
 * a new order has to be followed by a refresh. Booking a room and the park's facts lead to the
 * login page when nobody is signed in.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Subject, finalize, of, switchMap, takeUntil, tap } from 'rxjs';
import { FilterButton } from '@/components/filter-button/filter-button';
import { SearchControl } from '@/components/search-content/search-control';
import { codeToLabel } from '@/kit/code-label';
import { DictConstants } from '@/kit/dict-constants';
import { Loaded } from '@/kit/loaded';
import { PagedList } from '@/kit/paged-list';
import { rowsIn, silent, successful } from '@/kit/replies';
import { SysConfigs } from '@/kit/sys-configs';
import { PageStack } from '@/navigation/page-stack';
import { emptyValue } from '@/pipes/empty-value';
import { SumPipe } from '@/pipes/sum';
import { accepted } from '@/providers/accepted';
import { AppConfigService } from '@/providers/app-config-service';
import { DataDictService } from '@/providers/data-dict-service';
import { Dialogs } from '@/providers/dialogs';
import { ToastMessageService } from '@/providers/toast-message-service';
import { WeChatSharing } from '@/providers/wechat-sharing';
import { Cover, defaultPicture } from '@/widgets/cover/cover';
import { Icon } from '@/widgets/icon/icon';
import { ListContent } from '@/widgets/list-content/list-content';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { Slides } from '@/widgets/slides/slides';
import { FavoriteRecord, FavoritesService } from '../favorites.service';
import { returnFloorValue } from '../floors';
import { MapApps } from '../map-apps';
import { OfficeRoom, ParkRecord, ParksService, RoomOrder } from '../parks.service';

/** What rooms are filtered by: a range of floors and an orientation. */
interface RoomChoice {
  /**
   * A range such as "1-3", which `returnFloorValue` turns into single floors for the request.
   */
  floorNum: string;
  orientation: string;
}

/**
 * Partial, so that the compiler makes `unitOf` deal with a unit that is not listed here.
 */
const priceUnits: Partial<Record<string, string>> = {
  priceUnitByMonth: '元/㎡·月',
  priceUnitByDay: '元/㎡·天',
  feeByMonth: '元/月',
};

/** A park for those who look for a room: its pictures, what it offers and its rooms to let. */
@Component({
  selector: 'page-park-detail',
  imports: [Cover, FilterButton, Icon, ListContent, LoadFailed, Slides, SumPipe],
  templateUrl: './park-detail.html',
  styleUrl: './park-detail.scss',
})
export class ParkDetailPage {
  /** The park. */
  readonly id = input('');
  private readonly parks = inject(ParksService);
  private readonly favorites = inject(FavoritesService);
  private readonly appConfig = inject(AppConfigService);
  private readonly dictionary = inject(DataDictService);
  private readonly sysConfigs = inject(SysConfigs);
  private readonly mapApps = inject(MapApps);
  private readonly sharing = inject(WeChatSharing);
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(ToastMessageService);
  private readonly whenAccepted = accepted();
  protected readonly stack = inject(PageStack);

  /**
   * Both follow-up requests hang on the park's reply, so a reply without a park starts neither.
   * They run again with each load, which means at each entry to the page.
   */
  protected readonly park = new Loaded<ParkRecord>(
    () =>
      this.parks.getParkDetail(this.id()).pipe(
        successful,
        tap((park) => {
          if (!park) return;
          this.get3DThumb(park);
          this.rooms.refresh();
        }),
      ),
    this.id,
  );
  /**
   * Shows three types at most. The filter drops empty parts, so "a,,b" gives two types, and a
   * missing name gives none instead of one empty label.
   */
  protected readonly parkTypeList = computed(() =>
    (this.park.value()?.parkTypeName ?? '').split(',').filter(Boolean).slice(0, 3),
  );
  /** Whether the park offers subsidies and has some left. */
  protected readonly isSubsidised = computed(() => {
    const park = this.park.value();
    return !!park?.nineCouponTag && Number(park.subsidyQuota) > 0;
  });

  /**
   * The cover comes first, or the default picture where it is missing or empty, so the list has at
   * least one entry. The cover has a single address, which serves as thumbnail and as full
   * picture.
   */
  protected readonly pictures = computed(() => {
    const { cover, pictureAttachments } = this.park.value() ?? {};
    const first = cover || defaultPicture;
    return [{ thumbnailLink: first, requestLink: first }, ...rowsIn(pictureAttachments)];
  });
  protected readonly shown = signal(0);
  protected readonly isScrolled = signal(false);
  /**
   * The address of the panorama's picture, not of the panorama itself. `openAlbum` passes it on to
   * the album.
   */
  protected readonly lumeskUrl = signal('');
  protected readonly showsPanorama = signal(false);

  /** Starts with what the phone knows, since the server's answer can come late. */
  protected readonly signedIn = signal(!!this.appConfig.user().id);
  private readonly favorite = signal<FavoriteRecord | undefined>(undefined);
  /**
   * A record alone is not enough, because a cancelled favourite keeps its record with another
   * status. `String` lets the status be the number 1 or the text "1".
   */
  protected readonly isKept = computed(
    () => !!this.favorite()?.id && String(this.favorite()?.status) === '1',
  );
  /** Cancels a running look-up of the favourite: its reply would undo the change. */
  private readonly changes = new Subject<void>();
  /**
   * True from the tap until the call has ended, so that a second tap cannot send the opposite
   * request meanwhile.
   */
  private isChanging = false;

  /**
   * Read when a page of rooms is requested. Setting it loads nothing by itself.
   */
  protected readonly order = signal<RoomOrder>({ sort: 'roomArea', dir: 'asc' });
  protected readonly sorts = [
    { sort: 'roomArea', label: '面积' },
    { sort: 'price', label: '价格' },
  ] as const;
  /**
   * The request wants arrays, so a single choice is wrapped and a missing one becomes an empty
   * array. The floors "1-3" are sent as 1, 2 and 3.
   */
  protected readonly rooms = new PagedList<OfficeRoom, RoomChoice>(
    (page, { floorNum, orientation }) =>
      this.parks.getParkRoom(page, this.order(), {
        parkId: this.id(),
        orientationArr: orientation ? [orientation] : [],
        floorNumSpecialArr: floorNum ? returnFloorValue(floorNum) : [],
      }),
    { pageSize: '' },
  );
  protected readonly controls = computed((): SearchControl<RoomChoice>[] => [
    {
      type: 'selectonly',
      text: '楼层',
      key: 'floorNum',
      options: this.dictionary.getDataDicts('search-floor'),
    },
    { type: 'selectonly', text: '朝向', key: 'orientation', options: DictConstants.orientation },
  ]);
  /**
   * Empty until the dictionary arrives; `factsOf` reads it to put a name to a room's use.
   */
  private readonly uses = toSignal(this.parks.searchDatadicts(), { initialValue: [] });

  ionViewWillEnter() {
    this.park.load();
    // `switchMap` drops the look-up for an older status when a new one comes. `takeUntil` stands
    // last, so it ends the status and the look-up together. Without a sign-in or an id the
    // favourite becomes undefined.
    this.appConfig
      .getLoginStatus()
      .pipe(
        tap((signedIn) => this.signedIn.set(signedIn)),
        switchMap((signedIn) =>
          signedIn && this.id()
            ? this.favorites.getUserFavoriteForApp(this.id()).pipe(successful)
            : of(undefined),
        ),
        takeUntil(this.changes),
      )
      .subscribe((favorite) => this.favorite.set(favorite));
  }

  protected keep(park: ParkRecord) {
    if (this.isChanging) return;
    this.isChanging = true;
    // Has to come before the call: a look-up that was sent earlier may answer later, with the old
    // status.
    this.changes.next();
    const favorite = this.favorite();
    // Cancelling needs the record that is held. Keeping passes it along as well, if there is one,
    // so a park that was cancelled before is kept again with its old record.
    const [call, outcome] =
      favorite && this.isKept()
        ? [this.favorites.cancelBookMark(favorite, silent), '取消收藏成功']
        : [this.favorites.bookMark(park, favorite), '收藏成功'];
    // `finalize` also runs after an error, so a failed call frees the button too. The favourite
    // and the toast change only in the subscriber, that is after a reply.
    call
      .pipe(
        this.whenAccepted,
        finalize(() => (this.isChanging = false)),
      )
      .subscribe((changed) => {
        // The reply to a cancellation may lack the record, whose id is needed to keep the park again.
        this.favorite.set(changed ?? { ...favorite, status: 0 });
        this.toasts.showInfoString(outcome);
      });
  }

  protected share({ id, parkName, nineCouponTag, cover }: ParkRecord) {
    // `URLSearchParams` encodes the values. The user's id goes along with the link, and stays
    // empty when nobody is signed in.
    const query = new URLSearchParams({ parkId: id, userId: this.appConfig.user().id ?? '' });
    const card = {
      title: nineCouponTag ? `${parkName}，为创业者减负` : (parkName ?? ''),
      description: nineCouponTag ? '首年租金减免10%，再给高达2250元租金补贴' : '邀请您入驻',
      thumbnail: cover ? this.sysConfigs.fileAddress(cover) : '',
      link: `${this.sysConfigs.SERVER_HOST}officeroom?${query}`,
    };
    // `offer` takes an observable, so the finished card is wrapped with `of`.
    void this.sharing.offer(of(card));
  }

  protected view(photos: readonly { requestLink: string }[], initialSlide = 0) {
    void this.stack.openModal('PhotoGalleryModal', {
      photos: photos.map(({ requestLink }) => ({ url: requestLink })),
      initialSlide,
    });
  }

  protected openAlbum(park: ParkRecord) {
    void this.stack.push('ParkBooksPage', { picList: this.pictures(), lumesk: this.lumeskUrl(), park });
  }

  /**
   * Opens the panorama only if the park has a project and its flag is 1, as number or text;
   * otherwise a dialog says that there is none yet.
   */
  protected threeShow({ projectId, lumeskPulish }: Pick<ParkRecord, 'projectId' | 'lumeskPulish'>) {
    if (projectId && String(lumeskPulish) === '1')
      void this.stack.push('LumeskViewPage', { url: this.parks.panoramaAddress(projectId) });
    else void this.dialogs.confirm('暂未上传3D全景');
  }

  protected openLocationList(park: ParkRecord) {
    if (this.signedIn()) void this.mapApps.offer(park);
  }

  protected toParkInfo() {
    void (this.signedIn()
      ? this.stack.push('ParkInfoPage', { id: this.id() })
      : this.stack.push('LoginUser'));
  }

  protected chooseRoomFilter(sort: RoomOrder['sort']) {
    // The direction flips with each call, also when the column changes. From area ascending, a tap
    // on price gives price descending, and a second one price ascending.
    this.order.update(({ dir }) => ({ sort, dir: dir === 'asc' ? 'desc' : 'asc' }));
    this.rooms.refresh();
  }

  protected factsOf({ roomArea, orientation, floorNum, whereUsed }: OfficeRoom) {
    return [
      `面积: ${roomArea ?? ''}m²`,
      `朝向: ${emptyValue(codeToLabel(orientation, DictConstants.orientation))}`,
      `楼层: ${floorNum ?? ''}楼`,
      `用途: ${emptyValue(codeToLabel(whereUsed, this.uses()))}`,
    ].join(' / ');
  }

  /**
   * A missing or unlisted unit gives an empty text, so that "undefined" does not appear behind the
   * price.
   */
  protected unitOf({ priceUnit }: OfficeRoom) {
    return priceUnits[priceUnit ?? ''] ?? '';
  }

  protected showRoomPic({ id }: OfficeRoom) {
    this.parks
      .getParkRoomImg(id)
      .pipe(successful)
      .subscribe((room) => {
        // The pictures are fetched on the tap. A room without any opens no gallery.
        const photos = rowsIn(room?.pictureAttachments);
        if (photos.length) this.view(photos);
      });
  }

  protected roomReserve(room: OfficeRoom) {
    // The room is copied and the park's name added, since the booking page gets only this one
    // object.
    const parkName = this.park.value()?.parkName;
    void (this.signedIn()
      ? this.stack.push('RoomReservePage', { data: { ...room, parkName } })
      : this.stack.push('LoginUser'));
  }

  private get3DThumb({ projectId }: ParkRecord) {
    // A reply without a link clears the address, so a picture from an earlier load does not stay.
    this.parks
      .get3DThumb(projectId)
      .pipe(successful)
      .subscribe((link) => this.lumeskUrl.set(link ? this.sysConfigs.fileAddress(link) : ''));
  }
}
