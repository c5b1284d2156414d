import type { AddressParts, ThreeAddresses } from '../../api/common';

/** What the pin-an-address page hands back: a place with its address. */
export interface PingReply {
  local: AddressParts;
  address?: string;
  lat: number;
  lng: number;
}

/** The parts of an address in the order in which it is written. */
export const partNames = [
  'sbthrghfr',
  'thrghfr',
  'sbLclty',
  'lclty',
  'sbAdmnstrtvr',
  'admnstrtvr',
  'pstlCd',
  'ctryNm',
] as const satisfies (keyof AddressParts)[];

/** The same in the order in which they are sent. */
export const sentParts = [
  'sbthrghfr',
  'thrghfr',
  'sbLclty',
  'sbAdmnstrtvr',
  'lclty',
  'admnstrtvr',
  'pstlCd',
  'ctryNm',
] as const satisfies (keyof AddressParts)[];

/** An address of which nothing is known. */
export const noParts = {
  sbthrghfr: '',
  thrghfr: '',
  sbLclty: '',
  lclty: '',
  sbAdmnstrtvr: '',
  admnstrtvr: '',
  pstlCd: '',
  ctryNm: '',
} as const satisfies AddressParts;

/** The names under which a record holds each of its addresses. */
export const addresses = {
  Home: { prefix: '', line: 'cusaddress', lat: 'cushlat', lng: 'cushlng' },
  Work: { prefix: 'wrk', line: 'cuswaddress', lat: 'cuswlat', lng: 'cuswlng' },
  Other: { prefix: 'othr', line: 'cusoaddress', lat: 'cusolat', lng: 'cusolng' },
} as const;

export type AddressKind = keyof typeof addresses;
type AddressLine = (typeof addresses)[AddressKind]['line'];
/** The prefixes of a customer's addresses, and of a student's home and preferred address. */
export type AddressPrefix = (typeof addresses)[AddressKind]['prefix'] | 'hm' | 'pr';

/** The names under which a record holds one address: its parts, its one line of text and its position. */
export interface AddressNames {
  prefix: AddressPrefix;
  line: string;
  lat: string;
  lng: string;
}

/** The parts of one or more addresses, as records hold them. */
export type PrefixedParts = Partial<Record<`${AddressPrefix}${keyof AddressParts}`, string>>;

export function noAddresses(): ThreeAddresses {
  const parts = Object.values(addresses).flatMap(({ prefix }) =>
    partNames.map((name) => [prefix + name, ''] as const),
  );
  return {
    ...(Object.fromEntries(parts) as PrefixedParts),
    cusaddress: '',
    cushlat: '',
    cushlng: '',
    cuswaddress: '',
    cuswlat: '',
    cuswlng: '',
    cusoaddress: '',
    cusolat: '',
    cusolng: '',
  };
}

/**
 * The members that a pinned place sets in a record. Parts that the map doesn't know are undefined, and so replace older
 * ones.
 */
export function pinned(place: PingReply, kind: AddressKind): Partial<ThreeAddresses> {
  return pinnedAs(place, addresses[kind]);
}

/** Like `pinned`, for an address with any member names. */
export function pinnedAs({ local, address, lat, lng }: PingReply, names: AddressNames): object {
  return {
    ...Object.fromEntries(partNames.map((name) => [names.prefix + name, local[name]])),
    [names.line]: address,
    [names.lat]: lat,
    [names.lng]: lng,
  };
}

/**
 * The parts and positions of a customer's addresses, without their lines. Parts that the map left out are sent as empty
 * texts, so that they replace the old ones.
 */
export function addressParts(record: Omit<ThreeAddresses, AddressLine>): Omit<ThreeAddresses, AddressLine> {
  const names = Object.values(addresses).flatMap(({ prefix, lat, lng }) => [
    ...sentParts.map((name) => `${prefix}${name}` as const),
    lng,
    lat,
  ]);
  return Object.fromEntries(names.map((name) => [name, record[name] ?? ''])) as typeof record;
}

/** True if a position was pinned. Without one the server has "0.00000000". */
export function hasPosition(...position: unknown[]): boolean {
  return position.every((degrees) => !!Number(degrees));
}

/**
 * An address as one line. Flat, street, area and city are left out if they are empty; the last four parts always keep
 * their place. An empty address gives an empty text, and not a row of commas.
 */
export function addressLine(record: PrefixedParts, prefix: AddressPrefix): string {
  const parts = texts(record, prefix);
  if (!parts.some(Boolean)) return '';
  return [...parts.slice(0, 4).filter(Boolean), ...parts.slice(4)].join(', ');
}

/**
 * A blood user's address as one line. This is the map's own line, unless flat or street are missing, or the map knew no
 * address: then the line is made from the parts.
 */
export function bloodAddressLine(record: AddressParts & { cusaddress?: string | null }): string | null {
  const { sbthrghfr: flat, thrghfr: street, ctryNm: country, cusaddress } = record;
  if (cusaddress && (!country || (flat && street))) return cusaddress;
  const parts = texts(record, '');
  if (!parts.some(Boolean)) return null;
  return [...parts.slice(0, 2).filter(Boolean), ...parts.slice(2)].join(', ');
}

/**
 * A student's address as one line, in which empty parts keep their place. Only if the flat is missing, the line begins
 * with the first known part, at the latest with the state. A pin code alone is no address.
 */
export function studentAddressLine(record: PrefixedParts, prefix: AddressPrefix): string {
  const parts = texts(record, prefix);
  if (!parts.some((text, index) => text && partNames[index] !== 'pstlCd')) return '';
  if (!parts[0] && parts[1] === 'Unnamed Road') parts[1] = '';
  const known = parts.findIndex((text, index) => text || index === 5);
  return parts.slice(known).join(', ');
}

/** An address for people to read, without empty parts, and with a blank after each comma. */
export function addressText(line: string | null | undefined): string {
  const parts = (line ?? '').split(',').map((part) => part.trim());
  return parts.filter(Boolean).join(', ');
}

/** The parts of one address without their prefix. */
export function partsOf(record: PrefixedParts, prefix: AddressPrefix): AddressParts {
  return Object.fromEntries(sentParts.map((name) => [name, record[`${prefix}${name}`] ?? '']));
}

function texts(record: PrefixedParts, prefix: AddressPrefix): string[] {
  // Keyboards add a blank behind a word.
  return partNames.map((name) => String(record[`${prefix}${name}`] ?? '').trim());
}
