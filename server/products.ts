import type { ProductsApi } from '../api/products';
import { same } from '../app/shared/codes';
import type { Answers } from './answers';
import { shopRow, shopTypes } from './data/shops';
import { enter } from './sign-in';

export const products: Answers<ProductsApi> = {
  cusdetails: ({ cusphone }, { people }) => ({
    cusData1: people.shoppers.find((shopper) => shopper.cusphone === cusphone),
  }),
  cusphnupdotp: ({ cusphone, hashcode }, world) => {
    if (world.people.shoppers.some((shopper) => shopper.cusphone === cusphone)) return {};
    world.sendCode(cusphone, hashcode);
    return { usersData: { cusphone } };
  },
  emailvalidatecus: ({ cusphone }, { people }) => ({
    Mail: people.shoppers.find((shopper) => shopper.cusphone === cusphone)?.verified,
  }),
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
  otpverify: (sent, world) => enter(world, sent, world.people.shoppers, 'cusphone', 'userid'),
  registerPush: () => ({}),
  sendotp: ({ cusphone, hashcode, vntcusid }, world) => {
    if (vntcusid && world.people.eventUsers.some((user) => user.cusphone === cusphone)) return {};
    world.sendCode(cusphone, hashcode);
    return { usersData: { cusphone } };
  },
  shoplist: () => ({ shopyData: shopTypes }),
  srchmrchnt: ({ shopphone }, { town }) => {
    const shop = town.shops.find((shop) => shop.shopphone === shopphone);
    return shop ? { mrchphn: shopRow(shop) } : { error: { text: 'not found' } };
  },
  user: ({ cusphone }, { people }) => ({
    userData: people.shoppers.find((shopper) => shopper.cusphone === cusphone),
  }),
};
