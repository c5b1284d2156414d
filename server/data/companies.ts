/*
 * Makes the sample companies around the centre and cuts one down to what a search shows.
 * `companies` takes positions from `places` and derives ids and phone numbers from the index
 * alone, so `companyRequests`, which calls it again, refers to the same companies. A new request
 * then copies name, address and position out of the kept company.
 */
import type { Company, ListEntry } from '../../api/college';
import type { Ground } from './ground';
import { pick } from './pick';
import { address, nameOf, places } from './places';

/** A company as the server keeps it; `companyRow` is what a search tells of it. */
export interface KeptCompany extends Company {
  /** IT, Banking and so on. */
  category: string;
  /** The kinds of request that it takes, as `ctgvlu` of the list below. */
  takes: string[];
}

/** What a placement officer may ask a company for. */
export const requestKinds: (ListEntry & { ctgvlu: string })[] = [
  { ctgvlu: 'crpiv', crprtctgtxt: 'Industrial Visit', crprtctgid: '11' },
  { ctgvlu: 'crpspch', crprtctgtxt: 'Guest Speech', crprtctgid: '12' },
  { ctgvlu: 'crpplc', crprtctgtxt: 'Placement', crprtctgid: '13' },
  { ctgvlu: 'crpvnt', crprtctgtxt: 'Event', crprtctgid: '14' },
  { ctgvlu: 'crpspor', crprtctgtxt: 'Sponsorship', crprtctgid: '15' },
];

const categories: [name: string, companies: string[]][] = [
  ['IT', ['Nila Software', 'Palm Leaf Technologies', 'Thread Systems', 'Monsoon Labs']],
  ['Banking', ['Southern Trust Bank', 'Grama Finance', 'Coastal Credit', 'First Step Savings']],
  ['Manufacturing', ['Coromandel Motors', 'Vaigai Robotics', 'Ashok Castings', 'Deccan Pumps']],
  ['Healthcare', ['Lotus Hospitals', 'Neem Diagnostics', 'City Eye Care', 'Ayush Pharma']],
  ['Education', ['Bright Path Learning', 'Gurukul Online', 'Skill Bridge', 'Open Page Publishers']],
  ['Construction', ['Cauvery Builders', 'Granite Works', 'Metro Infra', 'Green Roof Homes']],
  ['Retail', ['Big Basket Bazaar', 'Silk Route Stores', 'Home Town Retail', 'Daily Mart']],
  ['Media', ['Tamarind Media', 'Kural Television', 'Studio Peacock', 'Morning Post']],
];

export function companies(ground: Ground): KeptCompany[] {
  return places(ground, 0.71, 40, 24).map(({ lat, lng }, index) => {
    // The index runs through the categories first and through their names second: of the eight
    // categories, index 9 gets Banking and passes 1 to `nameOf`.
    const [category, names] = categories[index % categories.length];
    // Each company turns down one or two kinds, by their position in `requestKinds`: index 0 drops
    // positions 0 and 3, index 1 only position 2.
    return {
      crpdtlid: String(4001 + index),
      crpnm: nameOf(names, Math.floor(index / categories.length)),
      address: address(index + 2),
      crpphone: String(9840070001 + index),
      crplat: lat,
      crplng: lng,
      category,
      takes: requestKinds.map(({ ctgvlu }) => ctgvlu).filter((_, kind) => (index + kind) % 3 !== 0),
    };
  });
}

/**
 * `category` and `takes` stay behind, since they aren't named here.
 */
export function companyRow(company: KeptCompany): Company {
  return pick(company, ['crpdtlid', 'crpnm', 'address', 'crpphone', 'crplat', 'crplng']);
}
