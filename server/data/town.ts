import type { World } from '../world';
import { bloodRequests } from './blood-requests';
import { colleges } from './colleges';
import { companies } from './companies';
import { events } from './events';
import { posts } from './posts';
import { professionals } from './professionals';
import { shops } from './shops';

/** Everything that searches find. What users create joins it. */
export function town(world: World) {
  return {
    bloodRequests: bloodRequests(world),
    colleges: colleges(world),
    companies: companies(world),
    events: events(world),
    posts: posts(world),
    professionals: professionals(world),
    shops: shops(world),
  };
}

export type Town = ReturnType<typeof town>;
