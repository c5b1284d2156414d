import { bloodRequests } from './blood-requests';
import { colleges } from './colleges';
import { companies } from './companies';
import { donationRequests, ownRequests } from './donations';
import { events } from './events';
import type { Ground } from './ground';
import { ownEvents } from './own-events';
import { posts } from './posts';
import { professionals } from './professionals';
import { shops } from './shops';
import { ticketEvents } from './tickets';

/** Everything that searches find, including what users have created. */
export function town(ground: Ground) {
  return {
    bloodRequests: [...bloodRequests(ground), ...donationRequests(ground), ...ownRequests(ground)],
    colleges: colleges(ground),
    companies: companies(ground),
    events: [...events(ground), ...ownEvents(ground), ...ticketEvents(ground)],
    posts: posts(ground),
    professionals: professionals(ground),
    shops: shops(ground),
  };
}

export type Town = ReturnType<typeof town>;

/** Puts the samples where another town has them. What users have added stays where they have pinned it. */
export function move(town: Town, to: Town): void {
  for (const kind of Object.keys(to) as (keyof Town)[]) {
    to[kind].forEach((sample, index) => {
      // `lat`, `bldlng`, `vntlt` and so on
      const position = Object.entries(sample).filter(([name]) => /l(at|t|ng)$/.test(name));
      Object.assign(town[kind][index], Object.fromEntries(position));
    });
  }
}
