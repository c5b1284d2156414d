import type { Check } from '../../rules/checks';
import { endsAfter } from '../../rules/event-terms';

/** A day on which something takes place, as 2021-05-07, with its times as 10:15; empty until chosen. */
export interface DateSlot {
  date: string;
  start: string;
  end: string;
}

const nothing: DateSlot = { date: '', start: '', end: '' };
const ordinals = ['1st', '2nd', '3rd', '4th', '5th'];

export function fiveSlots(): DateSlot[] {
  return ordinals.map(() => ({ ...nothing }));
}

function isComplete({ date, start, end }: DateSlot): boolean {
  return !!date && !!start && !!end;
}

/** True if a slot is shown: the first, each that is in use, and the next one, if a day is left until `last`. */
export function isOffered(slots: readonly DateSlot[], index: number, last: string): boolean {
  const before = slots[index - 1];
  return (
    !before ||
    !!slots[index].date ||
    (isComplete(before) && before.date < last) ||
    slots.slice(index + 1).some(isComplete)
  );
}

/** Each day is later than the one before. */
export function earliestDay(slots: readonly DateSlot[], index: number, today: string): string {
  const before = slots[index - 1]?.date;
  return before ? nextDay(before) : today;
}

function nextDay(day: string): string {
  const date = new Date(day);
  date.setUTCDate(date.getUTCDate() + 1);
  return date.toISOString().slice(0, 10);
}

/** The later slots move up. */
export function withoutSlot(slots: readonly DateSlot[], index: number): DateSlot[] {
  return [...slots.filter((_, other) => other !== index), { ...nothing }];
}

export function lastDay(slots: readonly DateSlot[]): string {
  return slots.reduce((last, { date }) => date || last, '');
}

/**
 * The checks of the slots. In the toasts, `what` stands before "Date", "Start Time" and "End Time": "Event " or
 * nothing. The first day is checked again, because it may have passed while the form was open.
 */
export function slotChecks(slots: readonly DateSlot[], what: string, now: Date): Check[] {
  const [{ date, end }] = slots;
  const isAhead = !date || !end || endsAfter(date, end, now);
  return [...missing(slots, what), [isAhead, 'This date is over. Please choose another one.', 'date1']];
}

function missing(slots: readonly DateSlot[], what: string): Check[] {
  return slots.flatMap(({ date, start, end }, index): Check[] => {
    const used = !index || !!date;
    const which = index ? `${ordinals[index]} Date ` : '';
    return [
      [!used || !!date, `Please enter your ${what}Date`, `date${index + 1}`],
      [!used || !!start, `Please enter your ${which}${what}Start Time`, `start${index + 1}`],
      [!used || !!end, `Please enter your ${which}${what}End Time`, `end${index + 1}`],
    ];
  });
}

/** The rows to send, one for each chosen day. The day itself is in the member called `name`. */
export function dateRows<Name extends 'vntdt' | 'blddt'>(
  slots: readonly DateSlot[],
  name: Name,
): (Record<Name, string> & { strtdt1: string; enddt1: string })[] {
  return slots
    .filter(({ date }) => date)
    .map(({ date, start, end }) => ({
      ...({ [name]: date } as Record<Name, string>),
      strtdt1: start,
      enddt1: end,
    }));
}
