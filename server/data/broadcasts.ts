/*
 * Turns a broadcast that an officer sends into posts for the map, and applies later changes to
 * them. createdBroadcast builds the post for one day, with the lists of criteria joined into
 * texts. changeBroadcast works on the kept event itself and leaves the members in fixed as they
 * are. Both store pictures in the folder that belongs to the event's id.
 */
import type { NewBroadcast } from '../../api/broadcasts';
import type { CollegeEvent, ListEntry } from '../../api/college';
import type { PostChange } from '../../api/company-requests';
import type { EventDay } from '../../api/terms';
import { eventKinds, kindName } from '../../app/rules/post-kinds';
import type { World } from '../world';
import { names, pick, posters, withoutNulls } from './pick';
import type { KeptPost } from './posts';
import { earlyPrices } from './seats';

/** What placement officers can announce. */
export const announcements: ListEntry[] = eventKinds.map((ctgvlu, index) => ({
  ctgvlu,
  crprtctgtxt: kindName(ctgvlu)!,
  crprtctgid: 60 + index,
}));

/** Each day of a broadcast is an event of its own. */
export function createdBroadcast(
  sent: NewBroadcast,
  { vntdt, strtdt1, enddt1 }: EventDay,
  world: World,
): KeptPost {
  // Needed before the upload, whose folder contains it. The post gets the same id as its event.
  const vntid = world.id();
  // The order matters: the texts of criteria replace the lists that were sent, and the uploaded
  // posters replace the pictures that were sent. The day comes from the second argument, whatever
  // the broadcast itself says.
  const event = {
    ...withoutNulls(sent),
    ...criteria(sent),
    ...world.upload(folder(vntid), pick(sent, posters)),
    vntid,
    vntname: kindName(sent.ctg),
    vntdt,
    startdt: strtdt1,
    enddt: enddt1,
    stdctg: sent.stdctg || '1',
    active: '1',
  } as unknown as CollegeEvent;
  const details = { ...event, ...earlyPrices(event, []) };
  const [lat, lng] = [Number(sent.clglt), Number(sent.clglng)];
  return { pstrid: vntid, crpname: sent.plcclgname, lat, lng, details };
}

/** The criteria for students, as texts for people. */
function criteria(sent: NewBroadcast) {
  // Takes every list except rows, so a new list among the criteria becomes a text without a change
  // here.
  const lists = Object.entries(sent).filter(([name, value]) => Array.isArray(value) && name !== 'rows');
  const texts = Object.fromEntries(
    lists.map(([name, list]) => [name, names(list as string[]).replaceAll(',', ', ')]),
  );
  // The years of passing are given under a second name too, which stays undefined if yrpsng wasn't
  // sent as a list.
  return { ...texts, stdntyop: texts['yrpsng'] };
}

/** The members that stay as they are when a broadcast is changed, even if they are sent. */
const fixed = [
  ...['pdvnt', 'pymntmd', 'pymntmdnw', 'pymntmdnwaap', 'pymntmdvnt', 'sntplc', 'reqctg', 'vntid'],
  ...['mgsid', 'stdpcl', 'ctg', 'mgsphn', 'plcphn', 'plcid', 'plcmntfcrid', 'plcclgid', 'plcclgname'],
  ...['reqdt', 'payment_id', 'mgsdsblts', 'stdctg', 'hgstdgr', 'avatarc', 'avatar1c', 'avatar2c'],
];

export function changeBroadcast(event: CollegeEvent, sent: PostChange, world: World): void {
  const added = world.upload(folder(event.vntid), pick(sent, posters));
  const changes = Object.entries(sent).filter(([name]) => !fixed.includes(name));
  // The pictures come last because avatar, avatar1 and avatar2 aren't in fixed: what was sent
  // under these names would otherwise end up in the event. Without a new picture, the one named in
  // avatarc, avatar1c or avatar2c stays.
  Object.assign(event, Object.fromEntries(changes), {
    avatar: added.avatar || sent.avatarc,
    avatar1: added.avatar1 || sent.avatar1c,
    avatar2: added.avatar2 || sent.avatar2c,
  });
}

function folder(vntid: string | number): string {
  return `clg_accets/stdvntpstr_imgs/${vntid}`;
}
