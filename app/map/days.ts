import { timeText } from '../shared/dates';
import type { Tile } from './strip';

const dayLength = 24 * 60 * 60 * 1000;
const weekday = new Intl.DateTimeFormat('en', { timeZone: 'UTC', weekday: 'short' });
const month = new Intl.DateTimeFormat('en', { timeZone: 'UTC', month: 'short' });

/**
 * Today and the next 89 days as tiles. The key of each is midnight UTC of its date, which searches send. The tile
 * shows that very date, wherever the phone is.
 */
export function getdate(now: Date): Tile[] {
  const today = Date.UTC(now.getFullYear(), now.getMonth(), now.getDate());
  return Array.from({ length: 90 }, (_, ahead) => {
    const day = new Date(today + ahead * dayLength);
    const key = day.toISOString();
    return { key, day: key.slice(8, 10), label: `${weekday.format(day)},${month.format(day)}` };
  });
}

/** The time that it already is on the chosen day; empty unless that day is the date of now in UTC. */
export function daytime(day: string | undefined, now: Date): string {
  return day && day.slice(0, 10) === now.toISOString().slice(0, 10) ? timeText(now) : '';
}
