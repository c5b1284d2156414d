/*
 * Takes in orders to shops and professionals, plays the part of the other side and answers the
 * customer's requests about them. `take` puts an order into `world.orders` and calls `proceed`,
 * which runs the steps that `script` has for its state, one at a time through `world.later`. When
 * the steps run out, the order rests until a handler moves it on; that handler must set the new
 * state first and then call `proceed`. Both trades share the one list, so a lookup has to compare
 * the trade as well as the number. The functions from `row` to `fromProfessional` turn an order
 * into the fields of the answers.
 */
import type { Digit, RequestContent } from '../api/common';
import type { ServiceAnswer, ServiceOrdersApi, ShopAnswer, ShopOrdersApi } from '../api/orders';
import type { ShopRequest } from '../api/products';
import type { ServiceRequestRecord } from '../api/services';
import { same } from '../app/rules/codes';
import { orderCodes } from '../app/rules/order-states';
import { type PaymentMode, paymentCodes } from '../app/rules/payment';
import { meanRating } from '../app/rules/prices';
import { accountsOf } from './data/accounts';
import { listed } from './data/items';
import { type KeptOrder, answerPictures, balances, folderOf, priceOf, requestPictures } from './data/orders';
import { pictureFlags } from './data/pick';
import { professionalTerms, serviceTypes } from './data/professionals';
import { ratingsOf } from './data/ratings';
import { shopTerms, shopTypes } from './data/shops';
import type { Handlers } from './handlers';
import type { World } from './world';

/**
 * `sent` is not taken out here, because the handlers use that name for the request; the code is
 * written as `orderCodes.sent`.
 */
const { answered, confirmed, deniedByCustomer, started, finished, done } = orderCodes;

export const shopOrders: Handlers<ShopOrdersApi> = {
  acceptedorder: (sent, world) => {
    const order = waiting('shop', sent, world);
    const paid = same(sent.paysts, paymentCodes.sent);
    // A customer who says that a payment was sent must add its picture, unless the order has no
    // price or a total of 0.
    if (!order || (paid && order.price?.total && !sent.scrnsht)) return {};
    // `proceed` picks the steps by this state, so it must be set before the call. `pay` also comes
    // first, so that `checkPayment` finds the payment.
    order.active = confirmed;
    if (paid) pay(order, sent.pymntmd, sent.scrnsht, world);
    proceed(order, world);
    return { success: order.id };
  },
  chkmerbln: ({ userid }, world) => {
    const AcctbsdcusData = balances
      .filter(({ customer }) => same(userid, customer))
      .flatMap(({ mapid, blnc, crdtdbtflg }) => {
        const shop = world.shop(mapid);
        // A balance whose shop can't be found is left out; `flatMap` drops the empty array.
        if (!shop) return [];
        const { shopname, shopphone, shopaddress, lat, lng } = shop;
        return { merid: mapid, shopname, shopphone, shopaddress, lat, lng, blnc, crdtdbtflg };
      });
    return AcctbsdcusData.length ? { AcctbsdcusData } : {};
  },
  denyorder: (sent, world) => deny('shop', sent, world),
  // Sends the same wish to several shops. Each row becomes an order of its own without items, so
  // each starts as sent and receives its own offer.
  fullst: (sent, world) => {
    const { rows, ...request } = sent;
    for (const { mapid } of rows) {
      take(world, {
        trade: 'shop',
        customer: String(sent.userid),
        other: String(mapid),
        home: sent.delivery === '1',
        place: { address: sent.cusaddress, lat: sent.lat, lng: sent.lng },
        ends: new Date(sent.cusreqenddate),
        text: sent.reqcontent,
        images: [sent.avatar, sent.avatar1, sent.avatar2],
      });
    }
    return world.keep('fullst', { ...request, rows });
  },
  nvntrylst: ({ nvntryid }) => ({ nvntryData: listed('shop', nvntryid) }),
  orderdetails: ({ trnsid }, world) => {
    const order = world.orders.find(({ trade, id }) => trade === 'shop' && same(trnsid, id));
    // Plain comparison is enough, since `take` receives `other` and `customer` as strings. Without
    // an order, `order?.other` matches no balance, and the details below stay undefined.
    const balance = balances.find(
      ({ mapid, customer }) => mapid === order?.other && customer === order.customer,
    );
    return {
      orderHistoryData: order && {
        ...common(order),
        ...fromShop(order, world),
        ...outcome(order),
        shppd: String(order.shppd),
        selectrsn: order.selectrsn ?? null,
        merpaiddate: text(order.at.paid),
        merdisdate: text(order.at.started),
        merdeldate: text(order.at.done),
        nvntryid: order.items,
        count: order.counts,
        scrnsht: order.pictures.scrnsht ?? '',
        blnc: balance?.blnc ?? null,
        crdtdbtflg: balance?.crdtdbtflg ?? null,
      },
    };
  },
  // Shows the offers that the customer can still accept: answered ones whose end has not passed.
  orderview: ({ userid }, world) => {
    const replies = ordersOf('shop', userid, world)
      .filter(({ active, ends }) => active === answered && ends > world.now())
      .map((order) => ({
        ...shopTerms(order.other),
        ...common(order),
        ...fromShop(order, world),
        ...accountsOf(world.shop(order.other)?.shopphone ?? '', Number(order.other)),
        mapid: order.other,
      }));
    // The second entry holds all of the customer's balances, also those with shops that have no
    // offer in the first.
    return { orderedData: [replies, balances.filter(({ customer }) => same(userid, customer))] };
  },
  rating: (sent, world) => rate('shop', sent, world),
  // Lists the customer's orders in every state, in contrast to `orderview`.
  requestsent: ({ userid }, world) => ({
    reqsentData: ordersOf('shop', userid, world).map((order) => {
      const { shopid, shopicon_dir, shopname, mapactive, deliverytype } = fromShop(order, world);
      return {
        ...row(order),
        shopname,
        usractive: mapactive,
        mapid: order.other,
        shopid,
        shopicon_dir,
        shppd: String(order.shppd),
        selectrsn: order.selectrsn ?? null,
        deliverytype,
      };
    }),
  }),
};

export const serviceOrders: Handlers<ServiceOrdersApi> = {
  fullst: (sent, world) => {
    for (const { srvcid } of sent.rows) {
      take(world, {
        trade: 'service',
        customer: String(sent.srvccusid),
        other: String(srvcid),
        home: sent.hmvst === '1',
        place: visited(sent, world),
        ends: new Date(sent.cusreqenddate),
        text: sent.reqcontent,
        images: [sent.avatar, sent.avatar1, sent.avatar2],
      });
    }
    // Kept under a name of its own, apart from the 'fullst' requests to shops.
    return world.keep('srvcfullst', sent);
  },
  // The details come as a list with one entry here, while the handler for shops gives the bare
  // object.
  orderdetails: ({ trnsid }, world) => {
    const order = world.orders.find(({ trade, id }) => trade === 'service' && same(trnsid, id));
    if (!order) return {};
    const professional = world.professional(order.other);
    return {
      orderHistoryData: [
        {
          ...common(order),
          ...fromProfessional(order, world),
          ...outcome(order),
          shopname: professional?.shopname ?? '',
          srvcaddress: professional?.srvcaddress ?? '',
          srvclat: professional?.lat ?? '',
          srvclng: professional?.lng ?? '',
          rtcrdid: order.items,
          count: order.counts,
          srvcdisdate: text(order.at.started),
          srvcdeldate: text(order.at.done),
          srvcpaiddate: text(order.at.paid),
        },
      ],
    };
  },
  rating: (sent, world) => rate('service', sent, world),
  requestsent: ({ userid }, world) => ({
    reqsentData: ordersOf('service', userid, world).map((order) => {
      const { srvctypeid, srvcicon_dir, usractive } = fromProfessional(order, world);
      const shopname = world.professional(order.other)?.shopname ?? '';
      return { ...row(order), shopname, usractive, srvcid: order.other, srvctypeid, srvcicon_dir };
    }),
  }),
  rtcrdlst: ({ rtcrdid }) => ({ rtcrdData: listed('service', rtcrdid) }),
  // The customer enters the code that the professional shows, and the work begins. This is the
  // only way from confirmed to started for a service; a shop's order gets there by itself in
  // `dispatch`.
  scansts: ({ trnsid, otp }, world) => {
    const order = world.orders.find(({ trade, id }) => trade === 'service' && same(trnsid, id));
    // This and the comparison below rely on the numbers of the states: those before confirmed must
    // be lower, those after it higher.
    if (!order || order.active < confirmed) return {};
    // The code is checked before the state, so a wrong code gives 'No access' even when the work
    // has begun already.
    if (codeOf(order, world) !== otp) return { error: { text: 'No access' } };
    if (order.active > confirmed) return { error: { text: 'already exists' } };
    order.active = started;
    order.at.started = world.now();
    proceed(order, world);
    return { success: order.id };
  },
  // Takes no payment, unlike the handler for shops; `handOver` marks the service as paid at the
  // end. The next step is `tellCode`.
  srvcacceptedorder: (sent, world) => {
    const order = waiting('service', sent, world);
    if (!order) return {};
    order.active = confirmed;
    proceed(order, world);
    return { success: order.id };
  },
  srvcdenyorder: (sent, world) => deny('service', sent, world),
  // An offer disappears from the list once its end has passed, but a confirmed order stays until
  // its code is entered, however late that is.
  srvcorderview: ({ userid }, world) => ({
    orderedData: ordersOf('service', userid, world)
      .filter(({ active, ends }) => active === confirmed || (active === answered && ends > world.now()))
      .map((order) => {
        const professional = world.professional(order.other);
        return {
          ...professionalTerms(order.other),
          ...common(order),
          ...fromProfessional(order, world),
          ...accountsOf(professional?.srvcphone ?? '', Number(order.other)),
          srvcid: order.other,
          srvcnm: professional?.shopname ?? '',
          shopaddress: professional?.srvcaddress ?? '',
          shoplat: professional?.lat ?? '',
          shoplng: professional?.lng ?? '',
        };
      }),
  }),
};

/** Stores what the details page of a shop sends: an order of listed items, a free-text request, or both. */
export function takeShopRequest(kind: string, sent: ShopRequest, world: World): { success: string } {
  // A payment goes along only if the request says that one was sent; otherwise the order starts
  // unpaid and is paid at the hand-over.
  takeWishes(world, sent, {
    trade: 'shop',
    customer: String(sent.userid),
    other: String(sent.mapid),
    home: sent.delivery === '1',
    place: { address: sent.cusaddress, lat: sent.lat, lng: sent.lng },
    ends: new Date(sent.cusreqenddate),
    items: sent.nvntryid,
    counts: sent.count,
    payment: same(sent.paysts, paymentCodes.sent) ? [String(sent.pymntmd), sent.scrnsht] : undefined,
  });
  return world.keep(kind, sent);
}

/**
 * Passes neither counts nor a payment, so `take` fills in empty counts and the order starts
 * unpaid.
 */
export function takeServiceRequest(sent: ServiceRequestRecord, world: World): { success: string } {
  takeWishes(world, sent, {
    trade: 'service',
    customer: String(sent.srvccusid),
    other: String(sent.srvcid),
    home: sent.hmvst === '1',
    place: visited(sent, world),
    ends: new Date(sent.cusreqenddate),
    items: sent.rtcrdid,
  });
  return world.keep('srvcrequest', sent);
}

/**
 * What a caller knows about an order before it exists. `take` adds the number, the state and the
 * times.
 */
type Wish = Pick<KeptOrder, 'trade' | 'customer' | 'other' | 'home' | 'place' | 'ends'> &
  Partial<Pick<KeptOrder, 'items' | 'counts' | 'text' | 'follows'>> & {
    /**
     * These two are not fields of an order: `take` uploads the images, and `pay` turns the payment
     * into a state, a mode and a picture.
     */
    images?: string[];
    payment?: [mode: string, proof: string];
  };

/**
 * Stores the listed items and a request for something off the list as two orders, the second of which follows the
 * first.
 */
function takeWishes(world: World, sent: RequestContent, wish: Wish): void {
  const images = [sent.avatar, sent.avatar1, sent.avatar2];
  // An order needs at least an item, a text or a picture. If only the extra wish was sent, there
  // is no first order, so the second follows nothing and keeps its own delivery or visiting fee.
  const first =
    wish.items || sent.reqcontent || images.some(Boolean)
      ? take(world, { ...wish, text: sent.reqcontent, images })
      : undefined;
  if (!sent.addreqflg) return;
  // Items and counts are emptied so that this order begins as sent and waits for an offer, even if
  // the first is confirmed at once. The payment belongs to the first order and must not count for
  // both.
  take(world, {
    ...wish,
    items: '',
    counts: '',
    payment: undefined,
    text: sent.addreqreqcontent,
    images: [sent.addreqavatar, sent.addreqavatar1, sent.addreqavatar2],
    follows: first?.id,
  });
}

function take(world: World, { images = [], payment, ...wish }: Wish): KeptOrder {
  // The number is needed before the order is built, since the folder of the pictures is derived
  // from it.
  const id = world.id();
  const [reqimg1 = '', reqimg2 = '', reqimg3 = ''] = images;
  // The wish is spread last, so its values replace the empty text, items and counts above it; a
  // key that it leaves out keeps the empty string.
  const order: KeptOrder = {
    id,
    // The prices of listed items are known, so a shop need not answer.
    active: wish.trade === 'shop' && wish.items ? confirmed : orderCodes.sent,
    shppd: paymentCodes.unpaid,
    at: { sent: world.now(), answered: wish.items ? world.now() : undefined },
    text: '',
    items: '',
    counts: '',
    pictures: world.upload(folderOf({ trade: wish.trade, id }), { reqimg1, reqimg2, reqimg3 }),
    ...wish,
  };
  // Without items there is nothing to price yet; `offer` sets the price then.
  if (order.items) order.price = priceOf(order);
  // Has to follow the building of the order, because it overwrites `shppd` and adds to `pictures`.
  if (payment) pay(order, ...payment, world);
  world.orders.push(order);
  proceed(order, world);
  return order;
}

/**
 * One thing that the other side does. It changes the order in place and returns nothing.
 */
type Step = (order: KeptOrder, world: World) => void;

/**
 * The steps that the other side takes by itself once an order has reached a state. After the last step it waits for the
 * customer.
 */
const script: Record<KeptOrder['trade'], Partial<Record<number, Step[]>>> = {
  shop: { [orderCodes.sent]: [offer], [confirmed]: [checkPayment, dispatch, handOver] },
  service: { [orderCodes.sent]: [offer], [confirmed]: [tellCode], [started]: [finish, handOver] },
};

/**
 * Runs the first step later and hands on the rest, so a step that changes the state does not cut
 * the list short: after `dispatch` has set started, `handOver` still follows. At the end `rest` is
 * an empty array, not undefined, so the default is not looked up again. Otherwise `tellCode`,
 * which leaves the state at confirmed, would repeat without end.
 */
function proceed(order: KeptOrder, world: World, steps = script[order.trade][order.active] ?? []): void {
  const [step, ...rest] = steps;
  if (!step) return;
  world.later(() => {
    step(order, world);
    proceed(order, world, rest);
  });
}

function offer(order: KeptOrder, world: World): void {
  // No script has steps for this state, so the order now rests until the customer accepts or
  // denies it.
  order.active = answered;
  order.at.answered = world.now();
  // An order of listed items got its price in `take`, and that one is kept.
  order.price ??= priceOf(order);
  // Only a free-text request is answered with pictures; listed items need none.
  if (!order.items) Object.assign(order.pictures, pictureFlags(folderOf(order), answerPictures));
}

/**
 * Confirms a payment that the customer has reported. An unpaid order passes through unchanged and
 * is settled in `handOver`.
 */
function checkPayment(order: KeptOrder, world: World): void {
  if (order.shppd !== paymentCodes.sent) return;
  order.shppd = paymentCodes.paid;
  order.at.paid = world.now();
}

function dispatch(order: KeptOrder, world: World): void {
  order.active = started;
  order.at.started = world.now();
}

function tellCode(order: KeptOrder, world: World): void {
  const customer = world.people.serviceCustomers.find(({ srvccusid }) => same(srvccusid, order.customer));
  const name = world.professional(order.other)?.shopname;
  const place = order.home ? 'is at your place' : 'awaits you';
  // The code in this text is the one that `scansts` compares, as both take it from `codeOf`.
  world.text(customer?.srvccusphn ?? '', `${name} ${place}. The code there is ${codeOf(order, world)}.`);
}

/** What professionals show at the door: the end of their telephone number. */
function codeOf({ other }: KeptOrder, world: World): string | undefined {
  // A number ending in 4567890 gives the code '567890'.
  return world.professional(other)?.srvcphone.slice(-6);
}

/**
 * The work is done but not yet paid. Setting the time here means that `handOver` keeps it.
 */
function finish(order: KeptOrder, world: World): void {
  order.active = finished;
  order.at.done = world.now();
}

function handOver(order: KeptOrder, world: World): void {
  order.active = done;
  order.shppd = paymentCodes.paid;
  // `??=` keeps the time from `checkPayment` if the order was paid in advance, and the time from
  // `finish` for a service. A shop's order has no `finish`, so its time of delivery is set here.
  order.at.paid ??= world.now();
  order.at.done ??= world.now();
}

/**
 * Records that the customer claims to have paid, not that the money has arrived; `checkPayment`
 * makes that step. The proof is merged into the pictures, so those of the request remain.
 */
function pay(order: KeptOrder, mode: string, proof: string, world: World): void {
  order.shppd = paymentCodes.sent;
  order.mode = mode as PaymentMode;
  Object.assign(order.pictures, world.upload(folderOf(order), { scrnsht: proof }));
}

/** The order that waits for its customer's answer. */
function waiting(
  trade: KeptOrder['trade'],
  { trnsid, userid }: ShopAnswer | ServiceAnswer,
  world: World,
): KeptOrder | undefined {
  // Searches only the orders of this customer, so the number of someone else's order finds
  // nothing. An order that was accepted or denied before is not found either.
  return ordersOf(trade, userid, world).find(({ id, active }) => same(trnsid, id) && active === answered);
}

/**
 * A reason is required. `proceed` is not called, so nothing more happens to the order.
 */
function deny(trade: KeptOrder['trade'], sent: ShopAnswer | ServiceAnswer, world: World) {
  const order = waiting(trade, sent, world);
  if (!order || !sent.reason) return {};
  order.active = deniedByCustomer;
  order.reason = sent.reason;
  order.selectrsn = '0';
  return { success: order.id };
}

function rate(
  trade: KeptOrder['trade'],
  { trnsid, rating, ratetext }: { trnsid: Digit; rating: number; ratetext: string },
  world: World,
) {
  const order = world.orders.find((order) => order.trade === trade && same(trnsid, order.id));
  // Only a completed order can be rated, and only once. An order that was not found ends here too,
  // since undefined is not `done`.
  if (order?.active !== done || order.rating) return {};
  order.rating = { rating, ratetext, datefdbck: world.day(0) };
  const rated = trade === 'shop' ? world.shop(order.other) : world.professional(order.other);
  // The order keeps its rating even if the shop or professional can't be found.
  if (rated) {
    // The new rating goes in front of the earlier ones, and the mean below is taken from the full
    // list, so this line must come first.
    rated.ratings = [order.rating, ...ratingsOf(world, rated)];
    rated.rating = meanRating(rated.ratings);
  }
  return { ratinga: order.rating };
}

/** The latest comes first. */
function ordersOf(trade: KeptOrder['trade'], customer: Digit, world: World): KeptOrder[] {
  // The filter makes a new array, so sorting leaves `world.orders` alone. Orders sent in the same
  // millisecond keep the order in which they were stored, as the sort is stable.
  return world.orders
    .filter((order) => order.trade === trade && same(customer, order.customer))
    .sort((one, other) => other.at.sent.getTime() - one.at.sent.getTime());
}

/**
 * The address is the one in the request, but the coordinates come from the customer's record:
 * `add` selects those for 'work' or 'other', and any other value the `cush` pair. An unknown
 * customer gives empty strings.
 */
function visited(
  { srvccusid, add, cusaddress }: { srvccusid: Digit; add: string; cusaddress: string },
  { people }: World,
): KeptOrder['place'] {
  const customer = people.serviceCustomers.find((customer) => same(srvccusid, String(customer.srvccusid)));
  const [lat, lng] =
    add === 'work'
      ? [customer?.cuswlat, customer?.cuswlng]
      : add === 'other'
        ? [customer?.cusolat, customer?.cusolng]
        : [customer?.cushlat, customer?.cushlng];
  return { address: cusaddress, lat: lat ?? '', lng: lng ?? '' };
}

/**
 * The short form for lists. The amount is a number here, whereas `common` gives it as text with
 * two decimals.
 */
function row({ id, active, ends, price }: KeptOrder) {
  return { trnsid: id, active: String(active), cusreqenddate: seconds(ends), amt: price?.total ?? null };
}

/**
 * What has no value yet becomes null, so the fields are present in the answer for every state.
 */
function outcome({ active, ends, mode, reason, rating }: KeptOrder) {
  return {
    active: String(active),
    cusreqenddate: seconds(ends),
    pymntmd: mode ?? null,
    reason: reason ?? null,
    rating: rating?.rating ?? null,
    ratetext: rating?.ratetext ?? null,
    datefdbck: rating?.datefdbck ?? null,
  };
}

function common(order: KeptOrder) {
  const { id, at, text: reqcontent, place, price, follows, pictures } = order;
  // Each picture name gets an entry, with an empty string where the order has no such picture.
  const flags = [...requestPictures, ...answerPictures].map((name) => [name, pictures[name] ?? '']);
  // A total of 105.5 is sent as '105.50'. Without a price the amount is an empty string, while the
  // list price and the discount are null. `addreqflg` is 1 just for an order that follows another.
  return {
    ...(Object.fromEntries(flags) as Record<
      (typeof requestPictures)[number] | (typeof answerPictures)[number],
      string
    >),
    trnsid: id,
    cusreqsentdate: text(at.sent),
    merorddate: text(at.answered),
    reqcontent,
    cusaddress: place.address,
    cuslat: place.lat,
    cuslng: place.lng,
    orgprice: price?.list.toFixed(2) ?? null,
    itmdscttl1: price?.discount.toFixed(2) ?? null,
    amt: price?.total.toFixed(2) ?? '',
    fllw_trnsid: follows ?? null,
    addreqflg: follows ? 1 : 0,
  };
}

/**
 * If the shop can't be found, the texts are empty and `mapactive` is '3'. An order that follows
 * another has null for `dlvrymnt`, so the fee appears only once for the pair.
 */
function fromShop({ other, items, home, price, follows }: KeptOrder, world: World) {
  const shop = world.shop(other);
  const type = shopTypes.find(({ shopid }) => shopid === shop?.shopid);
  const { dlvrymnt, frdlvry } = shopTerms(other);
  return {
    nvntryflg: items ? '1' : '0',
    deliverytype: home ? '1' : '0',
    mapactive: shop ? '1' : '3',
    shopid: shop?.shopid ?? '',
    shopicon_dir: type?.shopicon_dir ?? '',
    shoptype: type?.shoptype ?? '',
    shopname: shop?.shopname ?? '',
    shopphone: shop?.shopphone ?? '',
    shopaddress: shop?.shopaddress ?? '',
    shoplat: shop?.lat ?? ('' as const),
    shoplng: shop?.lng ?? ('' as const),
    ovrllgst: price?.tax.toFixed(2) ?? null,
    frdlvry,
    dlvrymnt: follows ? null : dlvrymnt,
  };
}

/**
 * The counterpart of `fromShop`: `usractive` is '3' if the professional can't be found, and the
 * visiting fee is null on an order that follows another.
 */
function fromProfessional({ other, active, items, home, price, follows }: KeptOrder, world: World) {
  const professional = world.professional(other);
  const type = serviceTypes.find(({ srvctypeid }) => srvctypeid === professional?.srvctypeid);
  const { vstmnt, frvst } = professionalTerms(other);
  return {
    active: String(active),
    rtcrdflg: items ? '1' : '0',
    hmvst: home ? '1' : '0',
    usractive: professional ? '1' : '3',
    srvctypeid: type?.srvctypeid ?? '',
    srvcicon_dir: type?.srvcicon_dir ?? '',
    srvctypenm: type?.srvctypenm ?? '',
    srvcphone: professional?.srvcphone ?? '',
    itmorggst1: price?.tax.toFixed(2) ?? null,
    vstmnt: follows ? null : vstmnt,
    frvst,
  };
}

/**
 * Whole seconds since 1970, rounded down: 1999 milliseconds give 1.
 */
function seconds(moment: Date): number {
  return Math.floor(moment.getTime() / 1000);
}

/**
 * An ISO date in UTC, or null for something that has not happened yet.
 */
function text(moment: Date | undefined): string | null {
  return moment?.toISOString() ?? null;
}
