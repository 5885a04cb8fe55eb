/*
 * Serves a small shopping mall from memory: shops are parsed from a text outline at load, and
 * handlers registered with `on` browse them, fill a cart and place orders. An order is created
 * unfinished, from a single item or from cart lines, then receives the visitor's details and is
 * completed, either at once for payment at the shop or by a callback given to `newOrder`.
 * Completion is what takes the ordered lines out of the cart and lets the order appear in the
 * purchase and sales lists. Buyer and shop owner are compared as `Account` objects, by identity. A
 * loop at the end seeds past orders through the same `addOrder` that the handlers use.
 */
import { roundDecimal } from '@/kit/money';
import type {
  GoodsPrice,
  OrderLine,
  OrderSubmission,
  ParkMallCartLine,
  ParkMallCommodity,
  ParkMallMerchant,
  ParkMallOrder,
  ParkMallOrderRow,
} from '@/pages/park-shop/park-shop.service';
import { Account, accounts, firstTenant, perAccount } from '../accounts';
import { day } from '../clock';
import { storePicture } from '../files';
import { newOrder } from '../orders';
import { codeAddress } from '../pictures';
import { Refusal, matching, newId, on, oneOf, pageOf, rowWith } from '../platform';

/**
 * The server's own record of a shop. `owner` and `goods` are blanked by `shown` before a shop is
 * sent to the app.
 */
interface Shop extends ParkMallMerchant {
  tel: string;
  createTime: number;
  owner?: Account;
  /** Whether its account for online payments has been approved. */
  takesPayments: boolean;
  goods: ParkMallCommodity[];
}

/** Each shop with its place, its motto and its goods; a second price is the discounted one. */
const outline = `
云帆咖啡｜3幢1楼大堂东侧｜现磨咖啡，办公室十分钟送达不如自己走一趟｜美式咖啡 18 15、拿铁 24、燕麦拿铁 28 25.5、手冲耶加雪菲 38、巴斯克芝士蛋糕 26.8、可颂 12.9 9.9
禾味轩｜2幢负一层美食广场 B12｜家常小炒，现点现做｜红烧肉套餐 32 28.8、番茄牛腩套餐 36、小炒黄牛肉 42、时令蔬菜 12、酸辣土豆丝 10、例汤 3.3、米饭 2、酸梅汤 8 6、杭椒牛柳 39、糖醋里脊 35 31.5、麻婆豆腐 16、清蒸鲈鱼 58、蒜蓉西兰花 18、宫保鸡丁 29.9、干锅花菜 24、油焖春笋 32、葱油拌面 15、片儿川 19.9 16.6、虾爆鳝面 38、三丁包 4.5、小笼包 18、皮蛋瘦肉粥 9、银耳羹 8、东坡肉 26、龙井虾仁 68 59.9
鲜果时光｜3幢1楼连廊｜每天清晨到货，不新鲜包退｜阳光玫瑰葡萄 39.9 29.9、丹东草莓 45、海南芒果 19.8、现切果盒 15 12
滨江创新产业园员工福利与办公用品综合服务中心（含企业团购）｜服务中心附楼2层201至208室，出电梯右转到底｜办公用品、节日福利与企业团购一站式采购，开具增值税专用发票｜A4复印纸（80克，500张一包，每箱五包，支持双面高速打印） 129 109、中性笔 2.5、文件夹 6.8、订书机 15.9
晨光图书｜5幢1楼｜读书、喝茶、发呆｜设计心理学 59 47.2、棉布书签 9.9
绿萝花坊｜1幢1楼东门｜绿植租摆与鲜花预订｜绿萝 25、发财树 168 138、每周鲜花 49.9
速洁干洗｜2幢1楼｜早送晚取｜衬衫清洗 12、西装套装 45 38、羽绒服 55
乐动健身｜体育中心3层｜下班流汗，上班不累｜单次卡 39、月卡 299 259
小满茶饮｜4幢1楼｜｜茉莉奶绿 16、杨枝甘露 22 18.8、柠檬茶 14
眼镜工坊｜2幢1楼｜免费验光｜防蓝光镜片 299 239、眼镜清洗 0.1
极客数码｜5幢2楼｜数码配件与手机快修｜数据线 29、无线鼠标 89 69、手机贴膜 35
萌宠驿站｜北门西侧｜出差寄养，天天视频｜洗护 88、寄养一天 60 50
桂语便利店｜3幢负一层｜营业到深夜｜饭团 5.5、关东煮 3、矿泉水 2
食光烘焙｜筹备中｜即将开业，敬请期待｜
`;

/**
 * Keyed by the exact shop name in the outline, so renaming a shop there cuts it off from its
 * owner. Shops not listed here have no owner, and only the buyer can then open their orders.
 */
const owners: Partial<Record<string, Account>> = {
  云帆咖啡: firstTenant,
  禾味轩: accounts.get('13800000002'),
};

/**
 * One line becomes one shop, and its position gives the id, phone number and age: the first is
 * `shop-1`, with a phone number ending in 4300 and created 9 days ago. Inserting a line in the
 * middle shifts these for the shops after it, and `shops[0]` is relied on by the seeding loop
 * below.
 */
const shops = outline
  .trim()
  .split('\n')
  .map((line, place): Shop => {
    // The fields are split at the full-width bar, so an empty motto still needs its bar. An empty
    // goods field leaves the shop with an empty list, because `filter(Boolean)` drops the blank
    // entry.
    const [merchantName = '', merchantLocation, desc, goods = ''] = line.split('｜');
    const id = `shop-${place + 1}`;
    return {
      id,
      merchantName,
      merchantPic: storePicture(merchantName.slice(0, 12), 'place').requestLink,
      merchantLocation,
      desc,
      tel: `0571-8765${4300 + place}`,
      createTime: Date.now() - (place + 1) * 9 * day,
      owner: owners[merchantName],
      takesPayments: merchantName !== '鲜果时光',
      goods: goods
        .split('、')
        .filter(Boolean)
        .map((each, index) => {
          // Splitting at spaces means that a goods name must not contain one. "美式咖啡 18 15" gives
          // price 18 and discounted price 15. Without a third part the discounted price is 0 at
          // odd positions and null at even ones, so readers must treat both as no discount, as
          // `dueOf` does.
          const [commodityName = '', price, discounted] = each.split(' ');
          return {
            id: `${id}-goods-${index + 1}`,
            commodityName,
            commodityPic: storePicture(commodityName.slice(0, 12), 'thing').requestLink,
            commodityPrice: Number(price),
            commodityAfterDiscountPrice: discounted ? Number(discounted) : index % 2 ? 0 : null,
          };
        }),
    };
  });

/**
 * Callers use the row without checking it, so the handling of an unknown id is left to `rowWith`.
 */
const shopOf = (id: string | undefined) => rowWith(shops, id);

/** What the app may see of a shop. */
const shown = (shop: Shop) => ({ ...shop, owner: undefined, goods: undefined });

/**
 * Query values arrive as text, while paging needs numbers. A missing page number or size becomes
 * NaN here, not undefined.
 */
const pageIn = ({ pageNum, pageSize, sort, dir }: Record<string, string>) => ({
  pageNum: Number(pageNum),
  pageSize: Number(pageSize),
  sort,
  dir,
});

// Shops are reduced to their visible part only after paging, so the mapping touches just the page
// that is sent.
on('GET rest/property/appParkMallMerchant/list', ({ query }) => {
  const found = shops.filter(matching({ merchantName: query['merchantName'] }));
  const { collection, totalSize } = pageOf(found, pageIn(query));
  return { collection: collection.map(shown), totalSize };
});

on('GET rest/property/appParkMallMerchant/getInfoById', ({ query }) => shown(shopOf(query['id'])));

on('GET rest/property/appParkMallCommodity/list', ({ query }) =>
  pageOf(shopOf(query['parkMallMerchantId']).goods, pageIn(query)),
);

/**
 * One account has a single cart for all shops, and `shopId` tells whose goods a line holds.
 */
interface CartLine extends ParkMallCartLine {
  shopId: string;
}
/**
 * Handlers replace `lines` with a filtered array, so code should hold on to the cart object and
 * not to an array taken from it earlier.
 */
const cartOf = perAccount(() => ({ lines: [] as CartLine[] }));
/**
 * The array is new but the lines in it are the cart's own objects, which is why a change of amount
 * made through it reaches the cart.
 */
const linesAt = (user: Account, shopId: string | undefined) =>
  cartOf(user).lines.filter((line) => line.shopId === shopId);

/**
 * Looks only among the goods of the given shop, so an id from another shop does not match.
 */
const goodsOf = (shopId: string, goodsId: string) => rowWith(shopOf(shopId).goods, goodsId);

interface GoodsChoice {
  parkMallMerchantId: string;
  parkMallCommodityId: string;
}

on<GoodsChoice & { commodityAmount: number }>(
  'POST rest/property/appParkMallShopCart/add',
  ({ body, user }) => {
    const { parkMallMerchantId: shopId, parkMallCommodityId, commodityAmount } = body;
    const line = linesAt(user, shopId).find((each) => each.parkMallCommodityId === parkMallCommodityId);
    // Goods that are already in the cart raise the amount of their line, which keeps one line for
    // each item of a shop. The line keeps the price copied when it was first added.
    if (line) {
      line.commodityAmount += commodityAmount;
      return;
    }
    // `price` also picks up the goods' own id. The new line id has to come after the spread below
    // to replace it, as cart lines are found by their own id.
    const { commodityName, commodityPic, ...price } = goodsOf(shopId, parkMallCommodityId);
    cartOf(user).lines.push({
      ...price,
      id: newId('line'),
      shopId,
      parkMallCommodityId,
      parkMallCommodityName: commodityName,
      parkMallCommodityPic: commodityPic,
      commodityAmount,
    });
  },
);

on('POST rest/property/appParkMallShopCart/deductAmount', ({ query, user }) => {
  const cart = cartOf(user);
  rowWith(cart.lines, query['id']).commodityAmount--;
  // A line going from 2 to 1 stays, while one going from 1 to 0 is dropped because 0 is falsy.
  cart.lines = cart.lines.filter(({ commodityAmount }) => commodityAmount);
});

// Counts pieces, not lines: lines of 2 and 3 pieces give 5.
on('GET rest/property/appParkMallShopCart/getCount', ({ query, user }) => ({
  count: linesAt(user, query['parkMallMerchantId']).reduce((sum, line) => sum + line.commodityAmount, 0),
}));

on('GET rest/property/appParkMallShopCart/list', ({ query, user }) =>
  pageOf(linesAt(user, query['parkMallMerchantId']), pageIn(query)),
);

/**
 * Keeps the shop and the buyer as objects, since `orderFor` and the two lists compare them by
 * identity. `getInfoById` removes both before replying.
 */
interface Order extends ParkMallOrder {
  appParkMallCommodityDTOS: OrderLine[];
  totalAmount: number;
  createTime: number;
  shop: Shop;
  buyer: Account;
  /** The lines of the cart that were ordered. They stay in the cart until the order is completed. */
  cartLines: string[];
  /**
   * Set by `complete`. Until then the order is missing from both lists and its details can still
   * be filled in; afterwards `fillIn` refuses it.
   */
  isComplete: boolean;
}
/**
 * Orders are only ever appended. Their ids are made from the length of this array, so removing one
 * would give the next order an id already in use.
 */
const orders: Order[] = [];

/**
 * Uses `||` and not `??` because goods without a discount may hold 0 as well as null. A pair of 18
 * and 15 gives 15, and a pair of 24 and 0 gives 24.
 */
const dueOf = ({ commodityPrice, commodityAfterDiscountPrice }: GoodsPrice) =>
  commodityAfterDiscountPrice || commodityPrice;

/**
 * Calculates both totals from the lines and stores an unfinished order. Two coffees at 18, reduced
 * to 15, and one latte at 24 give a total of 60, 54 due and a discount of 6. For the latte alone
 * both sums are 24, so the discounted total is null.
 */
function addOrder(buyer: Account, shop: Shop, lines: OrderLine[], details: Partial<Order> = {}) {
  // Rounds once, after adding up, so that floating-point remainders neither pile up nor make two
  // equal sums look different in the comparison below.
  const sum = (priceOf: (line: OrderLine) => number) =>
    roundDecimal(lines.reduce((total, line) => total + priceOf(line) * line.commodityAmount, 0));
  const totalAmount = sum(({ commodityPrice }) => commodityPrice);
  const due = sum(dueOf);
  // `details` is spread last, so a caller can override the defaults. The seeding loop relies on
  // this to create orders that are already completed and dated in the past.
  const order: Order = {
    id: `mall-order-${orders.length + 1}`,
    merchantName: shop.merchantName,
    merchantTel: shop.tel,
    merchantLocation: shop.merchantLocation,
    appParkMallCommodityDTOS: lines,
    totalAmount,
    discountAmount: roundDecimal(totalAmount - due),
    totalAmountAfterDiscount: due === totalAmount ? null : due,
    status: 0,
    payStatus: 0,
    createTime: Date.now(),
    shop,
    buyer,
    cartLines: [],
    isComplete: false,
    ...details,
  };
  orders.push(order);
  return order.id;
}

// Buys one piece directly, without the cart. `cartLines` stays empty, so completing this order
// leaves the cart as it is.
on<GoodsChoice>('POST rest/property/appParkMallOrder/addCommodity', ({ body, user }) => {
  const goods = goodsOf(body.parkMallMerchantId, body.parkMallCommodityId);
  return addOrder(user, shopOf(body.parkMallMerchantId), [{ ...goods, commodityAmount: 1 }]);
});

on<{ parkMallMerchantId: string; parkMallShopCartIds: string }>(
  'POST rest/property/appParkMallOrder/addShopCart',
  ({ body, user }) => {
    const cartLines = body.parkMallShopCartIds.split(',');
    const lines = linesAt(user, body.parkMallMerchantId).filter(({ id }) => cartLines.includes(id));
    // Each requested id must match a line in this shop's part of the cart. If three are asked for
    // and one has meanwhile been used up, 2 is less than 3 and the order is refused. Naming the
    // same id twice fails in the same way.
    if (lines.length < cartLines.length) throw new Refusal('购物车已变化，请重新选择商品');
    // Cart lines and order lines name the goods and picture fields differently, so they are
    // renamed here. The lines are copied too, which keeps later changes of amount in the cart out
    // of the order.
    const ordered = lines.map(({ parkMallCommodityName, parkMallCommodityPic, ...line }) => ({
      ...line,
      commodityName: parkMallCommodityName,
      commodityPic: parkMallCommodityPic,
    }));
    return addOrder(user, shopOf(body.parkMallMerchantId), ordered, { cartLines });
  },
);

/** Finds an order for its buyer or its shop, and refuses everybody else. */
function orderFor(user: Account, id: string | undefined) {
  const order = rowWith(orders, id);
  if (order.buyer !== user && order.shop.owner !== user) throw new Refusal('该订单不属于您的店铺');
  return order;
}

on('GET rest/property/appParkMallOrder/getInfoById', ({ query, user }) => {
  // Takes out the two linked objects and the cart ids, as `shop` would bring its owner's account
  // along.
  const { shop: _shop, buyer: _buyer, cartLines: _lines, ...order } = orderFor(user, query['id']);
  return order;
});

/**
 * Both ways of finishing an order pass through here. The checks come before the assignment, so a
 * refused submission leaves the order unchanged.
 */
function fillIn(user: Account, { id, arrivalTime, remark, contractTel, consumerName }: OrderSubmission) {
  const order = orderFor(user, id);
  if (order.isComplete) throw new Refusal('该订单已提交，请勿重复提交');
  // Accepts full hours only, written as a UTC timestamp: one ending in T06:00:00.000Z passes, one
  // ending in T06:30:00.000Z does not.
  if (!/^\d{4}-\d\d-\d\dT\d\d:00:00\.000Z$/.test(arrivalTime)) throw new Refusal('到店时间不正确');
  return Object.assign(order, { arrivalTime, remark, consumerTel: contractTel, consumerName });
}

/**
 * Clears the cart of the order's buyer, not of whoever sent the request, as `fillIn` also lets the
 * shop's owner through.
 */
function complete(order: Order, payStatus: 0 | 1) {
  Object.assign(order, { isComplete: true, payStatus });
  const cart = cartOf(order.buyer);
  cart.lines = cart.lines.filter(({ id }) => !order.cartLines.includes(id));
}

// Payment takes place at the shop, so the order is completed at once with `payStatus` 0.
on<OrderSubmission>('POST rest/property/appParkMallOrder/submit', ({ body, user }) => {
  complete(fillIn(user, body), 0);
});

on<OrderSubmission>('POST rest/property/appParkMallOrder/payImmediately', ({ body, user }) => {
  const order = fillIn(user, body);
  // This check follows `fillIn`, so the details are already stored when it refuses. The order is
  // still unfinished and can go through `submit` instead.
  if (!order.shop.takesPayments) throw new Refusal('该商户暂未开通在线支付，请选择到店支付');
  const orderAmount = order.totalAmountAfterDiscount || order.totalAmount;
  // Completion is left to the callback, and the order stays out of the lists until that has run.
  // The id returned is that of the payment order; the mall order is linked through `relDocId`.
  const { id } = newOrder(user, { orderAmount, relDocType: 'PRODUCT', relDocId: order.id }, () =>
    complete(order, 1),
  );
  return { id };
});

function rowsOf(found: Order[], query: Record<string, string>) {
  // Unfinished orders are removed before paging; otherwise they would take up places on a page.
  const { collection, totalSize } = pageOf(
    found.filter(({ isComplete }) => isComplete),
    pageIn(query),
  );
  return {
    collection: collection.map(
      ({ id, shop, consumerName, arrivalTime, status, payStatus, ...order }): ParkMallOrderRow => ({
        id,
        parkMallMerchantName: shop.merchantName,
        parkMallCommodityName: order.appParkMallCommodityDTOS
          .map(({ commodityName }) => commodityName)
          .join('、'),
        consumerName,
        arrivalTime,
        status,
        payStatus,
      }),
    ),
    totalSize,
  };
}

on('GET rest/property/appParkMallOrder/getPurchaseList', ({ query, user }) =>
  rowsOf(
    orders.filter(({ buyer }) => buyer === user),
    query,
  ),
);

// Covers each shop the user owns, so an account without a shop gets an empty list.
on('GET rest/property/appParkMallOrder/getSellList', ({ query, user }) =>
  rowsOf(
    orders.filter(({ shop }) => shop.owner === user),
    query,
  ),
);

// The code carries the address of `getOrderStatus` on the host the request came through, given by
// `root`. `orderFor` runs first, so strangers get no code.
on('GET rest/property/appParkMallOrder/getQr', ({ query, user, root }) => {
  const { id } = orderFor(user, query['id']);
  return codeAddress(`${root}rest/property/appParkMallOrder/getOrderStatus?id=${id}`);
});

// Replies with no data. The call either succeeds or is refused by `orderFor`, and that is its
// whole answer.
on('GET rest/property/appParkMallOrder/getOrderStatus', ({ query, user }) => {
  orderFor(user, query['id']);
});

on('POST rest/property/appParkMallOrder/updateOrderStatus', ({ query, user }) => {
  const order = orderFor(user, query['id']);
  // The status goes from 0 to 1 once; a second attempt is refused and not silently accepted.
  if (order.status === 1) throw new Refusal('该订单已消费');
  order.status = 1;
});

const names = ['陈宇', '林晓婷', '何俊杰', '欧阳静怡', '郑浩然', '杭州云帆信息技术有限公司行政与人力资源部'];
const buyers = [firstTenant, accounts.get('13800000002') ?? firstTenant];

/** Orders of the last weeks: of the first tenant at all shops, and of others at the tenant's own. */
for (let past = 28; past > 0; past--) {
  const isPurchase = past % 2 === 0;
  // The remainder leaves out the last shop, which has no goods. With 14 shops, day 28 gives 14 %
  // 13 = 1 and day 26 gives 13 % 13 = 0.
  const shop = shops[isPurchase ? (past / 2) % (shops.length - 1) : 0];
  const buyer = buyers[isPurchase ? 0 : 1];
  if (!shop || !buyer) continue;
  // Starts at item 0 or 1 and ends before item 2, 3 or 4, so a shop needs two goods to be sure of
  // one line. Day 28 takes the first three goods, day 27 only the second.
  const lines = shop.goods.slice(past % 2, (past % 3) + 2);
  // The app offers full hours only.
  const arrival = Math.round((Date.now() + (3 - past) * day) / 3_600_000) * 3_600_000;
  // The arrival lies three days after the order, so orders from the last two days are still to
  // come. Those older than five days count as used. Amounts run from 1 to 3.
  addOrder(
    buyer,
    shop,
    lines.map((goods, place) => ({ ...goods, commodityAmount: ((past + place) % 3) + 1 })),
    {
      isComplete: true,
      createTime: Date.now() - past * day,
      arrivalTime: arrival,
      consumerName: isPurchase ? names[0] : oneOf(names, past),
      consumerTel: isPurchase ? '13800000001' : '13800000002',
      remark: past % 4 ? null : '请提前包装好，谢谢',
      status: past > 5 ? 1 : 0,
      payStatus: past % 3 ? 1 : 0,
    },
  );
}
