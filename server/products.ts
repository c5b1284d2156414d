import type { ProductsApi } from '../api/products';
import type { Answers } from './answers';

export const products: Answers<ProductsApi> = {
  cusdetails: ({ cusphone }, { people }) => ({
    cusData1: people.shoppers.find((shopper) => shopper.cusphone === cusphone),
  }),
  registerPush: () => ({}),
};
