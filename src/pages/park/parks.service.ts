import { Injectable, inject } from '@angular/core';
import { map } from 'rxjs';
import { AttachmentRecord } from '@/kit/attachment';
import { CodeLabel } from '@/kit/code-label';
import { FilterMap, PageRequest, rowsIn, silent, successful, untold } from '@/kit/replies';
import { SysConfigs } from '@/kit/sys-configs';
import { untilItComes } from '@/kit/until-it-comes';
import { ServerCalls } from '@/providers/server-calls';

/** Servers write flags and codes as numbers or as texts. */
type Flag = number | string | null;

export interface ParkRecord {
  id: string;
  parkName?: string | null;
  /** The types of the park, joined by commas. */
  parkTypeName?: string | null;
  cover?: string | null;
  pictureAttachments?: AttachmentRecord[] | null;
  /** The park's panorama, and whether it can be seen yet. */
  projectId?: string | null;
  lumeskPulish?: Flag;
  /** Whether tenants get a discount and subsidies here. */
  nineCouponTag?: unknown;
  subsidyQuota?: number | null;
  receivedSubsidyNum?: number | null;
  address?: string | null;
  /** In the coordinates of Baidu's maps. */
  longitude?: number | string | null;
  latitude?: number | string | null;
  openTime?: string | null;
  /** In square metres. */
  proportion?: number | null;
  contactPerson?: string | null;
  contactPhone?: string | null;
  intro?: string | null;
}

/** A park in the results of a search. */
export interface FoundPark extends ParkRecord {
  roomCount?: number | null;
  /** The lowest rent, in yuan for a square metre and month. */
  floorPrice?: number | null;
  /** Set in a search around a place. `distance` says how far away that is, such as "850米". */
  fromKeyWordSearch?: unknown;
  distance?: string | null;
  subsidyTotalNum?: number | null;
  maxSubsidyMoney?: number | null;
}

/** A room to let. */
export interface OfficeRoom {
  id: string;
  roomCode?: string | null;
  cover?: string | null;
  projectId?: string | null;
  lumeskPulish?: Flag;
  roomArea?: number | null;
  /** Codes, joined by commas. */
  orientation?: string | null;
  floorNum?: number | string | null;
  /** Codes, joined by commas. */
  whereUsed?: string | null;
  price?: number | null;
  priceUnit?: string | null;
  /** What a tenant saves at least, in yuan, where the park gives a discount. */
  waiverMoney?: number | null;
  parkId?: string | null;
  parkName?: string | null;
  /** Who manages the park. */
  adminUserId?: string | null;
  buildingId?: string | null;
  buildingName?: string | null;
  /** What a reservation costs, in yuan, and for how many days it holds. */
  deposit?: number | null;
  depositOverdueDay?: number | null;
}

export interface CityDetail {
  cityCode: string;
  areas?: { areaCode: string; areaName: string }[] | null;
  tradingAreas?: { tradingAreaCode: string; tradingAreaName: string }[] | null;
}

/** A place around which parks can be searched. */
export interface AddressSuggestion {
  title: string;
  address?: string | null;
  /** Such as "交通设施:火车站". */
  category?: string | null;
  location: { lat: number; lng: number };
}

/** The filter of the park search. Ranges are texts such as "50-80". */
export interface ParkFilter {
  cityCode: string;
  areaCodeArr: string[];
  tradingAreaCodeArr: string[];
  floorPriceArr: string;
  acreageArr: string;
  whereUsedArr: string[];
  floorNumSpecialArr: number[];
  decorationStatusArr: string[];
  /** 1, or null in a search around a place. */
  all: 1 | null;
  lat: number;
  lng: number;
}

export interface RoomFilter {
  parkId: string;
  orientationArr: string[];
  floorNumSpecialArr: number[];
}
export interface RoomOrder {
  sort: 'roomArea' | 'price';
  dir: 'asc' | 'desc';
}

/** The server expects every field, also those that this app never filters by. */
const anyPark = {
  cityCode: '',
  orientationArr: [],
  floorNumSpecialArr: [],
  parkTypeArr: [],
  parkName: null,
  nineCouponTag: null,
  areaCode: null,
  areaCodeArr: [],
  tradingAreaCodeArr: [],
  floorPriceArr: '',
  acreageArr: '',
  whereUsedArr: [],
  decorationStatusArr: [],
  canReserve: 1,
  priceUnit: 'unitForMonth',
  all: 1,
  id: null,
  whereUsed: '',
};

@Injectable({ providedIn: 'root' })
export class ParksService {
  private readonly sysConfigs = inject(SysConfigs);
  private readonly portal = new ServerCalls('SERVER_PORTAL');
  private readonly profile = new ServerCalls('SERVER_PROFILE');
  private readonly panoramas = new ServerCalls('SERVER_LUMESK', 'krpano/');

  getParkList(page: PageRequest, filter: FilterMap<ParkFilter>) {
    const body = { ...page, map: { ...anyPark, ...filter } };
    return this.profile.postRows<FoundPark>('park/listAmWithRoomCount', body);
  }

  getCityCodeByName(cityName: string) {
    return this.portal.get<CityDetail>('user/getCityDetailByName', { cityName }, silent);
  }

  /** Nothing depends on the reply, so a failure shows no alert. */
  listSubsidyConfig(filter: FilterMap<ParkFilter>, whereUsed: string) {
    return this.portal.post(
      'subsidy2WeChat/listSubsidyConfig',
      { ...anyPark, ...filter, whereUsed },
      { ...silent, ...untold },
    );
  }

  /** Refusals show no alert, but reach the caller: the park finder has its own view of them. */
  profileSearchAddress(region: string, keyword: string) {
    const headers = { ...silent.headers, 'is-not-alert': 'true' };
    const query = { region, keyword, pageIndex: 1, pageSize: 15 };
    return this.profile.get<{ objects?: AddressSuggestion[] | null }>('search/address/get', query, {
      headers,
    });
  }

  /** What rooms can be used for. */
  searchDatadicts() {
    const body = { parentCode: 'whereUsed', ext1: 1 };
    return untilItComes((options) =>
      this.profile
        .post<{ dataCode: string; dataName: string }[]>('datadict/searchDatadicts', body, options)
        .pipe(successful),
    ).pipe(
      map((uses) =>
        rowsIn(uses).map(({ dataCode, dataName }): CodeLabel => ({ code: dataCode, label: dataName })),
      ),
    );
  }

  getParkDetail(parkId: string) {
    return this.profile.get<ParkRecord>('park/getPark', { parkId });
  }

  getParkRoom({ page, silently }: PageRequest, order: RoomOrder, filter: RoomFilter) {
    const map = { ...filter, canReserve: 1, orientation: '', floorNum: '' };
    return this.profile.postRows<OfficeRoom>('officeRoom/listAm', { page, silently, ...order, map });
  }

  getParkRoomImg(id: string) {
    return this.profile.get<{ pictureAttachments?: AttachmentRecord[] | null }>(
      'officeRoom/getOfficeRoomImgAm',
      { id },
    );
  }

  /** The path of a panorama's first picture on the server, if there is one. */
  get3DThumb(projectId: string | null | undefined) {
    return this.panoramas.get<string>('getFirstThumbByProjectId', { projectId });
  }

  panoramaAddress(projectId: string) {
    return `${this.sysConfigs.SERVER_HOST}lumesk/project-view?${new URLSearchParams({ projectId })}`;
  }
}
