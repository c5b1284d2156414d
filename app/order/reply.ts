/*
 * Turns the server's orders into the data of a reply card, without keeping any state. `shopReply`
 * and `serviceReply` each start from `common`, then add party, sums, payment text and accounts by
 * the rules for their kind of payee. Both show accounts only for an active payee; the balance is
 * for shops alone.
 */
import type { Digit, ShopAccounts } from '../../api/common';
import type { Balance, ServiceReply, ShopReply } from '../../api/orders';
import { accountCodes, same } from '../rules/codes';
import { type Asked, serviceParty, shopParty } from '../rules/order-party';
import { type Folders, orderPictures } from '../rules/order-pictures';
import { type SumLine, sumText, serviceSums, shopSums } from '../rules/order-sums';
import { appAccounts, payeeAccounts, paysThere, policyCodes, takesMoney } from '../rules/payment';

/** The reply of a shop or a professional to a request, as its card shows it. */
export interface Reply extends Asked {
  id: Digit;
  asked: string | null;
  answered: string | null;
  /** The answer's pictures; absent if this kind of answer has none. */
  answerPictures?: string[];
  /** Says when the customer has to pay. */
  policy: string;
  sums: SumLine[];
  /** The balance with the shop, and the accounts to pay to. */
  money: SumLine[];
}

/**
 * Looked up with the `pymntmd` of an order. A code that isn't listed gives undefined, which
 * `policy` turns into an empty text.
 */
const policies: Record<string, string> = {
  [policyCodes.before]: 'You Should Pay Now to Proceed.',
  [policyCodes.there]: 'You Should Pay At Shop (or) On Delivery.',
  [policyCodes.either]: 'You can Pay Now (or) At Shop.',
};

const visit = {
  free: 'Free Visit',
  included: (earlier: Digit) => [`Visiting Charge included in Ratecard.Followed by Transaction(${earlier})`],
};

const visitWords = {
  toCustomer: "Visit to Customer's Place",
  customerPlace: 'Home Address -',
  professionalPlace: 'Visiting Address -',
};

export function shopReply(order: ShopReply, balances: readonly Balance[], folders: Folders): Reply {
  // A null or undefined `orgprice` falls back to `amt`, while an original price of 0 is kept,
  // because `??` tests for absence and not for falsiness.
  const { amount, discount, tax, fee, total } = shopSums(
    { ...order, orgprice: order.orgprice ?? order.amt },
    ' /-',
  );
  const active = same(order.mapactive, accountCodes.active);
  return {
    ...common(order, folders),
    text: same(order.nvntryflg, 1) ? undefined : order.reqcontent || 'N/A',
    party: shopParty(order, folders.icons, 'Pickup Address -'),
    answerPictures: same(order.nvntryflg, '0')
      ? orderPictures(folders.pictures, order, 'orderimg')
      : undefined,
    policy: policy(order),
    sums: [amount, discount, tax, fee, total],
    money: [...balanceOf(order, balances), ...(active ? accounts(order) : [])],
  };
}

export function serviceReply(order: ServiceReply, folders: Folders): Reply {
  const { amount, discount, tax, fee, total } = serviceSums(order, visit, ' /-');
  const active = same(order.usractive, accountCodes.active);
  return {
    ...common(order, folders),
    text: order.reqcontent || 'N/A',
    party: serviceParty(order, folders.icons, visitWords),
    answerPictures: same(order.rtcrdflg, '0')
      ? orderPictures(folders.pictures, order, 'orderimg')
      : undefined,
    // A customer can't pay a professional in the app, so he isn't told to pay now.
    policy: active && paysThere(order) ? policy(order) : '',
    sums: [amount, discount, tax, fee, total],
    money: active ? accounts(order) : [],
  };
}

function common(order: ShopReply | ServiceReply, folders: Folders) {
  return {
    id: order.trnsid,
    asked: order.cusreqsentdate,
    pictures: orderPictures(folders.pictures, order, 'reqimg'),
    answered: order.merorddate,
  };
}

/**
 * Gives no text unless `pymntvlblty` is 1. If the payee takes money, the code decides: 3 gives
 * 'You can Pay Now (or) At Shop.' Otherwise the customer isn't told to pay now: the text is the
 * one for paying there, or empty if `paysThere` fails.
 */
function policy(order: ShopReply | ServiceReply): string {
  if (!same(order.pymntvlblty, 1)) return '';
  if (takesMoney(order)) return policies[order.pymntmd] ?? '';
  return paysThere(order) ? policies[policyCodes.there] : '';
}

/** The latest balance with the shop. */
function balanceOf({ mapid }: ShopReply, balances: readonly Balance[]): SumLine[] {
  // Takes the last match, so the result depends on the order of the list: with 50 and then 20 for
  // one `mapid`, the 20 counts.
  const balance = balances.findLast((balance) => same(balance.mapid, mapid));
  // A zero, negative or unreadable balance gives no line; who owes whom comes from `crdtdbtflg`
  // and not from a minus sign.
  if (!balance || !(Number(balance.blnc) > 0)) return [];
  const label = balance.crdtdbtflg === '+' ? 'Shop keeper have to pay' : 'you have to pay';
  return [{ label, texts: [sumText(balance.blnc, ' /-')] }];
}

function accounts(order: ShopAccounts): SumLine[] {
  const { shpaccno, shpifsc } = order;
  const apps = appAccounts(payeeAccounts(order)).map(({ name, lines }) => ({ label: name, texts: lines }));
  // The bank account comes first, and only if both of its parts are filled; the payment apps
  // follow either way.
  return shpaccno && shpifsc ? [{ label: 'Account Number', texts: [shpaccno, shpifsc] }, ...apps] : apps;
}
