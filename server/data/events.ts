/*
 * Makes the sample events and decides who may take part in one. `events` pairs each position from
 * `places` with an id and a day, and `sampleEvent` turns them into a full record from a table of
 * templates. `eventRow` cuts that record down for a search. `letsIn` holds a person against the
 * limits in the same record: age, gender, occupation and special needs.
 */
import type { Digit } from '../../api/common';
import type { EventIdentity, EventPostRecord, EventRow } from '../../api/events';
import { isGiven } from '../../app/rules/codes';
import { ageOn } from '../../app/rules/dates';
import { type Ground, type Place, daysAgo } from './ground';
import { pick, pictureFlags, posters } from './pick';
import { address, area, places } from './places';
import { terms } from './terms';

/** An event as the server keeps it; `eventRow` is what a search tells of it. */
export type KeptEvent = EventPostRecord & {
  ovrllnosts?: Digit;
  /** True if every seat is taken. */
  full?: boolean;
};

/**
 * `limits` holds just what differs from the open defaults in `sampleEvent`, such as a paid event
 * or an age range.
 */
type Sample = [name: string, type: string, start: string, end: string, limits?: Partial<KeptEvent>];

const samples: Sample[] = [
  ['Margazhi Carnatic Evening', 'Music Concert', '18:30', '21:00', { pdvnt: '1' }],
  ['Sunrise Yoga in the Park', 'Yoga and Wellness', '06:00', '07:30'],
  ['Street Food Festival', 'Food Festival', '16:00', '22:00'],
  ['District Cricket Cup', 'Sports Tournament', '09:00', '17:00', { elgblagestrt: '16', elgblagend: '40' }],
  ['Pottery for Beginners', 'Art and Craft', '10:00', '13:00', { pdvnt: '1' }],
  ['Bharatanatyam Arangetram', 'Classical Dance', '17:30', '20:00'],
  ['Mobile Photography Workshop', 'Workshop', '10:00', '16:00', { pdvnt: '1' }],
  [
    'Open Mic Comedy Night',
    'Stand-up Comedy',
    '20:00',
    '22:30',
    { pdvnt: '1', elgblagestrt: '18', elgblagend: '80' },
  ],
  [
    'Voluntary Blood Donation Camp',
    'Blood Donation Camp',
    '09:00',
    '15:00',
    { elgblagestrt: '18', elgblagend: '65' },
  ],
  ['Women Founders Meet', 'Conference', '10:00', '17:00', { elgblgndr: 'Female', elgblccptn: 'emp,semp' }],
  ['Mega Job Fair', 'Job Fair', '09:00', '18:00', { elgblccptn: 'std,ntwrk' }],
  ['Handloom Saree Exhibition', 'Exhibition', '10:00', '20:00'],
  [
    'Run for Clean Water',
    'Charity Run',
    '05:30',
    '09:00',
    { pdvnt: '1', elgblagestrt: '12', elgblagend: '70' },
  ],
  [
    'Inclusive Chess Open',
    'Sports Tournament',
    '10:00',
    '18:00',
    { elgblspclnds: 'Low Vision,Hearing Impairment' },
  ],
  ['Kids Clay Modelling', 'Art and Craft', '15:00', '17:00', { elgblagestrt: '5', elgblagend: '12' }],
  ['Indie Music Live', 'Music Concert', '19:00', '23:00', { pdvnt: '1' }],
];

export function events(ground: Ground): KeptEvent[] {
  return places(ground, 0.17, 64, 40).map((place, index) =>
    sampleEvent(ground, index, 2001 + index, place, dayOf(index)),
  );
}

export function sampleEvent(
  ground: Ground,
  index: number,
  id: number,
  { lat, lng }: Place,
  day: number,
): KeptEvent {
  // The index picks the template and starts over after the last one, while the id decides the
  // flags below: of the first ids, 2002 is full because 13 divides it, and 2014 has `usractive` 3
  // because 19 does.
  const [name, ctg, startdt, enddt, limits] = samples[index % samples.length];
  const phone = String(9840090000 + (id % 100));
  // From the second round on, the area is added to tell the events of one template apart.
  const vntname = index < samples.length ? name : `${name}, ${area(index)}`;
  const vntmplctn = address(index + 5);
  const vntdt = ground.day(day);
  // `limits` has to stay last, or the defaults such as "All" would wipe out the template's limits.
  // The request is at least nine days old and precedes the event by nine days or more: an event
  // four days ago was requested 13 days ago.
  return {
    ...terms(ground, id, limits?.pdvnt === '1', phone, vntdt),
    ...pictureFlags(`vnt_accets/vntpstr_imgs/${id}`, posters),
    vntid: String(id),
    vntsid: `E${id}`,
    vntname,
    ctg,
    vntdt,
    startdt,
    enddt,
    vntlt: lat,
    vntlng: lng,
    vntmplctn,
    reqcontent: `${vntname} at ${vntmplctn}. Bring your friends and come a little early.`,
    reqdt: daysAgo(ground, Math.max(9, 9 - day)),
    elgblgndr: 'All',
    elgblccptn: 'All',
    elgblspclnds: '',
    elgblagestrt: '',
    elgblagend: '',
    vntcusid: `9${id}`,
    vntcusphn: phone,
    vntcrpphn: null,
    vntprsnnm: 'Raghav Menon',
    usractive: id % 19 === 0 ? '3' : '1',
    orgnzrid: `9${id}`,
    full: id % 13 === 0,
    ...limits,
  };
}

/** In how many days a sample record takes place: most within a week, the others within four. */
export function dayOf(index: number): number {
  // Index 1 gives day 2 and index 3 gives day 16. The result is never negative, so these events
  // lie today or later.
  return index % 4 === 3 ? (index * 5 + 1) % 27 : (index * 2) % 7;
}

export function eventRow(event: KeptEvent): EventRow {
  return pick(event, ['vntid', 'vntname', 'ctg', 'vntdt', 'startdt', 'enddt', 'vntlt', 'vntlng']);
}

type Person = Partial<Omit<EventIdentity, 'cusname' | 'cusemail'>>;

/**
 * All four checks must pass. The age is the one at `now`, which the caller supplies, not the one
 * on the day of the event.
 */
export function letsIn(event: KeptEvent, person: Person, now: Date): boolean {
  return (
    allowsAge(event, ageOn(now, person.prtcpntdbh)) &&
    allows(event.elgblgndr, person.prtcpntgndr) &&
    allows(event.elgblccptn, person.prtcpntocptn) &&
    allows(event.elgblspclnds, person.dffrntlyabld)
  );
}

/**
 * Both ends are included: with 16 to 40, somebody aged 40 gets in and somebody aged 41 doesn't. An
 * empty `to` sets no upper limit, and `to` counts only if `from` is given.
 */
export function allowsAge({ elgblagestrt: from, elgblagend: to }: KeptEvent, age: number): boolean {
  return !isGiven(from) || (age >= Number(from) && (!to || age <= Number(to)));
}

/** True if the list has the entry, has "All", or is empty. */
export function allows(list: string | null, entry: string | null | undefined): boolean {
  // Whole entries are compared, since a plain text search would find "emp" within "semp". A
  // missing or empty entry fails against a list such as "Low Vision,Hearing Impairment".
  return (
    !list || entry === 'All' || list.split(',').some((allowed) => allowed === 'All' || allowed === entry)
  );
}
