/** The server writes null for what a record lacks. */
type Given = string | null | undefined;

const months = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];

/** 07-May-2021; nothing for a day that is absent. A bare calendar date ("2021-05-07") is that day, in every time zone. */
export function dayText(value: Date | string | number | null | undefined): string {
  if (!value) return '';
  const date = typeof value === 'string' ? dateOf(value) : new Date(value);
  if (isNaN(date.getTime())) return '';
  return `${String(date.getDate()).padStart(2, '0')}-${months[date.getMonth()]}-${date.getFullYear()}`;
}

/** 09:05, on the phone's clock; nothing for a bare calendar date. */
export function timeText(value: Date | string | null | undefined): string {
  if (!value || bareDay.test(String(value))) return '';
  const date = new Date(value);
  if (isNaN(date.getTime())) return '';
  return [date.getHours(), date.getMinutes()].map((part) => String(part).padStart(2, '0')).join(':');
}

/** 07-May-2021 09:05, on the phone's clock. Some pages write the hour without a leading zero. */
export function momentText(value: Date | string | null | undefined, hour: 'HH' | 'H' = 'HH'): string {
  const time = timeText(value);
  return `${dayText(value)} ${hour === 'H' ? time.replace(/^0/, '') : time}`.trim();
}

/** 2021-5-3 9:7, as the list loads send it. */
export function minuteText(date: Date): string {
  return (
    `${date.getFullYear()}-${date.getMonth() + 1}-${date.getDate()} ` +
    `${date.getHours()}:${date.getMinutes()}`
  );
}

/** The calendar date at the head of a moment; empty when the moment is absent. */
export function dayOf(moment: Given): string {
  return (moment ?? '').slice(0, 10);
}

/** A calendar date and a time of the day as one local moment. Without a day it is invalid: neither past nor still to come. */
export function momentOf(day: Given, time: Given): Date {
  const date = dateOf(day ?? '');
  const [hours, minutes] = (time ?? '').split(':').map(Number);
  date.setHours(hours || 0, minutes || 0, 0, 0);
  return date;
}

/** The same time on the day after. */
export function dayLater(moment: Date): Date {
  const later = new Date(moment);
  later.setDate(later.getDate() + 1);
  return later;
}

/** The dates of a request, which ends after one day. */
export function requestDates(now: Date): { cusreqsentdate: Date; cusreqenddate: number } {
  return { cusreqsentdate: now, cusreqenddate: dayLater(now).getTime() };
}

const bareDay = /^(\d{4})-(\d{1,2})-(\d{1,2})$/;

function dateOf(text: string): Date {
  const day = bareDay.exec(text);
  return day ? new Date(Number(day[1]), Number(day[2]) - 1, Number(day[3])) : new Date(text);
}

/** The age in full years; NaN without a date of birth. */
export function ageOn(date: Date, birth: string | null | undefined): number {
  if (!birth) return NaN;
  const born = dateOf(birth);
  const birthday = new Date(date.getFullYear(), born.getMonth(), born.getDate());
  return date.getFullYear() - born.getFullYear() - (date < birthday ? 1 : 0);
}

/** Today's date in UTC, by which offers and registrations run out. */
export function utcDay(): string {
  return new Date().toISOString().slice(0, 10);
}

/** The date that it is in India, as 2021-05-07. */
export function indianDay(date: Date): string {
  return new Date(date.getTime() + 5.5 * 60 * 60 * 1000).toISOString().slice(0, 10);
}

/** The date on the phone's calendar, as 2021-05-07. */
export function localDay(date: Date): string {
  const two = (part: number) => String(part).padStart(2, '0');
  return `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;
}
