import { timeText } from '../rules/dates';
import type { Tile } from './strip';

const dayLength = 24 * 60 * 60 * 1000;
const weekday = new Intl.DateTimeFormat('en', { timeZone: 'UTC', weekday: 'short' });
const month = new Intl.DateTimeFormat('en', { timeZone: 'UTC', month: 'short' });

let days: Tile[] = [];

/**
 * Gives today and the next 89 days as tiles. The key of each is midnight UTC of its date, which searches send, and the
 * tile shows the same date in every time zone. The list is cached until the next day begins.
 */
export function getdate(now: Date): Tile[] {
  const today = Date.UTC(now.getFullYear(), now.getMonth(), now.getDate());
  if (days[0]?.key !== new Date(today).toISOString()) {
    days = Array.from({ length: 90 }, (_, ahead) => tileOf(new Date(today + ahead * dayLength)));
  }
  return days;
}

function tileOf(date: Date): Tile {
  const key = date.toISOString();
  return { key, day: key.slice(8, 10), label: `${weekday.format(date)},${month.format(date)}` };
}

/** The present time if the chosen day is today's date in UTC; otherwise empty. */
export function daytime(day: string | undefined, now: Date): string {
  return day && day.slice(0, 10) === now.toISOString().slice(0, 10) ? timeText(now) : '';
}
