import type { Digit, Unread } from './common';

/** Shops and their customers. */
export interface ProductsApi {
  cusdetails: { sent: { userid: Digit; cusphone: string }; reply: { cusData1?: { cusname: string } } };
  /** A code to a new number of a shop customer; without `usersData` the number is taken. */
  cusphnupdotp: { sent: { cusphone: string; hashcode: string }; reply: { usersData?: { cusphone: string } } };
  registerPush: Unread<CustomerDevice>;
  /** A code for a sign-in, or with `vntcusid` one to an event user's new number. */
  sendotp: {
    sent: { cusphone: string; hashcode: string; vntcusid?: Digit };
    reply: { usersData?: { cusphone: string } };
  };
  /** Whether a number has an account; with one, the reply serves as its sign-in record. */
  user: { sent: { cusphone: string }; reply: { userData?: ShopCustomer } };
}

export interface ShopCustomer {
  userid: Digit;
  cusphone: string;
  cusname: string;
  cusemail: string;
  cusaddress: string;
  cuswaddress: string;
  cusoaddress: string;
}

/** Where a customer's phone can be reached by the push service. */
export interface CustomerDevice {
  uuId: string;
  pushToken: string;
  cusphone: string;
  userid: Digit;
}
