/*
 * Generates the service professionals of the sample data, their trades and their terms for a
 * visit. Everything is computed from the position in the list of places, so the same position
 * gives the same trade, name and id each time. A search gets a shortened row made from the kept
 * record.
 */
import type { Professional, ServiceType } from '../../api/services';
import type { Ground } from './ground';
import { pick, pictureFlags, shopPictures } from './pick';
import { address, nameOf, places } from './places';
import type { Rated } from './ratings';

/** A service professional as the server keeps one; `professionalRow` is what a search tells. */
export interface KeptProfessional extends Professional, Rated {
  /** The person behind the business. */
  srvcnm: string;
  srvcemail: string;
  /** 1 when the professional visits customers, 0 when they have to come. */
  hmvst: 0 | 1;
}

/**
 * The order fixes the type ids and the trades of ids 501 to 510, which the sample orders refer to,
 * so add new trades with care.
 */
const types: [name: string, visits: 0 | 1, businesses: string[]][] = [
  ['Electrician', 1, ['Kumar Electricals', 'Bright Spark', 'Power Point Services', 'Sri Sai Electric Works']],
  ['Plumber', 1, ['Quick Fix Plumbing', 'Raja Plumbing Works', 'Leak Stop', 'Clear Flow']],
  ['Carpenter', 1, ['Teak & Co', 'Viswakarma Furniture', 'Wood Craft', 'Asari Wood Works']],
  ['Painter', 1, ['Rainbow Painters', 'Fresh Coat', 'Colour Home', 'Wall Masters']],
  ['Beautician', 0, ['Naturals by Meena', 'Green Leaf Beauty Parlour', 'Bridal Glow', 'Lotus Salon']],
  ['Tutor', 0, ['Vidya Tuition Centre', 'Maths with Ravi', 'Bright Minds', 'Hindi Prachar Classes']],
  ['AC Repair', 1, ['Cool Breeze AC', 'Polar Air Care', 'Arctic Cooling', 'Chill Point']],
  ['Cleaning', 1, ['Spotless Homes', 'Clean & Shine', 'Sparkle Services', 'Tidy Team']],
  ['Driver', 1, ['Safe Drive', 'City Acting Drivers', 'Highway Companions', 'Night Drivers']],
  ['Photographer', 0, ['Click Studio', 'Lens & Light', 'Moments Photography', 'Sri Digital Studio']],
];

/**
 * Eleven names against ten trades, so that a trade doesn't get the same person every round.
 */
const people = [
  'Kumar',
  'Selvi',
  'Ravi',
  'Meena',
  'Joseph',
  'Fathima',
  'Arun',
  'Deepa',
  'Suresh',
  'Kavitha',
  'Vijay',
];

export const serviceTypes: ServiceType[] = types.map(([srvctypenm], index) => ({
  srvctypeid: String(index + 1),
  srvctypenm,
  srvcicon_dir: '1',
}));

export function professionals(ground: Ground): KeptProfessional[] {
  return places(ground, 0.31, 50, 40).map((place, index) => {
    // Trades take turns: positions 0, 10 and 20 are the first trade with its first, second and
    // third business name. From position 40 on the names repeat with an area.
    const type = index % types.length;
    const [, visits, businesses] = types[type];
    // Every fourth professional from position 2 has no rating; the others get 3.6 to 4.9.
    // Positions 5, 12, 19 and so on are inactive. The opposite visiting habit falls on positions
    // 30 to 39, then 70 to 79.
    return {
      srvcid: String(501 + index),
      srvctypeid: serviceTypes[type].srvctypeid,
      shopname: nameOf(businesses, Math.floor(index / types.length)),
      srvcnm: people[index % people.length],
      srvcaddress: address(index + 3),
      srvcphone: String(9840050001 + index),
      srvcemail: `professional${501 + index}@example.com`,
      ...place,
      rating: index % 4 === 2 ? '' : (3.6 + ((index * 3) % 14) / 10).toFixed(1),
      active: index % 7 === 5 ? 0 : 1,
      ...pictureFlags(`srvc_accets/srvc_pro_pic/${501 + index}`, shopPictures),
      // In each trade, some do the opposite of the others: they visit customers, or don't.
      hmvst: Math.floor(index / types.length) % 4 < 3 ? visits : ((1 - visits) as 0 | 1),
    };
  });
}

/** What a professional takes for a visit. The work is paid when it is done. */
export function professionalTerms(srvcid: string) {
  // Ids divisible by four, such as 504, visit free of charge. priceOf tells these terms from a
  // shop's by the absence of dlvrymnt, so that name must not be added here.
  return { vstmnt: '150', frvst: Number(srvcid) % 4 === 0 ? '1' : '0', pymntmd: '2', pymntvlblty: '0' };
}

export function professionalRow(professional: KeptProfessional): Professional {
  // Leaves out srvcnm, srvcemail and hmvst.
  return pick(professional, [
    'srvcid',
    'srvctypeid',
    'shopname',
    'srvcaddress',
    'srvcphone',
    'lat',
    'lng',
    'rating',
    'active',
    'menucard',
    'menucard1',
    'menucard2',
  ]);
}
