import type { AuthServiceProvider } from './auth-service.provider';
import { type UserKind, userKinds } from './sign-in';

/** What every lookup sends, whichever member its server reads the number from. */
export interface AccountQuestion {
  cusphone: string;
  bldcusphn: string;
  mgsphn: string;
  vntcusphn: string;
  plcphn: string;
  /** The kind of student that is looked for. */
  ctg: string;
}

export function lookupOf(phone: string, ctg = ''): AccountQuestion {
  return { cusphone: phone, bldcusphn: '', mgsphn: phone, vntcusphn: '', plcphn: phone, ctg };
}

interface Found {
  userData?: object;
  error?: unknown;
}

type Find = (server: AuthServiceProvider, userdata: AccountQuestion) => Promise<Found>;

const lookups: Record<UserKind, Find> = {
  shopper: (server, userdata) => server.postData(userdata, 'user'),
  serviceCustomer: (server, userdata) => server.srvcpostData(userdata, 'user'),
  eventUser: (server, userdata) => server.vntpostData(userdata, 'vntuser'),
  bloodUser: (server, userdata) => server.bldpostData(userdata, 'blduser'),
  student: (server, userdata) => server.mgspostData(userdata, 'stdlogin'),
  officer: (server, userdata) => server.mgspostData(userdata, 'plclogin'),
};

/** The account that a number has with a kind of user. The whole reply serves as its sign-in record. */
export async function findAccount(
  kind: UserKind,
  server: AuthServiceProvider,
  userdata: AccountQuestion,
): Promise<Found> {
  const reply = await lookups[kind](server, userdata);
  const owner = reply.userData as Record<string, unknown> | undefined;
  // A server may answer with a record of nobody, in which no number stands.
  return owner?.[userKinds[kind].phone] ? reply : { ...reply, userData: undefined };
}
