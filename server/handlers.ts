import type { World } from './world';

/** The functions that answer the calls at one base, one for each endpoint. */
export type Handlers<Api extends { [E in keyof Api]: { sent: unknown; reply: object } }> = {
  [E in keyof Api]: (sent: Api[E]['sent'], world: World) => Api[E]['reply'] | Promise<Api[E]['reply']>;
};
