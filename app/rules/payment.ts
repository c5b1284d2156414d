import type { AccountName, Accounts, Digit, PayeeAccounts, PaymentApp, ShopAccounts } from '../../api/common';
import { isGiven, isOneOf, same } from './codes';

/** How a payment was made. Cash is taken at the venue only. */
export type PaymentMode = PaymentApp | 'imps' | 'neft' | 'cash';

/** The payment apps, in the order in which accounts are listed. */
const appNames: Record<PaymentApp, string> = {
  gglpy: 'Google Pay',
  pytm: 'Paytm',
  phnpe: 'PhonePe',
};
export const paymentApps = Object.keys(appNames) as PaymentApp[];

/** The modes, in the order in which they are offered. */
export const modeNames: Record<PaymentMode, string> = {
  gglpy: appNames.gglpy,
  phnpe: appNames.phnpe,
  pytm: appNames.pytm,
  imps: 'IMPS',
  neft: 'NEFT',
  cash: 'CASH',
};
export const paymentModes = Object.keys(modeNames) as PaymentMode[];

/** The name and the picture of a mode; nothing for a code that is none. */
export function modeLogo(code: string): { name: string; picture: string } | undefined {
  const name = modeNames[code as PaymentMode] as string | undefined;
  return name ? { name, picture: `assets/imgs/${code === 'cash' ? 'cashp' : code}.png` } : undefined;
}

/** How far a payment has come. */
export const paymentCodes = { unpaid: 0, paid: 1, sent: 2, refunded: 3 } as const;

/** True if a payment is in this state. Before it is made, the server may have no code for it. */
export function paymentIs(code: Digit | null, standing: keyof typeof paymentCodes): boolean {
  return same(code || 0, paymentCodes[standing]);
}

/** When customers and participants pay: before they come or get something, when they do, or either. */
export const policyCodes = { before: 1, there: 2, either: 3 } as const;

interface Policy {
  pymntmd?: Digit;
}

export function paysBefore({ pymntmd }: Policy): boolean {
  return isOneOf(pymntmd, [policyCodes.before, policyCodes.either]);
}

export function paysThere({ pymntmd }: Policy): boolean {
  return isOneOf(pymntmd, [policyCodes.there, policyCodes.either]);
}

/** Who is paid, and then looks at the proof. */
export type Payee = 'shop' | 'organizer';

/** A payment that the payer says to have made, with a picture that shows it. */
export interface PaymentProof {
  /** Empty where there was nothing to pay. */
  ctg: PaymentMode | '';
  image: string;
}

export const noProof = (): PaymentProof => ({ ctg: '', image: '' });

/** True if the price is known, and there is nothing to pay. */
export function costsNothing(price: Digit | null): boolean {
  return isGiven(price) && Number(price) <= 0;
}

/** The question before something is sent. It says if there is a payment screenshot that won't be sent. */
export function sendQuestion(words: string, hasUnsentProof: boolean): string {
  return hasUnsentProof ? `${words} Your payment screenshot won't be sent.` : words;
}

/** The members with which an application sends its payment proof. */
export function proofMembers({ ctg, image }: PaymentProof) {
  return { paysts: '2' as const, pymtmd: ctg, scrnsht: image };
}

/** The payment apps in which the payee has an account, each with what is known of it. */
export function appAccounts(accounts: Partial<PayeeAccounts>) {
  return paymentApps
    .map((app) => ({
      app,
      name: appNames[app],
      lines: [accounts[`vnt${app}upi`], accounts[`vnt${app}nmbr`]].filter((line) => !!line) as string[],
    }))
    .filter(({ lines }) => lines.length);
}

/** The modes that the payee's accounts allow, in the order in which they are offered. */
export function offeredModes(accounts: Partial<PayeeAccounts>): PaymentMode[] {
  const allowed: PaymentMode[] = appAccounts(accounts).map(({ app }) => app);
  if (accounts.vntaccno && accounts.vntifsc) allowed.push('imps', 'neft');
  return paymentModes.filter((mode) => allowed.includes(mode));
}

/** Whether a shop has an account to pay to. */
export function takesMoney(shop: ShopAccounts): boolean {
  return !!offeredModes(payeeAccounts(shop)).length;
}

export const noShopAccount = 'The shop has given no account to pay to.';
export const noPaymentNow = 'This shop takes no payment by phone now.';

/** The mode that needs no choice, because it is the only one. */
export function preselectedMode(accounts: Partial<PayeeAccounts>): PaymentMode | '' {
  const modes = offeredModes(accounts);
  return modes.length === 1 ? modes[0] : '';
}

const appAccountNames = paymentApps.flatMap((app) => [`${app}upi`, `${app}nmbr`] as const);

/** The names that a post has for the accounts in apps. */
export const appMembers = appAccountNames.map((name) => `vnt${name}` as const);

/** A record of accounts, each filled by its name. */
export function accounts<Owner extends 'vnt' | 'shp'>(
  owner: Owner,
  account: (name: AccountName) => string,
): Accounts<Owner> {
  const names = [...appAccountNames, 'accno', 'ifsc'] as const;
  return Object.fromEntries(names.map((name) => [owner + name, account(name)])) as Accounts<Owner>;
}

export function noAccounts(): PayeeAccounts {
  return accounts('vnt', () => '');
}

/** The payee accounts of a post, apart from everything else in it. */
export function accountsOf(post: PayeeAccounts): PayeeAccounts {
  return accounts('vnt', (name) => post[`vnt${name}`]);
}

export function payeeAccounts(profile: ShopAccounts): PayeeAccounts {
  return accounts('vnt', (name) => profile[`shp${name}`]);
}
