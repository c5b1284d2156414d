/*
 * Checks the made-up geocoder against itself, without a browser or a map. Addresses found for a
 * place must lead back to the same answer by text and by id, lie close to the place, and agree
 * within a block. Searches must rank their results from near to far and describe places that can
 * be looked up again. Everything is computed, so the tests need no stored answers.
 */
import { describe, expect, it } from 'vitest';
import { cities, type Place } from './cities';
import { between, quarterAt, toPlace, toSpot } from './grid';
import { type Found, addressAt, placeNamed, placeWithId, predictions } from './places';
import { quarter } from './streets';

const chennai: Place = { lat: 13.0827, lng: 80.2707 };

/** Places in and far around every city, the same ones at every run. */
const places = cities.flatMap(({ lat, lng }) =>
  Array.from({ length: 5 }, (_, index) => ({
    lat: lat + 0.2 * index * Math.sin(index * 5 + lat),
    lng: lng + 0.2 * index * Math.cos(index * 7 + lng),
  })),
);

describe('addresses', () => {
  it('lead back to the place that they were asked for', () => {
    for (const place of places) {
      // The places must all be on land: at sea there is no address, and the next line would throw.
      const address = addressAt(place)!;
      expect(placeNamed(address.formatted_address)).toEqual(address);
      expect(placeWithId(address.place_id)).toEqual(address);
    }
  });

  it('lie next to the place that was asked about, if they have a house number', () => {
    const numbered = places.map((place) => ({ place, address: addressAt(place)! }));
    const exact = numbered.filter(({ address }) => address.types[0] === 'street_address');
    // The two bounds make sure that the sample holds places with a house number as well as places
    // without one.
    expect(exact.length).toBeGreaterThan(places.length / 2);
    expect(exact.length).toBeLessThan(places.length);
    for (const { place, address } of exact) {
      // Counts a degree of longitude as long as one of latitude. That overstates distances east to
      // west, so the limit is only stricter for it.
      const metres = 111_200 * Math.hypot(address.place.lat - place.lat, address.place.lng - place.lng);
      expect(metres).toBeLessThan(120);
    }
  });

  it('name in one block the streets around it, and one area, city and postal code', () => {
    const [i, j] = quarterAt(toSpot(chennai));
    for (const { corners, sides } of quarter(i, j).blocks) {
      const middle = between(corners[0], corners[2], 0.5);
      // At 0.9 of the way to each corner the points are still inside the block, but close to the
      // streets around it.
      const found = corners.map((corner) => addressAt(toPlace(between(middle, corner, 0.9)))!);
      const routes = found.map(({ address_components }) => part(address_components, 'route'));
      // The routes found must be among the sides; a side that none of the four points leads to is
      // allowed.
      expect(sides.map(({ name }) => name)).toEqual(expect.arrayContaining(routes));
      for (const type of ['sublocality', 'locality', 'postal_code']) {
        expect(new Set(found.map(({ address_components }) => part(address_components, type))).size).toBe(1);
      }
    }
  });

  it.each([
    ['around India', { lat: 0, lng: 75 }],
    ['in the Bay of Bengal', { lat: 14, lng: 88 }],
    ['where a missing position leads', { lat: 0, lng: 0 }],
  ])('are unknown at sea %s', (_, place) => {
    expect(addressAt(place)).toBeUndefined();
  });
});

describe('predictions', () => {
  it.each([
    ['bus', ['Bus Stand, Chennai', 'Bus Stand, Vellore', 'Bus Stand, Puducherry']],
    ['RAIL madu', ['Railway Station, Madurai']],
    ['chenn', ['Chennai, Tamil Nadu']],
    ['sta bus', ['Bus Stand, Chennai']],
    ['hennai', []],
    ['  ', []],
  ])('for "%s" go from near to far', (input, expected) => {
    // The expected names are only the first results, in order; up to five may come. An empty list
    // demands that nothing is found, as for "hennai", which starts no word.
    const found = predictions(input, chennai);
    expect(found.length).toBeLessThanOrEqual(5);
    expect(found.length > 0).toBe(expected.length > 0);
    expected.forEach((start, index) => expect(found[index].description).toContain(start));
  });

  it('lead to the very place that they describe', () => {
    for (const input of ['gandhi', 'town hall', 'madurai', 'n']) {
      for (const { description, place_id } of predictions(input, chennai)) {
        // Compares the text and the id only, as a prediction carries no position.
        expect(placeNamed(description)).toMatchObject({ formatted_address: description, place_id });
      }
    }
  });
});

/**
 * The name of the first component with this type, or undefined if the address has none.
 */
function part(components: Found['address_components'], type: string): string | undefined {
  return components.find(({ types }) => types.includes(type))?.long_name;
}
