import type { Digit, Unread } from './common';

/** Shops and their customers. */
export interface ProductsApi {
  cusdetails: { sent: { userid: Digit; cusphone: string }; reply: { cusData1?: { cusname: string } } };
  registerPush: Unread<CustomerDevice>;
}

/** Where a customer's phone can be reached by the push service. */
export interface CustomerDevice {
  uuId: string;
  pushToken: string;
  cusphone: string;
  userid: Digit;
}
