import type { Bases } from '../api/bases';
import type { EventApplication, EventRow, EventSearch } from '../api/events';
import { isGiven, same } from '../app/rules/codes';
import { ageOn } from '../app/rules/dates';
import { isCancelled } from '../app/rules/event-terms';
import type { Answers } from './answers';
import { type KeptEvent, eventRow } from './data/events';
import { addTo } from './data/lists';
import { endEarlyPrices, isFull } from './data/seats';
import { newTicket } from './data/tickets';
import { organisers } from './organisers';
import { participants } from './participants';
import { eventProfile, eventUserProfile } from './profiles';
import { changeNumber, enter } from './sign-in';
import { answerTicket, comingUsers, keepProof, tickets } from './tickets';
import type { World } from './world';

export const events: Answers<Bases['vntapi']> = {
  ...eventUserProfile,
  ...organisers,
  ...tickets,
  ...participants,
  adddsblts: (entries, { lists }) => {
    addTo(
      lists.specialNeeds,
      [entries].flat().map(({ dsblts }) => dsblts),
    );
    return {};
  },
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
    const event = world.event(sent.vntid);
    if (!event || isCancelled(event) || !sent.vntcusphn) return { error: { text: 'noteligible' } };
    if (hasApplied(sent, world)) return { error: { text: 'applied' } };
    if (event.full || isFull(event, comingUsers(world, sent.vntid), sent.prcclss)) {
      return { error: { text: 'seats filled' } };
    }
    const reply = world.keep('pplycusvnt', sent);
    const ticket = newTicket(world, sent);
    keepProof(ticket, sent.scrnsht, world);
    world.tickets.push(ticket);
    answerTicket(ticket, world);
    endEarlyPrices(event, comingUsers(world, sent.vntid));
    return reply;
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
    if (!event) return {};
    return { requestData: [event, hasApplied(sent, world) ? sent : ''] };
  },
  vntmlnmdtls: ({ vntcusphn }, { people }) => {
    const user = people.eventUsers.find(({ cusphone }) => cusphone === vntcusphn);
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
    const person = {
      age: ageOn(world.now(), user?.prtcpntdbh),
      gender: user?.prtcpntgndr ?? '',
      occupation: user?.prtcpntocptn ?? '',
    };
    return { locations: found(sent, world, (event) => letsIn(event, person)) };
  },
};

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

function fitsCriteria(
  event: KeptEvent,
  { dly, stdntgrdt, gndr, ccptn, phychl, agelmt1 }: EventSearch,
): boolean {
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

function letsIn(event: KeptEvent, person: { age: number; gender: string; occupation: string }): boolean {
  return (
    allowsAge(event, person.age) &&
    allows(event.elgblgndr, person.gender) &&
    allows(event.elgblccptn, person.occupation)
  );
}

function allowsAge({ elgblagestrt, elgblagend }: KeptEvent, age: number): boolean {
  return !isGiven(elgblagestrt) || (age >= Number(elgblagestrt) && age <= Number(elgblagend));
}

/** A list without entries, or with "All", lets everybody in. */
function allows(list: string | null, entry: string): boolean {
  return (
    !list || entry === 'All' || list.split(',').some((allowed) => allowed === 'All' || allowed === entry)
  );
}

function hasApplied({ vntid, vntcusid }: EventApplication, world: World): boolean {
  return !!vntcusid && world.tickets.some((one) => same(vntcusid, one.vntcusid) && same(vntid, one.vntid));
}
