import type { ProductsApi } from '../api/products';
import type { Answers } from './answers';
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
  otpverify: (sent, world) => enter(world, sent, world.people.shoppers, 'cusphone', 'userid'),
  registerPush: () => ({}),
  sendotp: ({ cusphone, hashcode, vntcusid }, world) => {
    if (vntcusid && world.people.eventUsers.some((user) => user.cusphone === cusphone)) return {};
    world.sendCode(cusphone, hashcode);
    return { usersData: { cusphone } };
  },
  user: ({ cusphone }, { people }) => ({
    userData: people.shoppers.find((shopper) => shopper.cusphone === cusphone),
  }),
};
