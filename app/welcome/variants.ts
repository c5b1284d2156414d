import { registeredAs } from '../services/accounts';
import type { AuthServiceProvider } from '../services/auth-service.provider';
import { blood, event, mgstrnds, prdct, srvc } from '../services/sign-in';

/**
 * The category in which the user wants to sign in. Only colleges have a role, `ppl`, and a kind of student, `stdctg`.
 */
export interface LoginCategory {
  ctgrys: string;
  ppl: string;
  stdctg: string;
}

type Send = (
  server: AuthServiceProvider,
  phone: string,
  hashcode: string,
  category: LoginCategory,
) => Promise<{
  /** The number that the code went to. */
  phone?: string;
  /** The reason why no code was sent, where the server tells it. */
  refusal?: string;
}>;

export interface Variant {
  ctgrys: number;
  title: string;
  /** The pictures that pass by above the field; without them the app's logo stands there. */
  pictures?: string[];
  /** The members of the category that the next page gets, besides `ctgrys`. */
  passes: ('ppl' | 'stdctg')[];
  send: Send;
}

const sendotp: Send = async (server, cusphone, hashcode) => {
  const userData = { cusphone, hashcode, ctgrys: '', ppl: '', stdctg: '' };
  return { phone: (await server.postData(userData, 'sendotp')).usersData?.cusphone };
};

const sendotpmgs: Send = async (server, cusphone, hashcode, category) => {
  const reply = await server.mgspostData({ cusphone, hashcode, ...category }, 'regCheck');
  if (reply.usersData) return { phone: reply.usersData.cusphone };
  if (reply.plcmntData) return { refusal: registeredAs.officer };
  if (reply.stdntData) return { refusal: registeredAs.student };
  return {};
};

const sendotpvnts: Send = async (server, cusphone, hashcode) => ({
  phone: (await server.vntpostData({ cusphone, hashcode }, 'sendotp')).usersData?.vntcusphn,
});

const sendotpbld: Send = async (server, cusphone, hashcode) => ({
  phone: (await server.bldpostData({ cusphone, hashcode }, 'sendotp')).usersData?.cusphone,
});

const sendotpsrvc: Send = async (server, srvccusphn, hashcode) => ({
  phone: (await server.srvcpostData({ srvccusphn, hashcode }, 'sendotp')).usersData?.srvccusphn,
});

export const variants: Variant[] = [
  { ctgrys: prdct, title: 'CUSTOMER LOGIN', pictures: band(1), passes: ['ppl'], send: sendotp },
  { ctgrys: mgstrnds, title: 'LOGIN', passes: ['ppl', 'stdctg'], send: sendotpmgs },
  { ctgrys: event, title: 'EVENTS LOGIN', passes: ['ppl'], send: sendotpvnts },
  { ctgrys: blood, title: 'BLOOD LOGIN', pictures: band(12), passes: [], send: sendotpbld },
  { ctgrys: srvc, title: 'SERVICES LOGIN', pictures: band(7), passes: [], send: sendotpsrvc },
];

function band(first: number): string[] {
  return [0, 1, 2, 3, 4].map((next) => `assets/img/${first + next}.png`);
}
