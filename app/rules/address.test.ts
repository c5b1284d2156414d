/*
 * Checks how the parts of a stored address become one line of text, and how a pinned place reaches
 * a record. The three line builders read the same parts but treat gaps differently, so each
 * expected text shows by its commas which empty parts were dropped and which kept their place. The
 * later tests cover cleaning a finished line, replacing an old address and recognising a position.
 */
import { expect, test } from 'vitest';
import {
  addressLine,
  addressParts,
  bloodAddressLine,
  hasPosition,
  noAddresses,
  pinned,
  addressText,
  studentAddressLine,
} from './address';

/**
 * Each part has its own letter, so an expected line shows which parts remain and in what order.
 */
const whole = {
  sbthrghfr: 'F',
  thrghfr: 'S',
  sbLclty: 'A',
  lclty: 'C',
  sbAdmnstrtvr: 'D',
  admnstrtvr: 'T',
  pstlCd: 'P',
  ctryNm: 'N',
};

test('an address leaves out missing places, and keeps room for district, state, pin code and country', () => {
  expect(addressLine(whole, '')).toBe('F, S, A, C, D, T, P, N');
  expect(addressLine({ ...whole, sbthrghfr: '', thrghfr: undefined, sbAdmnstrtvr: '' }, '')).toBe(
    'A, C, , T, P, N',
  );
  expect(addressLine({ ...whole, thrghfr: 'Beach Road ', sbLclty: ' ' }, '')).toBe(
    'F, Beach Road, C, D, T, P, N',
  );
  // Only the first four parts are dropped when empty, so a lone country keeps three empty places
  // before it.
  expect(addressLine({ wrkctryNm: 'N' }, 'wrk')).toBe(', , , N');
  expect(addressLine({ wrkctryNm: '' }, 'wrk')).toBe('');
});

test("a blood user's address is the map's own line, unless flat or street are missing", () => {
  const line = (parts: object) => bloodAddressLine({ ...whole, cusaddress: 'Line', ...parts });
  expect(line({})).toBe('Line');
  // Without a country the map's line is kept, even though the street is missing too.
  expect(line({ ctryNm: '', thrghfr: '' })).toBe('Line');
  expect(line({ sbthrghfr: '' })).toBe('S, A, C, D, T, P, N');
  expect(line({ thrghfr: '', sbLclty: '' })).toBe('F, , C, D, T, P, N');
  expect(line({ sbthrghfr: undefined, thrghfr: undefined })).toBe('A, C, D, T, P, N');
  // The map knew no address, so the user typed it.
  expect(line({ cusaddress: undefined })).toBe('F, S, A, C, D, T, P, N');
  // Nothing known gives null here, where `addressLine` gives an empty text.
  expect(bloodAddressLine({ cusaddress: undefined, lclty: '' })).toBeNull();
});

test("a student's address begins with what is known, and keeps room for the rest", () => {
  const line = (parts: object) => studentAddressLine({ ...whole, ...parts }, '');
  const road = 'Unnamed Road';
  expect(line({ thrghfr: '', lclty: undefined })).toBe('F, , A, , D, T, P, N');
  expect(line({ thrghfr: road })).toBe(`F, ${road}, A, C, D, T, P, N`);
  expect(line({ sbthrghfr: '', sbLclty: '' })).toBe('S, , C, D, T, P, N');
  // "Unnamed Road" counts as missing only without a flat, so the first known part is the city at
  // index 3.
  expect(line({ sbthrghfr: '', thrghfr: road, sbLclty: '', sbAdmnstrtvr: '' })).toBe('C, , T, P, N');
  // The search for a known part stops at the state, index 5, so the empty state still leaves its
  // comma.
  expect(studentAddressLine({ hmpstlCd: 'P', hmctryNm: 'N' }, 'hm')).toBe(', P, N');
  expect(studentAddressLine({ prpstlCd: 'P' }, 'pr')).toBe('');
});

test('an address is read without its empty parts, and breaks behind its commas', () => {
  expect(addressText(', River 2nd Street, , Chennai')).toBe('River 2nd Street, Chennai');
  expect(addressText('12/4,Temple Road,Chennai')).toBe('12/4, Temple Road, Chennai');
  expect(addressText(null)).toBe('');
});

test('a new pin leaves nothing of the earlier address, whatever the map left out', () => {
  const record = { ...noAddresses(), wrksbLclty: 'Old Area', wrklclty: 'Old City', lclty: 'Home City' };
  Object.assign(record, pinned({ local: { lclty: 'New City' }, lat: 13, lng: 80 }, 'Work'));
  // JSON drops undefined members, so the old area is replaced only because `addressParts` turns
  // undefined into an empty text first.
  const sent = JSON.parse(JSON.stringify(addressParts(record)));
  expect(sent).toMatchObject({ wrksbLclty: '', wrklclty: 'New City', cuswlat: 13, lclty: 'Home City' });
});

test('a position that was never pinned has many forms', () => {
  expect(hasPosition('13.05870000', 80.2757)).toBe(true);
  // `Number` turns these into 0 or NaN, both falsy; one such coordinate is enough to fail.
  for (const none of ['', null, undefined, '0.00000000', 0]) {
    expect(hasPosition(13.0587, none)).toBe(false);
    expect(hasPosition(none, 80.2757)).toBe(false);
  }
});
