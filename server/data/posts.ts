import type { Post, PostKind } from '../../api/college';
import type { World } from '../world';
import { dayOf } from './events';
import { pick } from './pick';
import { address, places } from './places';

/**
 * What students see on the map, as the server keeps it: interviews of companies and events of colleges.
 * `postRow` is what a search tells.
 */
export interface KeptPost extends Post {
  /** The address of the interview or the event. */
  ntrvwvnu: string;
}

const samples: [kind: PostKind, name: string, start: string, end: string][] = [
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

export function posts(world: World): KeptPost[] {
  return places(world, 0.53, 56, 32).map(({ lat, lng }, index) => {
    const [ctg, crpname, startdt, enddt] = samples[index % samples.length];
    return {
      pstrid: String(3001 + index),
      ctg,
      crpname,
      intrvwdt: world.day(dayOf(index)),
      startdt,
      enddt,
      intrvwlat: lat,
      intrvwlng: lng,
      ntrvwvnu: address(index + 7),
    };
  });
}

export function postRow(post: KeptPost): Post {
  return pick(post, ['pstrid', 'ctg', 'crpname', 'intrvwdt', 'startdt', 'enddt', 'intrvwlat', 'intrvwlng']);
}
