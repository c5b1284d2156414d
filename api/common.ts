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
