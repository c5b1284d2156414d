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
/** Those of a customer's addresses, of a student's home and preferred address. */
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

/** What a pinned place sets in a record. Parts that the map doesn't know become absent, older ones included. */
export function pinned(place: PingReply, kind: AddressKind): Partial<ThreeAddresses> {
  return pinnedAs(place, addresses[kind]);
}

/** The same under any names. */
export function pinnedAs({ local, address, lat, lng }: PingReply, names: AddressNames): object {
  return {
    ...Object.fromEntries(partNames.map((name) => [names.prefix + name, local[name]])),
    [names.line]: address,
    [names.lat]: lat,
    [names.lng]: lng,
  };
}

/**
 * The parts and positions of a customer's addresses, without their lines. What the map left out of a newly pinned one
 * travels as empty text, so that it takes the place of what was there.
 */
export function addressParts(record: Omit<ThreeAddresses, AddressLine>): Omit<ThreeAddresses, AddressLine> {
  const names = Object.values(addresses).flatMap(({ prefix, lat, lng }) => [
    ...sentParts.map((name) => `${prefix}${name}` as const),
    lng,
    lat,
  ]);
  return Object.fromEntries(names.map((name) => [name, record[name] ?? ''])) as typeof record;
}

/** Whether a position was ever pinned; the server keeps "0.00000000" where none was. */
export function hasPosition(...position: unknown[]): boolean {
  return position.every((degrees) => !!Number(degrees));
}

/**
 * One line of text. Flat, street, area and city only where there are any; the last four parts always. Where nothing
 * at all is known there is no line, so that nobody delivers to a row of commas.
 */
export function addressLine(record: PrefixedParts, prefix: AddressPrefix): string {
  const parts = texts(record, prefix);
  if (!parts.some(Boolean)) return '';
  return [...parts.slice(0, 4).filter(Boolean), ...parts.slice(4)].join(', ');
}

/**
 * Blood users keep the map's own line, unless flat or street are missing: then every other part is written. So are
 * the parts that the user typed where the map knew no address.
 */
export function bloodAddressLine(record: AddressParts & { cusaddress?: string | null }): string | null {
  const { sbthrghfr: flat, thrghfr: street, ctryNm: country, cusaddress } = record;
  if (cusaddress && (!country || (flat && street))) return cusaddress;
  const parts = texts(record, '');
  if (!parts.some(Boolean)) return null;
  return [...parts.slice(0, 2).filter(Boolean), ...parts.slice(2)].join(', ');
}

/**
 * Students keep every part, the empty ones as well, unless the flat is missing: then the line begins with the first part
 * that is known, at the state at the latest. A pin code alone is no address.
 */
export function studentAddressLine(record: PrefixedParts, prefix: AddressPrefix): string {
  const parts = texts(record, prefix);
  if (!parts.some((text, index) => text && partNames[index] !== 'pstlCd')) return '';
  if (!parts[0] && parts[1] === 'Unnamed Road') parts[1] = '';
  const known = parts.findIndex((text, index) => text || index === 5);
  return parts.slice(known).join(', ');
}

/** An address as it is read: it may have come with parts that are empty, or without blanks behind its commas. */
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
