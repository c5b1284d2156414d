/*
 * Answers the requests of organisers: the list of event types, and editing, reading and posting
 * events. Edits and reads share one lookup that yields an event only for the phone number that
 * owns it, so an unknown id and a wrong number get the same empty result.
 */
import type { OrganisersApi } from '../api/organisers';
import { isCancelled } from '../app/rules/event-terms';
import { changeEvent, createdEvent, ownEvent } from './data/own-events';
import { earlyPrices } from './data/seats';
import type { Handlers } from './handlers';
import { comingUsers, sendGuests } from './tickets';
import type { World } from './world';

/** What organisers do with their events. */
export const organisers: Handlers<OrganisersApi> = {
  vntctglst: (_, { lists }) => ({ shopyData: lists.eventTypes.map((nvtctgtxt) => ({ nvtctgtxt })) }),
  vntdetailsupd: (sent, world) => {
    const event = eventOf(sent, world);
    if (!event || isCancelled(event)) return {};
    changeEvent(event, sent, world);
    // Comes after changeEvent, so that the prices are worked out from the edited event.
    Object.assign(event, earlyPrices(event, comingUsers(world, sent.vntid)));
    return { sucess: '1' };
  },
  vntfulldetails: (sent, world) => {
    const event = eventOf(sent, world);
    return { vntData: event && ownEvent(event) };
  },
  vntpstr: (sent, world) => {
    // Without a row there would be no created[0] to take the answer's id from.
    if (!sent.rows.length || !world.people.eventUsers.some(({ cusphone }) => cusphone === sent.vntcusphn)) {
      return {};
    }
    const created = sent.rows.map((day) => createdEvent(sent, day, world));
    world.town.events.push(...created);
    // Starts once all the new days are in the town's list.
    for (const event of created) sendGuests(event, world);
    return { success: created[0].vntid };
  },
};

function eventOf({ vntid, cusphone }: { vntid: string | number; cusphone: string }, world: World) {
  const event = world.event(vntid);
  return event?.vntcusphn === cusphone ? event : undefined;
}
