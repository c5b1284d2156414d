/*
 * Tests the rules that tie the day slots of an event together: which slot can be filled next, from
 * which day it may start, what happens when one is removed, and which message a gap brings. The
 * helpers fill the slots from the front and leave the rest empty, so a case names only its days.
 */
import { expect, test } from 'vitest';
import { dateRows, earliestDay, fiveSlots, isOffered, lastDay, slotChecks, withoutSlot } from './slots';

const day = (date: string) => ({ date, start: '10:00', end: '11:00' });
const filled = (...days: string[]) =>
  fiveSlots().map((slot, index) => (days[index] ? day(days[index]) : slot));
const offered = (slots: ReturnType<typeof fiveSlots>) =>
  slots.filter((_, index) => isOffered(slots, index, '2021-05-20'));

test('days are asked for one after the other, each later than the one before', () => {
  expect(offered(fiveSlots())).toHaveLength(1);
  // Without an end time the first day is incomplete, so the second slot stays hidden.
  expect(offered([{ ...day('2021-02-27'), end: '' }, ...fiveSlots().slice(1)])).toHaveLength(1);
  expect(offered(filled('2021-02-27'))).toHaveLength(2);
  // Nothing can be chosen after the last day.
  expect(offered(filled('2021-05-20'))).toHaveLength(1);
  expect(offered(filled('2021-02-27', '2021-02-28', '2021-03-01', '2021-03-02', '2021-03-03'))).toHaveLength(
    5,
  );

  // February 2021 has 28 days, so the third slot starts in March.
  const slots = filled('2021-02-27', '2021-02-28');
  expect([0, 1, 2].map((index) => earliestDay(slots, index, '2021-02-20'))).toEqual([
    '2021-02-20',
    '2021-02-28',
    '2021-03-01',
  ]);
});

test('a removed day lets the later ones move up, and their limits with them', () => {
  // Index 2 is 2021-05-05. An empty slot is added at the end, so index 4 still exists and starts
  // after 2021-05-09.
  const slots = withoutSlot(filled('2021-05-01', '2021-05-03', '2021-05-05', '2021-05-07', '2021-05-09'), 2);
  expect(slots).toEqual(filled('2021-05-01', '2021-05-03', '2021-05-07', '2021-05-09'));
  expect(earliestDay(slots, 4, '2021-04-01')).toBe('2021-05-10');
  expect(lastDay(slots)).toBe('2021-05-09');
  expect(dateRows(slots, 'blddt').map(({ blddt }) => blddt)).toEqual([
    '2021-05-01',
    '2021-05-03',
    '2021-05-07',
    '2021-05-09',
  ]);
});

// A later slot counts as used only once it has a date, so a start time alone brings no message.
test.each([
  [[{}], 'Please enter your Event Date'],
  [[{ date: '2021-05-01' }], 'Please enter your Event Start Time'],
  [[{ date: '2021-05-01', start: '10:00' }], 'Please enter your Event End Time'],
  [[day('2021-05-01'), { date: '2021-05-02' }], 'Please enter your 2nd Date Event Start Time'],
  [
    [day('2021-05-01'), {}, { date: '2021-05-03', start: '09:00' }],
    'Please enter your 3rd Date Event End Time',
  ],
  [[day('2021-05-01'), { start: '10:00' }], undefined],
  [[day('2021-04-30')], 'This date is over. Please choose another one.'],
])('the dates %j get the message "%s"', (given, words) => {
  const slots = fiveSlots().map((slot, index) => ({ ...slot, ...given[index] }));
  // Months count from 0, so this is 1 May. A slot from 10:00 to 11:00 has begun by then but not
  // ended, and still passes.
  const now = new Date(2021, 4, 1, 10, 30);
  expect(slotChecks(slots, 'Event ', now).find(([holds]) => !holds)?.[1]).toBe(words);
});
