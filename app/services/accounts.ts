import type { AuthServiceProvider } from './auth-service.provider';
import { type UserKind, userKinds } from './sign-in';

/** The record for every lookup. Each endpoint reads the phone number from its own member. */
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

/** The toasts for a number that is registered in the other role of the colleges, by the kind of its account. */
export const registeredAs: Partial<Record<UserKind, string>> = {
  student: 'This Number Registered as Student',
  officer: 'This Number Registered as Placement Official',
};

export interface Found {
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

/**
 * Looks up the account that a phone number has with a kind of user. The whole reply is stored as the sign-in record. If
 * there is no account, `userData` is absent. Fails with `EmptyAnswer` if the server answers an unknown number with
 * nothing.
 */
export async function findAccount(
  kind: UserKind,
  server: AuthServiceProvider,
  userdata: AccountQuestion,
): Promise<Found> {
  const reply = await lookups[kind](server, userdata);
  const owner = reply.userData as Record<string, unknown> | undefined;
  // For an unknown number, the server may send a record without a phone number.
  return owner?.[userKinds[kind].phone] ? reply : { ...reply, userData: undefined };
}
