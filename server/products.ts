/*
 * Answers the shopping app's requests: signing in, the shopper's own details, finding shops, and a
 * shop's page with its items. Orders and profile requests come from handler sets that are spread
 * in, and the three kinds of shop request differ only in the name passed to one shared function.
 * Most of the handlers here look up a record by phone number or mapid and answer with an empty or
 * placeholder value when there is none.
 */
import type { Bases } from '../api/bases';
import type { ShopProfile } from '../api/products';
import { same } from '../app/rules/codes';
import { accountsOf } from './data/accounts';
import { itemsOf } from './data/items';
import { savedAddresses } from './data/people';
import { ratingsOf } from './data/ratings';
import { type KeptShop, shopRow, shopTerms, shopTypes } from './data/shops';
import type { Handlers } from './handlers';
import { shopOrders, takeShopRequest } from './orders';
import { customerProfile, shopperProfile } from './profiles';
import { changeNumber, enter } from './sign-in';

/**
 * The spreads come first, so a handler written below would replace one of the same name.
 */
export const products: Handlers<Bases['api']> = {
  ...shopOrders,
  ...shopperProfile,
  cusdetails: ({ cusphone }, { people }) => {
    const shopper = people.shoppers.find((shopper) => shopper.cusphone === cusphone);
    return {
      cusData1: shopper && {
        ...customerProfile(shopper),
        cusemail: shopper.cusemail,
        ...savedAddresses(shopper, shopper.userid),
      },
    };
  },
  // A number that already belongs to a shopper gets an empty answer, and no code is sent.
  cusphnupdotp: ({ cusphone, hashcode }, world) => {
    if (world.people.shoppers.some((shopper) => shopper.cusphone === cusphone)) return {};
    world.sendCode(cusphone, hashcode);
    return { usersData: { cusphone } };
  },
  emailvalidatecus: ({ cusphone }, { people }) => ({
    Mail: people.shoppers.find((shopper) => shopper.cusphone === cusphone)?.verified,
  }),
  // The shop and delivery filters apply only when asked for: without a shopid every type passes,
  // and shops without delivery drop out only when dly is "1".
  mapview: (sent, world) => {
    const near = world.search(sent);
    return {
      locations: world.town.shops
        .filter((shop) => near(shop.lat, shop.lng))
        .filter((shop) => !sent.shopid || same(shop.shopid, sent.shopid))
        .filter((shop) => sent.dly !== '1' || shop.chkdl === '1')
        .map(shopRow),
    };
  },
  // An unknown shop still gets a pair, with 0 in place of the profile and no items.
  merimage: ({ mapid }, world) => {
    const shop = world.shop(mapid);
    if (!shop) return { imageData: [0, []] };
    return { imageData: [shopProfile(shop), itemsOf(String(shop.mapid), String(shop.shopid))] };
  },
  newrequest: (sent, world) => takeShopRequest('newrequest', sent, world),
  nvntryrequest: (sent, world) => takeShopRequest('nvntryrequest', sent, world),
  otpverify: (sent, world) => enter(world, sent, world.people.shoppers, 'cusphone', 'userid'),
  registerPush: () => ({}),
  request: (sent, world) => takeShopRequest('request', sent, world),
  // The number is checked against the event users only when a vntcusid is sent; otherwise the code
  // goes out whether or not the number is known.
  sendotp: ({ cusphone, hashcode, vntcusid }, world) => {
    if (vntcusid && world.people.eventUsers.some((user) => user.cusphone === cusphone)) return {};
    world.sendCode(cusphone, hashcode);
    return { usersData: { cusphone } };
  },
  shoplist: () => ({ shopyData: shopTypes }),
  shoprating: ({ mapid }, world) => ({ shoprating: ratingsOf(world, world.shop(mapid) ?? { rating: '' }) }),
  srchmrchnt: ({ shopphone }, { town }) => {
    const shop = town.shops.find((shop) => shop.shopphone === shopphone);
    return shop ? { mrchphn: shopRow(shop) } : { error: { text: 'not found' } };
  },
  user: ({ cusphone }, { people }) => ({
    userData: people.shoppers.find((shopper) => shopper.cusphone === cusphone),
  }),
  userchngphneno: (sent, world) => changeNumber(world, sent, world.people.shoppers, 'cusphone', 'userid'),
};

/**
 * Later entries win, so the text form of active must stay below the spreads. The address id is the
 * mapid with a 1 appended, not added: 101 gives "1011".
 */
function shopProfile(shop: KeptShop): ShopProfile {
  return {
    ...shop,
    ...accountsOf(shop.shopphone, Number(shop.mapid)),
    ...shopTerms(String(shop.mapid)),
    meraddsid: `${shop.mapid}1`,
    active: String(shop.active),
  };
}
