/*
 * Answers geocoding and search requests from the computed grid of areas, quarters and streets,
 * with no stored addresses. The text of an address is its identity: the id is that text encoded,
 * and reading an id means reading the text again. Every answer is therefore built by the same few
 * functions, whether it starts from a position, a text or a search. Only the list of searchable
 * places is kept between calls, made at the first search that has words.
 */
import { type Area, areaAt, areaIn, areaOf, landmarks, middleOf, namedAreas, names } from './areas';
import { atSea, cities, type City, distance, type Place } from './cities';
import { between, crossing, quarterAt, toPlace, toSpot } from './grid';
import { blockAt, hasNumber, houseAt, nearestStreet, numberAt, quarter, type Street } from './streets';

/** What the geocoder answers, with a plain place instead of the library's own classes. */
export interface Found {
  place: Place;
  place_id: string;
  formatted_address: string;
  address_components: { long_name: string; types: string[] }[];
  types: string[];
}

type Part = [name: string, ...types: string[]];

export function addressAt(place: Place): Found | undefined {
  if (atSea(place)) return undefined;
  const spot = toSpot(place);
  const [i, j] = quarterAt(spot);
  const block = blockAt(spot, quarter(i, j));
  const street = nearestStreet(spot, block);
  // Blocks with a landmark, and those with a seed of 0.1 or less, give an address without a house
  // number.
  const numbered = !block.landmark && block.seed > 0.1;
  return address(areaAt(i, j), street.name, numbered ? numberAt(spot, street) : undefined);
}

/** Reads an address, a name with its city, or any words that a search would find. */
export function placeNamed(text: string): Found | undefined {
  // Goes from the city to its landmarks, then to area and street, and falls back to the whole area
  // or city. Text without a known city is treated as a search, and the first result counts.
  const city = cities.find(({ name }) => names(text, name));
  if (!city) return search(text)[0];

  const landmark = landmarks.findIndex(([name]) => names(text, name));
  if (landmark >= 0) return landmarkOf(city, landmark);

  const area = areaIn(text, city);
  // One to four digits at the very start. A longer run, such as a postal code of six digits,
  // doesn't match because of the word boundary.
  const number = /^\s*(\d{1,4})\b/.exec(text)?.[1];
  // Without a named area the first of the city's middle areas that has the street wins.
  for (const candidate of area ? [area] : areasOf(city)) {
    const street = streetsOf(candidate).find(({ name }) => names(text, name));
    if (street) return address(candidate, street.name, number ? Number(number) : undefined);
  }
  return area ? wholeArea(area) : wholeCity(city);
}

export function placeWithId(id: string): Found | undefined {
  // Decoding throws for an id that isn't base64; the caller then gets undefined, as for an unknown
  // place.
  try {
    return placeNamed(atob(id));
  } catch {
    return undefined;
  }
}

export function predictions(input: string, near?: Place) {
  return search(input, near).map(({ formatted_address: description, place_id }) => {
    // The first part of the address becomes the main line, so a name must not contain a comma
    // followed by a space.
    const [main_text, ...others] = description.split(', ');
    return { description, place_id, structured_formatting: { main_text, secondary_text: others.join(', ') } };
  });
}

let known: Found[] | undefined;

function search(input: string, near?: Place): Found[] {
  const words = wordsOf(input);
  if (!words.length) return [];
  known ??= cities.flatMap((city) => [
    wholeCity(city),
    ...landmarks.map((_, index) => landmarkOf(city, index)),
    ...areasOf(city).map(wholeArea),
  ]);
  // Areas around the given place may lie outside the middle of a city, so they are worked out for
  // each search. Those that are also in the known list are merged by id below.
  const nearby = near ? areasAround(near).map(wholeArea) : [];
  const has = (text: string) => words.every((word) => startOf(word, text) >= 0);
  // Each word must start some word of the full address, in any order: "sta bus" finds "Bus Stand,
  // Chennai".
  const matching = [...known, ...nearby].filter(({ formatted_address }) => has(formatted_address));
  // A place whose own name fits comes before places in a city whose name fits.
  const order = ({ formatted_address: text, place }: Found) =>
    (has(text.split(',')[0]) ? 0 : 1e6) + (near ? distance(near, place) : 0);
  // Without a place to measure from, the sort keeps the order of the list among equals.
  return [...new Map(matching.map((found) => [found.place_id, found])).values()]
    .sort((one, other) => order(one) - order(other))
    .slice(0, 5);
}

function wordsOf(text: string): string[] {
  return text.toLowerCase().match(/[\p{L}\p{N}]+/gu) ?? [];
}

function startOf(word: string, text: string): number {
  // The space in front of both lets a word match only where one begins after a space or at the
  // start. "stand" in "Bus Stand" gives 4, "bus" gives 0, and "tand" gives -1.
  return ` ${text.toLowerCase()}`.indexOf(` ${word}`);
}

/** The areas in the middle of a city. */
function areasOf(city: City): Area[] {
  return Array.from({ length: 25 }, (_, number) => areaOf(city, number));
}

function areasAround(place: Place): Area[] {
  const [i, j] = quarterAt(toSpot(place));
  // An area is two quarters wide, so these steps visit 5 by 5 neighbouring areas once each.
  const steps = [-4, -2, 0, 2, 4];
  return steps
    .flatMap((east) => steps.map((south) => areaAt(i + east, j + south)))
    .filter(({ number }) => number < namedAreas);
}

function streetsOf({ x, y }: Area): Street[] {
  // The two bits of the part pick the column and row of the area's four quarters. Rivers are left
  // out, as they have no addresses.
  return [0, 1, 2, 3]
    .map((part) => quarter(2 * x + (part & 1), 2 * y + (part >> 1)))
    .flatMap(({ roads, streets }) => [...roads, ...streets])
    .filter(({ river }) => !river);
}

/**
 * The street must run through the area, or there is no stretch to take a position from. It may
 * have several stretches, and the one that has the number gives the position. If none has it, the
 * number is dropped and the middle of the first stretch is used.
 */
function address(area: Area, name: string, number?: number): Found {
  const stretches = streetsOf(area).filter((street) => street.name === name);
  const stretch = number ? stretches.find((street) => hasNumber(number, street)) : undefined;
  const { from, to } = stretches[0];
  const spot = stretch ? houseAt(number!, stretch) : between(from, to, 0.5);
  const parts: Part[] = [[name, 'route'], areaPart(area)];
  if (stretch) parts.unshift([String(number), 'street_number']);
  return found(parts, area.city, toPlace(spot), area.pin);
}

/**
 * Placed at the crossing in the middle, the corner that the area's four quarters share. The
 * address has no postal code.
 */
function wholeArea(area: Area): Found {
  return found([areaPart(area)], area.city, toPlace(crossing(2 * area.x + 1, 2 * area.y + 1)));
}

function areaPart({ name }: Area): Part {
  return [name, 'political', 'sublocality', 'sublocality_level_1'];
}

function wholeCity(city: City): Found {
  return found([], city, { lat: city.lat, lng: city.lng });
}

function landmarkOf(city: City, index: number): Found {
  const [name, east, south] = landmarks[index];
  const [i, j] = middleOf(city);
  // Relies on a block with a landmark in that quarter; without one the lookup throws.
  const { corners } = quarter(i + east, j + south, 4).blocks.find(({ landmark }) => landmark)!;
  const middle = between(corners[0], corners[2], 0.5);
  return found([[name, 'establishment', 'point_of_interest']], city, toPlace(middle));
}

/** Parts go from the smallest to the largest, as on a letter. */
function found(smaller: Part[], { name, district, state }: City, place: Place, pin?: string): Found {
  const parts: Part[] = [
    ...smaller,
    [name, 'locality', 'political'],
    [district, 'administrative_area_level_3', 'political'],
    [state, 'administrative_area_level_1', 'political'],
    ['India', 'country', 'political'],
  ];
  if (pin) parts.push([pin, 'postal_code']);
  const line = [...smaller.map(([text]) => text), name, pin ? `${state} ${pin}` : state, 'India'].join(', ');
  // The smallest part gives the type of the whole result: a city alone becomes a locality, and a
  // house number turns into a street address.
  const [, ...types] = parts[0];
  // The district is among the components but not in the line. The encoding of the id throws for
  // characters beyond Latin-1, so names have to stay within that set.
  return {
    address_components: parts.map(([long_name, ...types]) => ({ long_name, types })),
    formatted_address: line,
    place,
    place_id: btoa(line),
    types: types[0] === 'street_number' ? ['street_address'] : types,
  };
}
