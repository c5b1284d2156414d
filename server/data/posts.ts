import type { CareerPost, CollegeEvent, Post, PostKind } from '../../api/college';
import { isCareer, kindName } from '../../app/rules/post-kinds';
import { dayOf } from './events';
import { type Ground, type Place, daysAgo } from './ground';
import { pictureFlags, posters } from './pick';
import { address, places } from './places';
import { terms } from './terms';

/** What students see on the map, as the server keeps it; `postRow` is what a search tells of it. */
export interface KeptPost {
  pstrid: string;
  /** The company or the college. */
  crpname: string;
  lat: number;
  lng: number;
  /** An interview of a company, or an event of a college. */
  details: CareerPost | CollegeEvent;
  /** When the account of whoever posted it was deleted. */
  gone?: string;
  /** True if no student meets the criteria. */
  closed?: boolean;
}

type Sample = [kind: PostKind, name: string, start: string, end: string];

const samples: Sample[] = [
  ['ntrnshp', 'Nila Software', '10:00', '16:00'],
  ['cltrls', 'Marina Engineering College', '09:30', '20:00'],
  ['plcmnt', 'Coromandel Motors', '09:00', '17:00'],
  ['wrkshp', 'Queen Mary Arts College', '10:00', '15:30'],
  ['prjctwrk', 'Vaigai Robotics', '11:00', '15:00'],
  ['sympsm', 'Kaveri Institute of Technology', '09:00', '17:00'],
  ['prtmjb', 'Filter Coffee House', '15:00', '21:00'],
  ['sprts', 'Presidency Government College', '07:00', '18:00'],
  ['plcmnt', 'Southern Trust Bank', '10:00', '17:30'],
  ['ntrnshp', 'Tamarind Media', '10:30', '17:00'],
  ['cltrls', 'Sri Vidya Polytechnic', '10:00', '21:00'],
];

export function posts(ground: Ground): KeptPost[] {
  return places(ground, 0.53, 56, 32).map((place, index) => ({
    ...samplePost(ground, samples[index % samples.length], index, place, dayOf(index)),
    // Closes every thirteenth post. Every eleventh would be the same sample each time, because there are eleven.
    closed: index % 13 === 7,
  }));
}

/** The first, second, ... post of a kind that was sent to people and doesn't stand on the map. */
export function sentPost(ground: Ground, kind: PostKind, nth: number, day: number, terms: number): KeptPost {
  const kinds = [...new Set(samples.map(([kind]) => kind))];
  const sample = samples.find(([ctg]) => ctg === kind)!;
  // Counts on above the posts of the map, with room for eleven kinds.
  const index = 550 + 11 * nth + kinds.indexOf(kind);
  return samplePost(ground, sample, index, ground.place(2, 2), day, terms);
}

/** The number in `terms` decides what the event costs and asks. By default it is the id. */
function samplePost(
  ground: Ground,
  [ctg, crpname, startdt, enddt]: Sample,
  index: number,
  { lat, lng }: Place,
  day: number,
  terms = 3001 + index,
): KeptPost {
  const post: Post = {
    pstrid: String(3001 + index),
    ctg,
    crpname,
    intrvwdt: ground.day(day),
    startdt,
    enddt,
    intrvwlat: lat,
    intrvwlng: lng,
  };
  const venue = address(index + 7);
  const details = isCareer(ctg) ? career(ground, post, venue) : collegeEvent(ground, post, venue, terms);
  return { pstrid: String(post.pstrid), crpname, lat, lng, details };
}

export function postRow({ pstrid, crpname, lat, lng, details }: KeptPost): Post {
  const { ctg, startdt, enddt } = details;
  const intrvwdt = 'intrvwdt' in details ? details.intrvwdt : details.vntdt;
  return { pstrid, ctg, crpname, intrvwdt, startdt, enddt, intrvwlat: lat, intrvwlng: lng };
}

function owner(ground: Ground, { pstrid, ctg, startdt, enddt }: Post) {
  const index = Number(pstrid);
  return {
    jbid: `J${index}`,
    clgid: '1',
    crpid: `7${index}`,
    crpphone: String(9840060000 + (index % 100)),
    stdntyop: '2027',
    reqdt: daysAgo(ground, 6),
    dgrgrdt: 'UG',
    lclty: 'Chennai',
    sbAdmnstrtvr: 'Chennai',
    addrdif: 'ca',
    ctg,
    startdt,
    enddt,
  };
}

function career(ground: Ground, post: Post, venue: string): CareerPost {
  const index = Number(post.pstrid);
  return {
    ...owner(ground, post),
    pstrid: post.pstrid,
    stdctg: index % 7 === 6 ? '2' : '0',
    ...pictureFlags(`clg_accets/stdpstr_imgs/${index}`, posters),
    reqcontent: 'Bring your certificates and a pen. Freshers are welcome.',
    intrvwdt: post.intrvwdt,
    slry: post.ctg === 'prjctwrk' ? 'NA' : post.ctg === 'prtmjb' ? '120' : '25000',
    prmnthrwk: post.ctg === 'prtmjb' ? 'prhr' : 'prmnth',
    drtn: post.ctg === 'plcmnt' ? 'NA' : '3',
    durmnthrwk: 'Months',
    crpname: post.crpname,
    ntrvwvnu: venue,
    autoapprv: '0',
    pstrpublic: '1',
    dgr: 'B.E.',
    skllst: index % 2 ? 'Java, SQL' : '',
    ...(index % 3 ? { hstryrrs: 'current', crntlrrprsntdg: '2', ugprcnt: '60' } : { xprcnt: '65' }),
  };
}

function collegeEvent(ground: Ground, post: Post, venue: string, number: number): CollegeEvent {
  const index = Number(post.pstrid);
  const { crpphone, ...rest } = owner(ground, post);
  return {
    ...terms(ground, number, number % 2 === 0, crpphone, post.intrvwdt),
    ...pictureFlags(`clg_accets/stdvntpstr_imgs/${index}`, posters),
    ...rest,
    crpphone,
    vntid: post.pstrid,
    vntname: kindName(post.ctg),
    stdctg: '1',
    reqcontent: `Students of all colleges meet at ${post.crpname}.`,
    vntdt: post.intrvwdt,
    plcclgname: post.crpname,
    plcmntfcrid: `6${index}`,
    plcphn: crpphone,
    clgmplctn: venue,
  };
}
