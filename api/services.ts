import type { Digit, Unread } from './common';

/** Service professionals and their customers. */
export interface ServicesApi {
  srvccusrgstrPush: Unread<{ uuId: string; pushToken: string; srvccusphn: string; srvccusid: Digit }>;
  srvcuser: { sent: { srvccusid: Digit; srvccusphn: string }; reply: { userData?: { cusname: string } } };
}
