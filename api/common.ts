/** A code that the server sends as digits or as a number; compare it with `same` of app/shared/codes. */
export type Digit = string | number;

/** One endpoint: what is sent, and the members of the reply that the app relies on. */
export interface Endpoint {
  sent: unknown;
  reply: object;
}

/** A request to the server whose reply is not read. */
export interface Unread<Sent> {
  sent: Sent;
  reply: object;
}

/** Whether the user's e-mail address is confirmed. The user's own record travels whole. */
export interface EmailCheck<User> {
  sent: User;
  reply: { Mail?: unknown };
}

/** What every search of the map tab sends: its centre, and the radius in kilometres. */
export interface Circle {
  latt: Digit;
  lngg: Digit;
  srchkms: Digit;
}
