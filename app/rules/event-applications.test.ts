/*
 * Runs applications of each status through applicationLines at three moments and compares the
 * complete lists, so a surplus line or a changed order fails too. A last case covers a cancelled
 * event, whose single message replaces all the others.
 */
import { describe, expect, it } from 'vitest';
import { type EventTimes, applicationLines } from './event-applications';

/**
 * Lines guarded by `ahead` can hold only with these flags; the two later moments switch it off and
 * `begun` on.
 */
const before: EventTimes = { ahead: true, begun: false, over: false, live: false };
const during: EventTimes = { ahead: false, begun: true, over: false, live: true };
const after: EventTimes = { ahead: false, begun: true, over: true, live: false };

const approved = 'Organizer Approved your Request';
const elapsed = 'Event is Elapsed.';
const left = 'You cancelled this Event';
const missed = "Event Expired. Seems to be You havn't attended the Event.";

describe('an application to a college event', () => {
  // The three lists must stand in the order of the moments mapped below. With status 4 and vntpd
  // 3, both the refund and the denial hold while the event is ahead, and the refund comes first
  // because its row comes first in the table.
  it.each<[string, status: number, vntpd: number, before: string[], during: string[], after: string[]]>([
    ['an invitation', 0, 0, ['You Can Apply For This Event'], [elapsed], [elapsed]],
    ['one that waits', 1, 0, ['Wait'], [elapsed], [elapsed]],
    ['a withdrawn one', 2, 0, [left], [left, elapsed], [left, elapsed]],
    ['an approved one', 3, 0, [approved], ['Event is Live.'], [missed]],
    ['a paid one', 3, 1, ['Organizer Approved your Payment'], ['Event is Live.'], [missed]],
    ['one with a proof', 3, 2, ['Organizer yet to Approve your Payment'], ['Event is Live.'], [missed]],
    [
      'a denied and refunded one',
      4,
      3,
      ['Organizer Refunded your Payment', 'Organizer Denied your Request'],
      [elapsed],
      [elapsed],
    ],
    [
      'an attended one',
      5,
      1,
      ['Thanks for attending the event'],
      ['Thanks for attending the event'],
      ['Thanks for attending the event'],
    ],
    ['a cancelled one', 6, 0, [left], [left, elapsed], [left, elapsed]],
  ])('says how %s stands', (_, status, vntpd, ...expected) => {
    // The status goes in as a string and vntpd as a number, so both forms have to match the
    // numeric codes.
    const lines = [before, during, after].map((times) =>
      applicationLines({ status: String(status), vntpd, active: '1' }, times, 'Wait'),
    );
    expect(lines).toEqual(expected);
  });

  it('says nothing but that the event is cancelled', () => {
    // The cancelled state returns before any line is weighed; otherwise status 3 after the end
    // would read as expired.
    expect(applicationLines({ status: 3, vntpd: 1, active: 2 }, after, '')).toEqual([
      'Organizer cancelled this Event',
    ]);
  });
});
