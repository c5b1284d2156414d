/*
 * Builds the events of one organiser as the server keeps them, and takes in what is sent to create
 * or change one. A sample and a newly created event take the same path: a record is put together
 * from several sources, where later ones override earlier ones, and then the result of earlyPrices
 * is laid over it. A change is written into the kept event in place. Kept events mark a picture
 * with a flag, but the form uses its name, so ownEvent and changeEvent translate between the two.
 */
import type { ChangedEvent, NewEvent, OwnEvent } from '../../api/organisers';
import type { EventDay } from '../../api/terms';
import type { World } from '../world';
import type { KeptEvent } from './events';
import { type Ground, daysAgo } from './ground';
import { pick, pictureFlags, posters, withoutNulls } from './pick';
import { address } from './places';
import { earlyPrices } from './seats';
import { terms } from './terms';

/**
 * Id and phone number are those of the sample event user in people(), so that user owns these
 * events.
 */
const organiser = { vntcusid: '1', vntcusphn: '9000000003', vntprsnnm: 'Anita Desai', orgnzrid: '1' };

/** The ids for which the server draws fitting posters. */
const ids = [9026, 9025, 9029];

const samples: (Partial<KeptEvent> & Pick<KeptEvent, 'vntname' | 'ctg' | 'startdt' | 'enddt'>)[] = [
  {
    vntname: 'Morning Walk along the Lake',
    ctg: 'Yoga and Wellness',
    startdt: '06:00',
    enddt: '07:30',
    nosts: 40,
  },
  {
    vntname: 'Veena Recital',
    ctg: 'Music Concert',
    startdt: '18:00',
    enddt: '20:30',
    pdvnt: '1',
    pymntmd: '3',
    autoapprv: '1',
    ovrllnosts: 120,
    ...{ tcktnm: 'Balcony', nosts: 60, stamt: '150' },
    ...{ tcktnm2: 'Hall', nosts2: 50, stamt2: '250' },
    ...{ tcktnm3: 'First Row', nosts3: 10, stamt3: '600' },
  },
  {
    vntname: 'Kolam Drawing Workshop',
    ctg: 'Workshop',
    startdt: '10:00',
    enddt: '13:00',
    pdvnt: '1',
    pymntmd: '1',
    autoapprv: '0',
    ovrllnosts: 45,
    ...{ tcktnm: 'Beginners', nosts: 30, stamt: '300', erlybrdst: 20, totalvalue: 240 },
    ...{ tcktnm2: 'Advanced', nosts2: 15, stamt2: '500', erlybrdst2: 5, totalvalue2: 400 },
    erlybrdffr: '1',
    ffrtyp: 'seat',
    dscnttyp: 'prcntg',
    dscntprcntg: '20',
    prrgs: 'Yes',
  },
];

/** What the sample organiser has created. */
export function ownEvents(ground: Ground): KeptEvent[] {
  return samples.map((sample, index) => {
    // Samples and ids are paired by position: another sample needs another id, or its vntid
    // becomes the text "undefined".
    const id = ids[index];
    const { lat, lng } = ground.place(3 + index, -6);
    // The three events fall on days 6, 10 and 14, so the third one's prrdt (day 9) and pydt (day
    // 11) come before it.
    const vntdt = ground.day(6 + 4 * index);
    // The order matters: the sample is spread after the terms and the null defaults, so its own
    // tickets and payment fields win.
    const event: KeptEvent = {
      ...terms(ground, id, false, organiser.vntcusphn, vntdt),
      ...pictureFlags(`vnt_accets/vntpstr_imgs/${id}`, posters),
      ...organiser,
      vntid: String(id),
      vntsid: `AD${index + 1}`,
      vntdt,
      reqcontent: `${sample.vntname}. Bring your friends and come a little early.`,
      reqdt: daysAgo(ground, 2),
      vntmplctn: address(index + 3),
      vntlt: lat,
      vntlng: lng,
      vntcrpphn: null,
      usractive: '1',
      active: '1',
      elgblagestrt: null,
      elgblagend: null,
      elgblgndr: '',
      elgblccptn: '',
      elgblspclnds: '',
      ...(sample.pdvnt ? { vntgglpyupi: 'anita@kelupay', vntgglpynmbr: organiser.vntcusphn } : {}),
      ...sample,
      ...(sample.prrgs ? { prrdt: ground.day(9), pydt: ground.day(11) } : {}),
    };
    return { ...event, ...earlyPrices(event, []) };
  });
}

/** Each day of a new event is an event of its own. */
export function createdEvent(sent: NewEvent, { vntdt, strtdt1, enddt1 }: EventDay, world: World): KeptEvent {
  // Taken first because the folder of the uploaded pictures is named after it.
  const vntid = world.id();
  const event: KeptEvent = {
    ...(withoutNulls(sent) as unknown as KeptEvent),
    ...world.upload(folder(vntid), pick(sent, posters)),
    vntid,
    vntdt,
    startdt: strtdt1,
    enddt: enddt1,
    reqdt: new Date(sent.reqdt).toISOString(),
    vntcrpphn: null,
    usractive: '1',
    active: '1',
    orgnzrid: sent.vntcusid,
  };
  return { ...event, ...earlyPrices(event, []) };
}

/** Saves the changes of an organiser. For a picture that stays, the app sends only its name. */
export function changeEvent(event: KeptEvent, sent: ChangedEvent, world: World): void {
  // A picture that stays is passed to the upload as an empty text, so that its name isn't taken
  // for picture data.
  const images = posters.map((name) => [name, sent[name] === name ? '' : sent[name]] as const);
  const fresh = world.upload(folder(event.vntid), Object.fromEntries(images));
  const flags = posters.map((name) => [name, sent[name] === name ? '1' : fresh[name]] as const);
  // The flags must follow `sent`, which still holds names such as "avatar" where "1" is kept. The
  // old vntid is read before anything is assigned and put back last, so a change can't move the
  // event to another id.
  Object.assign(event, sent, Object.fromEntries(flags), { vntid: event.vntid });
}

/** An event as the form for changes needs it: each picture that exists is given by its name. */
export function ownEvent(event: KeptEvent): OwnEvent {
  // "1" becomes "avatar" for the first picture, while an empty flag stays empty. changeEvent turns
  // the name back into "1".
  const names = posters.map((name) => [name, event[name] && name] as const);
  return { ...event, ...(Object.fromEntries(names) as Record<(typeof posters)[number], string>) };
}

function folder(vntid: string | number): string {
  return `vnt_accets/vntpstr_imgs/${vntid}`;
}
