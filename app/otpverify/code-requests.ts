/*
 * Picks the server call that sends a one-time password by the kind of user, so that callers need
 * no branches. The record type demands an entry for every kind, so a new kind fails to compile
 * until it has one.
 */
import type { AuthServiceProvider } from '../services/auth-service.provider';
import type { UserKind } from '../services/sign-in';

type Request = (
  server: AuthServiceProvider,
  cusphone: string,
  hashcode: string,
) => Promise<{ usersData?: unknown }>;

const collegeRequest: Request = (server, cusphone, hashcode) =>
  server.mgspostData({ cusphone, hashcode }, 'sendotp');

/** Has the server send a one-time password to a number. */
export const codeRequests: Record<UserKind, Request> = {
  shopper: (server, cusphone, hashcode) => server.postData({ cusphone, hashcode }, 'sendotp'),
  // Here the number travels as srvccusphn, which is why the parameter has that name.
  serviceCustomer: (server, srvccusphn, hashcode) => server.srvcpostData({ srvccusphn, hashcode }, 'sendotp'),
  student: collegeRequest,
  officer: collegeRequest,
  eventUser: (server, cusphone, hashcode) => server.vntpostData({ cusphone, hashcode }, 'sendotp'),
  bloodUser: (server, cusphone, hashcode) => server.bldpostData({ cusphone, hashcode }, 'sendotp'),
};
