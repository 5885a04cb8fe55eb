/*
 * Builds a fixed catalogue of parks and rooms at load and answers the searches of a visitor
 * looking for an office. Cities hold areas and landmarks, a table of known parks is turned into
 * full records, and rooms are generated by arithmetic on their position, so they come out the same
 * after each start. The searches filter this catalogue, leave out rooms that `holds` reports as
 * reserved, and count and price the parks by the rooms that remain. Address suggestions, room
 * pictures and a simple panorama page are served from here too.
 */
import type {
  AddressSuggestion,
  CityDetail,
  OfficeRoom,
  ParkFilter,
  RoomFilter,
  FoundPark,
} from '@/pages/park/parks.service';
import { parks } from '../accounts';
import { storeFile, storePicture } from '../files';
import { drawPanorama } from '../pictures';
import { Content, Filter, onAnyone, oneOf, pageOf, rowWith } from '../platform';

/**
 * `places` serves two purposes: it answers the address search and gives the parks of a city their
 * approximate position.
 */
interface City extends CityDetail {
  cityName: string;
  places: AddressSuggestion[];
}

/**
 * Lets the city table below list codes and names as short pairs.
 */
const areas = (...entries: [areaCode: string, areaName: string][]) =>
  entries.map(([areaCode, areaName]) => ({ areaCode, areaName }));
const tradingAreas = (...entries: [tradingAreaCode: string, tradingAreaName: string][]) =>
  entries.map(([tradingAreaCode, tradingAreaName]) => ({ tradingAreaCode, tradingAreaName }));
const place = (title: string, address: string, category: string, lat: number, lng: number) => ({
  title,
  address,
  category,
  location: { lat, lng },
});

/**
 * `cityCode` ties a city to the rows of `known`. The order of `places` matters as well, since
 * parks pick their landmark by position and would move on the map if it changed.
 */
const cities: City[] = [
  {
    cityName: '珠海市',
    cityCode: 'GD_ZHS',
    areas: areas(['XZ', '香洲区'], ['GX', '高新区'], ['HQ', '横琴新区'], ['JW', '金湾区'], ['DM', '斗门区']),
    tradingAreas: tradingAreas(['JD', '吉大'], ['GB', '拱北'], ['TJW', '唐家湾'], ['NP', '南屏科技园']),
    places: [
      place('珠海站', '广东省珠海市香洲区友谊路 2 号', '交通设施:火车站', 22.2151, 113.5498),
      place('珠海北站', '广东省珠海市高新区金凤路', '交通设施:火车站', 22.4045, 113.5428),
      place('南方软件园', '广东省珠海市高新区软件园路 1 号', '房产小区:产业园区', 22.3672, 113.5931),
      place('珠海大剧院', '广东省珠海市香洲区情侣中路野狸岛', '文化场馆:剧院', 22.2848, 113.5881),
      place('珠海市行政服务中心', '珠海市香洲区红山路 230 号', '政府机构', 22.2709, 113.5432),
    ],
  },
  {
    cityName: '广州市',
    cityCode: 'GD_GZS',
    areas: areas(['TH', '天河区'], ['HZ', '海珠区'], ['HP', '黄埔区'], ['PY', '番禺区']),
    tradingAreas: tradingAreas(['ZJXC', '珠江新城'], ['PZ', '琶洲'], ['KXC', '科学城']),
    places: [place('广州塔', '广东省广州市海珠区阅江西路 222 号', '旅游景点:观景塔', 23.1066, 113.3245)],
  },
  {
    cityName: '佛山市',
    cityCode: 'GD_FSS',
    areas: areas(['CC', '禅城区'], ['NH', '南海区'], ['SD', '顺德区']),
    tradingAreas: tradingAreas(['QDH', '千灯湖'], ['ZM', '祖庙']),
    places: [place('千灯湖公园', '广东省佛山市南海区灯湖东路', '旅游景点:公园', 23.0489, 113.1475)],
  },
  {
    cityName: '中山市',
    cityCode: 'GD_ZSS',
    areas: areas(['SQ', '石岐区'], ['HJ', '火炬开发区']),
    tradingAreas: [],
    places: [],
  },
  {
    cityName: '杭州市',
    cityCode: 'ZJ_HZS',
    areas: areas(['BJ', '滨江区'], ['QT', '钱塘区'], ['XH', '西湖区']),
    tradingAreas: tradingAreas(['JL', '江陵路'], ['XS', '下沙']),
    places: [
      place('杭州东站', '浙江省杭州市上城区全福桥路 2 号', '交通设施:火车站', 30.2909, 120.2128),
      place('江陵路地铁站', '浙江省杭州市滨江区江陵路', '交通设施:地铁站', 30.2122, 120.2184),
    ],
  },
  {
    cityName: '石家庄市',
    cityCode: 'SJZS',
    areas: areas(['CA', '长安区'], ['YH', '裕华区']),
    tradingAreas: tradingAreas(['WXGC', '万象天成']),
    places: [],
  },
];

/** City, area, trading area, name, address, rent in yuan a month, number of rooms. */
const known: [string, string, string, string, string, number, number][] = [
  ['GD_ZHS', 'XZ', 'JD', '海韵国际商务中心', '珠海市香洲区吉大景山路 188 号', 92, 26],
  ['GD_ZHS', 'GX', 'TJW', '唐家湾创新谷', '珠海市高新区唐家湾镇港湾大道 3888 号', 48, 14],
  ['GD_ZHS', 'HQ', '', '横琴国际科技创新中心', '珠海市横琴新区环岛东路 1889 号', 110, 32],
  ['GD_ZHS', 'XZ', 'NP', '南屏科技工业园', '珠海市香洲区屏东二路 8 号', 32, 9],
  [
    'GD_ZHS',
    'XZ',
    'GB',
    '粤港澳大湾区青年创新创业示范基地暨跨境电商产业集聚园（拱北口岸园区）',
    '珠海市香洲区拱北口岸广场南侧联安路 66 号粤海商务楼 A 座 1 至 12 层及裙楼（近拱北海关 & 珠海站）',
    76,
    12,
  ],
  ['GD_ZHS', 'GX', 'TJW', '明德科技园（珠海）', '珠海市高新区大学路 101 号', 55, 18],
  ['GD_ZHS', 'JW', '', '金湾航空产业服务中心', '珠海市金湾区金湖大道 1199 号', 38, 7],
  ['GD_ZHS', 'DM', '', '斗门智能制造产业园', '珠海市斗门区富山工业园雷蛛大道 68 号', 18, 11],
  ['GD_ZHS', 'XZ', 'JD', '九洲文创里', '珠海市香洲区九洲大道东 1152 号', 68, 6],
  ['GD_ZHS', 'GX', 'TJW', '港湾一号科创园', '珠海市高新区港湾大道科创路 1 号', 52, 21],
  ['GD_ZHS', 'HQ', '', '横琴澳门青年创业谷', '珠海市横琴新区环岛东路 1889 号创意谷', 85, 16],
  ['GD_ZHS', 'XZ', 'GB', '银都商务大厦', '珠海市香洲区粤海东路 1150 号', 88, 5],
  ['GD_ZHS', 'XZ', 'NP', '珠海大道物流仓储中心', '珠海市香洲区珠海大道南湾段 9 号', 24, 4],
  ['GD_ZHS', 'JW', '', '三灶生物医药园', '珠海市金湾区三灶镇定湾七路 18 号', 42, 8],
  ['GD_ZHS', 'XZ', '', '翠微跨境电商产业园', '珠海市香洲区翠微西路 268 号', 45, 10],
  ['GD_ZHS', 'GX', '', '金鼎软件创新基地', '珠海市高新区金鼎金峰西路 12 号', 36, 3],
  ['GD_ZHS', 'XZ', 'JD', '石花东路创意工场', '珠海市香洲区石花东路 77 号', 58, 2],
  ['GD_ZHS', 'DM', '', '井岸电子信息产业园', '珠海市斗门区井岸镇新青科技园 5 路', 16, 13],
  ['GD_ZHS', 'HQ', '', '华融琴海湾商务港', '珠海市横琴新区汇通三路 108 号', 128, 15],
  ['GD_ZHS', 'XZ', '', '前山河畔办公社区', '珠海市香洲区明珠南路 2021 号', 64, 1],
  ['GD_ZHS', 'GX', 'TJW', '淇澳智慧港', '珠海市高新区情侣北路 3333 号', 72, 6],
  ['GD_ZHS', 'JW', '', '平沙游艇工业城', '珠海市金湾区平沙镇怡乐路 188 号', 22, 5],
  ['GD_GZS', 'TH', 'ZJXC', '珠江新城环球商务港', '广州市天河区华夏路 26 号', 210, 24],
  ['GD_GZS', 'HZ', 'PZ', '琶洲数字经济创新园', '广州市海珠区新港东路 1168 号', 145, 17],
  ['GD_GZS', 'HP', 'KXC', '科学城加速器', '广州市黄埔区开源大道 11 号', 56, 19],
  ['GD_GZS', 'PY', '', '番禺节能科技园', '广州市番禺区迎宾路 832 号', 49, 8],
  ['GD_FSS', 'NH', 'QDH', '千灯湖金融创新中心', '佛山市南海区灯湖东路 20 号', 66, 11],
  ['GD_FSS', 'SD', '', '顺德设计城', '佛山市顺德区北滘镇三乐路 1 号', 40, 7],
  ['GD_FSS', 'CC', 'ZM', '岭南天地商务楼', '佛山市禅城区人民路 88 号', 73, 3],
  ['GD_ZSS', 'HJ', '', '火炬数码港', '中山市火炬开发区会展东路 16 号', 30, 9],
  ['ZJ_HZS', 'BJ', 'JL', '滨江创新产业园', '杭州市滨江区江陵路 1916 号', 78, 22],
  ['ZJ_HZS', 'QT', 'XS', '钱塘智慧谷', '杭州市钱塘区科技大道 188 号', 46, 15],
  ['ZJ_HZS', 'XH', '', '西溪云谷文创园', '杭州市西湖区文二西路 683 号', 95, 6],
];

/**
 * An entry may name several uses, separated by commas, and the search accepts a match with any of
 * them. "office" is listed twice and so turns up more often.
 */
const uses = ['office', 'office,shop', 'shop', 'workshop', 'depository', 'apartment', 'office'];
/**
 * The spelling counts, as filters compare these values exactly. A room with null here matches no
 * chosen orientation but still shows up when none is chosen.
 */
const orientations = ['sourth', 'east,sourth', 'north', 'west', 'inner', null];
const decorations = ['hardcover', 'paperback', 'rough'];
const types = [
  '写字楼,科技园区,孵化器',
  '产业园,厂房',
  '文创园区',
  '写字楼',
  '物流园区,仓储,厂房,综合体,保税区',
];
const buildings = ['A座', 'B座', '综合楼'];
/**
 * Stored once at load and shared by the rooms.
 */
const interiors = ['南向开间', '会议室', '开放工位', '前台', '标准厂房', '独立办公室'].map((caption) =>
  storePicture(caption, 'room'),
);

/**
 * `rent` is the monthly rent of a square metre whatever unit `price` is quoted in, which lets
 * rooms be filtered and compared on one scale.
 */
type Room = OfficeRoom & { decorationStatus: string; rent: number };

/** Whether a reservation still holds a room, by the room's id. */
export const holds = new Map<string, () => boolean>();
/**
 * A room without an entry is free. The stored function is asked each time, so a reservation can
 * lapse without its entry being removed from the map.
 */
export const isFree = (roomId: string) => !holds.get(roomId)?.();

/**
 * `start` is the park's position in `known`. Nothing is random, so an id given out earlier means
 * the same room after a restart.
 */
function roomsOf(parkId: string, rent: number, count: number, start: number) {
  return Array.from({ length: count }, (_, index): Room => {
    // Later figures are remainders of this seed. The first park's second room has seed 1: floor 8,
    // room code B座802, 423.5 square metres and a rent of 92 + 12 = 104.
    const seed = start * 5 + index;
    // Stays between 1 and 23.
    const floorNum = 1 + ((seed * 7) % 23);
    const building = oneOf(buildings, index);
    // Runs from 35 to 442 square metres, with 900 more for each ninth seed so that some rooms are
    // very large.
    const area = 35 + ((seed * 67) % 23) * 18.5 + (seed % 9 === 0 ? 900 : 0);
    // Adds 0 to 16 yuan in steps of 4 to the park's rent. The unit below is chosen by `start`, not
    // by the seed, so the rooms of one park are all quoted in the same unit.
    const ownRent = rent + ((seed * 3) % 5) * 4;
    // Some owners ask for a day's rent of a square metre, some for the month's of the whole room.
    const [priceUnit, price] = oneOf<[string, number]>(
      [
        ['priceUnitByMonth', ownRent],
        ['priceUnitByMonth', ownRent],
        ['priceUnitByMonth', ownRent],
        ['priceUnitByDay', Number((ownRent / 30).toFixed(2))],
        ['feeByMonth', Math.round(ownRent * area)],
      ],
      start,
    );
    // The number at the end of the id counts from 1 and is read again by `getOfficeRoomImgAm`.
    // Some rooms have no cover or no panorama, depending on their position, so the app has to cope
    // with null in both.
    return {
      id: `${parkId}-room-${index + 1}`,
      roomCode: `${building}${floorNum}${String(1 + (seed % 12)).padStart(2, '0')}`,
      cover: index % 6 === 5 ? null : oneOf(interiors, seed).requestLink,
      projectId: index % 4 === 1 ? `panorama-${parkId}-${index + 1}` : null,
      lumeskPulish: index % 8 === 5 ? 0 : 1,
      roomArea: area,
      orientation: oneOf(orientations, seed),
      floorNum,
      whereUsed: oneOf(uses, seed),
      decorationStatus: oneOf(decorations, seed),
      price,
      rent: ownRent,
      priceUnit,
      waiverMoney: Math.round(ownRent * area * 1.2),
      parkId,
      adminUserId: `park-admin-${parkId}`,
      buildingId: `${parkId}-${building}`,
      buildingName: building,
      deposit: 500 + (seed % 4) * 500,
      depositOverdueDay: 7,
    };
  });
}

/**
 * Keeps the codes the search filters by, and the rooms, which are removed before a park is sent.
 */
interface Park extends FoundPark {
  cityCode: string;
  areaCode: string;
  tradingAreaCode: string;
  lat: number;
  lng: number;
  rooms: Room[];
}

/**
 * The position in `known` decides nearly everything that the table does not state. Reordering its
 * rows therefore changes ids, pictures, coordinates and rooms.
 */
export const finderParks = known.map(
  ([cityCode, areaCode, tradingAreaCode, parkName, address, rent, count], index): Park => {
    // A park that also exists among the accounts' parks keeps that id, so both sides refer to the
    // same park. The match is by exact name.
    const id = parks.find(({ name }) => name === parkName)?.id ?? `finder-park-${index + 1}`;
    const supported = index % 3 === 0;
    // Takes between none and five pictures: the first park gets 4, the second 5 and the third 0.
    const pictures = ['大堂', '园区广场', '会议中心', '停车场', '空中花园'].slice(0, (index + 4) % 6);
    // Undefined when the city has fewer places than this position asks for; the fixed coordinates
    // below then stand in.
    const near = cities.find((city) => city.cityCode === cityCode)?.places[index % 5]?.location;
    // Shifts the park a little from its landmark so that parks sharing one do not coincide. The
    // first park lies at 22.2151 - 3 × 0.0062 = 22.1965.
    const lat = (near?.lat ?? 22.5) + ((index % 7) - 3) * 0.0062;
    const lng = (near?.lng ?? 113.4) + ((index % 4) - 2) * 0.0071;
    // Remainders of the position leave gaps on purpose in the data: positions 8, 17 and 26 have no
    // park type, 7, 15, 23 and 31 no cover, and 6, 13, 20 and 27 no introduction.
    return {
      id,
      parkName,
      cityCode,
      areaCode,
      tradingAreaCode,
      address,
      parkTypeName: index % 9 === 8 ? null : oneOf(types, index),
      cover: index % 8 === 7 ? null : storePicture(parkName.slice(0, 14), 'place').requestLink,
      pictureAttachments: pictures.map((caption) => storePicture(caption, 'place')),
      projectId: index % 2 ? null : `panorama-${id}`,
      lumeskPulish: index % 8 === 4 ? 0 : 1,
      nineCouponTag: supported ? 1 : null,
      subsidyQuota: supported ? 50 - index : 0,
      receivedSubsidyNum: supported ? 12 + index : 0,
      subsidyTotalNum: supported ? 38 - index : 0,
      maxSubsidyMoney: supported ? 2250 : 0,
      openTime: `${2008 + (index % 14)}年${1 + (index % 12)}月`,
      proportion: 12000 + index * 3150,
      contactPerson: oneOf(['陈经理', '李小姐', '黄先生'], index),
      contactPhone: `400-82${String(20010 + index * 37)}`,
      intro:
        index % 7 === 6
          ? null
          : `${parkName}配有会议中心、员工餐厅和人才公寓，由专业团队提供工商注册、政策申报与物业服务。园区周边公交线路密集，步行即可到达银行、便利店和公共停车场。`,
      latitude: lat,
      longitude: lng,
      lat,
      lng,
      rooms: roomsOf(id, rent, count, index),
    };
  },
);

// Needs the full name as in the table, including 市. An unknown name gives an empty reply.
onAnyone('GET rest/portal/user/getCityDetailByName', ({ query }) =>
  cities.find(({ cityName }) => cityName === query['cityName']),
);

/** The app sends a request for each use and ignores the replies. */
onAnyone('POST rest/portal/subsidy2WeChat/listSubsidyConfig', () => []);

/** Whether a value lies in a range such as "50-80". Without a range any value does. */
function isWithin(value: number, range: string | null | undefined) {
  // "50-80" gives 50 and 80, and both ends are included. A single number such as "500" sets only
  // the lower end, as the upper one defaults to Infinity.
  const [low = 0, high = Infinity] = range ? range.split('-').map(Number) : [];
  return value >= low && value <= high;
}
/**
 * A missing or empty selection accepts anything. Otherwise one of the values being among the
 * wanted ones is enough, so "office,shop" is found under either use.
 */
const isAmong = <Value>(wanted: Value[] | null | undefined, ...values: Value[]) =>
  !wanted?.length || values.some((value) => wanted.includes(value));

type ParkFields = Partial<ParkFilter>;
/**
 * All conditions must hold. The range is compared with `rent` and not `price`, as a price may be
 * per day or for the whole room. Passing 'unlimited' as a second value lets any room through when
 * the filter contains that choice.
 */
const suits = (room: Room, filter: ParkFields) =>
  isFree(room.id) &&
  isWithin(room.rent, filter.floorPriceArr) &&
  isWithin(Number(room.roomArea), filter.acreageArr) &&
  isAmong(filter.whereUsedArr, ...String(room.whereUsed).split(',')) &&
  isAmong(filter.decorationStatusArr, room.decorationStatus, 'unlimited') &&
  isAmong(filter.floorNumSpecialArr, Number(room.floorNum));

/**
 * Treats the surface as flat, with 111 km to a degree, which is enough within a city. Degrees of
 * longitude shrink with the cosine of the latitude: at 22.2 degrees, 0.01 of latitude is 1110 m
 * but 0.01 of longitude only about 1028 m.
 */
function metresBetween(one: { lat: number; lng: number }, other: { lat: number; lng: number }) {
  const north = (one.lat - other.lat) * 111_000;
  const east = (one.lng - other.lng) * 111_000 * Math.cos((one.lat * Math.PI) / 180);
  return Math.round(Math.hypot(north, east));
}

onAnyone<Filter<ParkFields>>('POST rest/profile/park/listAmWithRoomCount', ({ body }) => {
  const { map = {} } = body;
  // Distances are measured only when both coordinates are given and `all` is not set. Without a
  // centre each park's distance is 0.
  const centre = map.all == null && map.lat && map.lng ? { lat: map.lat, lng: map.lng } : undefined;
  // The city is required: without a code nothing matches, whereas areas and trading areas may be
  // left open.
  const found = finderParks
    .filter(
      (park) =>
        park.cityCode === map.cityCode &&
        isAmong(map.areaCodeArr, park.areaCode) &&
        isAmong(map.tradingAreaCodeArr, park.tradingAreaCode),
    )
    .map(({ rooms, ...park }) => {
      // `roomCount` and `floorPrice` describe only the rooms that pass the filter. With none left
      // the minimum would be Infinity, but the filter after this step drops such parks.
      const suitable = rooms.filter((room) => suits(room, map));
      const metres = centre ? metresBetween(centre, park) : 0;
      return {
        ...park,
        metres,
        roomCount: suitable.length,
        floorPrice: Math.min(...suitable.map(({ rent }) => rent)),
        fromKeyWordSearch: !!centre,
        distance: metres < 1000 ? `${metres}米` : `${(metres / 1000).toFixed(1)}公里`,
      };
    })
    .filter(({ roomCount }) => roomCount);
  // With a centre the nearest parks come first, unless the request names a sort of its own, which
  // wins because `body` is spread last.
  return pageOf(found, centre ? { sort: 'metres', ...body } : body);
});

/**
 * Searches the rooms of all parks and gives undefined when none has the id, so callers must allow
 * for that.
 */
export const roomOf = (id: string | undefined) =>
  finderParks.flatMap(({ rooms }) => rooms).find((room) => room.id === id);

export function findPark(id: string | undefined) {
  // Copies the park without its rooms, which keeps the reply small and the room records in here.
  const { rooms: _, ...details } = rowWith(finderParks, id);
  return details;
}
onAnyone('GET rest/profile/park/getPark', ({ query }) => findPark(query['parkId']));

onAnyone<Filter<RoomFilter>>('POST rest/profile/officeRoom/listAm', ({ body }) => {
  const { parkId, orientationArr, floorNumSpecialArr } = body.map ?? {};
  // An unknown park gives an empty page, not an error.
  const rooms = finderParks.find(({ id }) => id === parkId)?.rooms ?? [];
  // Reserved rooms are left out here as well. Ten rooms make a page unless the body asks for
  // another size.
  return pageOf(
    rooms.filter(
      (room) =>
        isFree(room.id) &&
        isAmong(orientationArr, ...String(room.orientation).split(',')) &&
        isAmong(floorNumSpecialArr, Number(room.floorNum)),
    ),
    { pageSize: 10, ...body },
  );
});

// The number at the end of the room id decides how many pictures are skipped: room 6 skips 6 % 4 =
// 2 and shows the other four. Without a number none is skipped, and an unknown room yields
// pictures alone.
onAnyone('GET rest/profile/officeRoom/getOfficeRoomImgAm', ({ query }) => ({
  ...roomOf(query['id']),
  pictureAttachments: interiors.slice(Number(/\d+$/.exec(query['id'] ?? '')) % 4),
}));

onAnyone('GET rest/profile/search/address/get', ({ query }) => {
  const keyword = query['keyword'] ?? '';
  const city = cities.find(({ cityName }) => cityName === query['region']);
  // The keyword may occur anywhere in the title or address. An empty one is answered with an empty
  // list, as it would otherwise match each place of the city.
  return {
    objects: keyword
      ? city?.places.filter(({ title, address }) => `${title}${address}`.includes(keyword))
      : [],
  };
});

/**
 * One drawing serves as the thumbnail of any project and as the background of the panorama page
 * below.
 */
const thumbnail = storeFile('全景.svg', drawPanorama());
// The link is sent without its first character, the same form that the page below puts after
// "../". Without a project id the reply is empty.
onAnyone('GET rest/lumesk/krpano/getFirstThumbByProjectId', ({ query }) =>
  query['projectId'] ? thumbnail.requestLink.slice(1) : undefined,
);

/** The panorama server's page: a round view that turns by itself and under a finger. */
onAnyone(
  'GET lumesk/project-view',
  () =>
    new Content(
      'text/html; charset=utf-8',
      `<!doctype html><meta name="viewport" content="width=device-width"><title>全景</title>
      <style>body { margin: 0; height: 100vh; background: url(../${thumbnail.requestLink.slice(1)}) 0 / auto 100%; touch-action: none }</style>
      <script>let x = 0, held; const body = document.documentElement;
      const draw = () => document.body.style.backgroundPositionX = x + 'px';
      addEventListener('pointerdown', () => held = true); addEventListener('pointerup', () => held = false);
      addEventListener('pointermove', (event) => { if (held) { x += event.movementX; draw(); } });
      setInterval(() => { if (!held) { x -= 1; draw(); } }, 30);</script>`,
    ),
);
