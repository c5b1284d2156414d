/*
 * Answers the event API: it joins the handlers of organisers, tickets, participants and profiles
 * with its own for sign-in, user data, lists and searches. Users are looked up by phone number in
 * `people.eventUsers`. Both searches go through `found`, which narrows the town's events step by
 * step before turning them into rows.
 */
import type { Bases } from '../api/bases';
import type { EventRow, EventSearch } from '../api/events';
import { same } from '../app/rules/codes';
import { isCancelled } from '../app/rules/event-terms';
import { type KeptEvent, allows, allowsAge, eventRow, letsIn } from './data/events';
import { addTo } from './data/lists';
import type { Handlers } from './handlers';
import { organisers } from './organisers';
import { participants } from './participants';
import { eventProfile, eventUserProfile } from './profiles';
import { changeNumber, enter } from './sign-in';
import { apply, ticketTo, tickets } from './tickets';
import type { World } from './world';

/**
 * The spreads come first, so a handler written out below replaces a spread one of the same name.
 */
export const events: Handlers<Bases['vntapi']> = {
  ...eventUserProfile,
  ...organisers,
  ...tickets,
  ...participants,
  adddsblts: (entries, { lists }) => {
    // Wrapping and flattening lets the request hold either one entry or a list of them.
    addTo(
      lists.specialNeeds,
      [entries].flat().map(({ dsblts }) => dsblts),
    );
    return {};
  },
  // Returns the same rows as `dsbltsdtl` under another member name, so a change to their shape
  // concerns both.
  dffrntAlybld: (_, { lists }) => ({ dffrntlyabldData: lists.specialNeeds.map((dsblts) => ({ dsblts })) }),
  dsbltsdtl: (_, { lists }) => ({ dsbltsData: lists.specialNeeds.map((dsblts) => ({ dsblts })) }),
  emailvalidatecus: ({ cusphone }, { people }) => ({
    Mail: people.eventUsers.find((user) => user.cusphone === cusphone)?.verified,
  }),
  evntdetails: ({ cusphone }, { people }) => {
    const user = people.eventUsers.find((user) => user.cusphone === cusphone);
    return { vntDetails: user && eventProfile(user) };
  },
  otpverify: (sent, world) => enter(world, sent, world.people.eventUsers, 'cusphone', 'vntcusid'),
  pplycusvnt: (sent, world) => {
    // `apply` returns the reason for a refusal, or something falsy on success. Only an accepted
    // application is passed to `world.keep`.
    const refused = apply(sent, world);
    return refused ? { error: { text: refused } } : world.keep('pplycusvnt', sent);
  },
  sendotp: ({ cusphone, hashcode }, world) => {
    world.sendCode(cusphone, hashcode);
    return { usersData: { vntcusphn: cusphone } };
  },
  stdupdotp: ({ mgsphn, hashcode }, world) => {
    world.sendCode(mgsphn, hashcode);
    return { vntData: {} };
  },
  vntchngphneno: (sent, world) => changeNumber(world, sent, world.people.eventUsers, 'cusphone', 'vntcusid'),
  vntctg: (_, { lists }) => ({ vntctgsData: lists.eventTypes.map((nvtctgtxt) => ({ nvtctgtxt })) }),
  vntdatepply: (sent, world) => {
    const event = world.event(sent.vntid);
    // The empty string keeps the second place of the pair filled when the user has no ticket for
    // the event.
    return event ? { requestData: [event, ticketTo(world, sent) ?? ''] } : {};
  },
  vntmlnmdtls: ({ vntcusphn }, { people }) => {
    const user = people.eventUsers.find(({ cusphone }) => cusphone === vntcusphn);
    // An account may lack these two members; they are sent as empty strings instead of being left
    // out.
    return {
      cusData1: user && { ...user, cusname: user.cusname ?? '', dffrntlyabld: user.dffrntlyabld ?? '' },
    };
  },
  vntregisterPush: () => ({}),
  vntuser: ({ cusphone }, { people }) => ({
    userData: people.eventUsers.find((user) => user.cusphone === cusphone),
  }),
  vntview: (sent, world) => ({ locations: found(sent, world) }),
  vntviewelg: (sent, world) => {
    const user = world.people.eventUsers.find(({ cusphone }) => cusphone === sent.cusphone);
    // Without a matching user no event passes, so an unknown phone number gets an empty list
    // rather than all events.
    return { locations: found(sent, world, (event) => !!user && letsIn(event, user, world.now())) };
  },
};

/**
 * `fits` is an additional test that accepts everything by default. The rows are made last because
 * the filters need the whole event.
 */
function found(sent: EventSearch, world: World, fits = (_: KeptEvent) => true): EventRow[] {
  const near = world.search(sent);
  return world.town.events
    .filter((event) => !isCancelled(event))
    .filter((event) => near(event.vntlt, event.vntlng))
    .filter((event) => world.comes(event.vntdt, event.enddt, sent.day))
    .filter((event) => fitsCriteria(event, sent))
    .filter(fits)
    .map(eventRow);
}

/**
 * An empty criterion doesn't restrict the search. Criteria that are set must all hold, but within
 * one of them a single match is enough: with two values in `gndr`, an event that allows either is
 * found.
 */
function fitsCriteria(
  event: KeptEvent,
  { dly, stdntgrdt, gndr, ccptn, phychl, agelmt1 }: EventSearch,
): boolean {
  // A "0" doesn't count as a need, so a search that holds nothing else isn't limited by needs.
  const needs = [...phychl].filter((need) => need !== '0');
  return (
    (!dly || same(event.pdvnt, dly)) &&
    (!stdntgrdt.length || stdntgrdt.includes(event.ctg)) &&
    (!gndr.length || [...gndr].some((gender) => allows(event.elgblgndr, gender))) &&
    (!ccptn.length || [...ccptn].some((occupation) => allows(event.elgblccptn, occupation))) &&
    (!needs.length || needs.some((need) => allows(event.elgblspclnds, need))) &&
    (!agelmt1 || allowsAge(event, agelmt1))
  );
}
