import type { World } from './world';

/** What the server answers at one base: an entry for every endpoint that the app calls there. */
export type Answers<Api extends { [E in keyof Api]: { sent: unknown; reply: object } }> = {
  [E in keyof Api]: (sent: Api[E]['sent'], world: World) => Api[E]['reply'] | Promise<Api[E]['reply']>;
};
