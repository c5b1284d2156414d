import { timeText } from './dates';

/** The latest start, because a later event would have no time left to end on the same day. */
export const latestStart = '23:30';

/** An event lasts a quarter of an hour at least. */
export function earliestEnd(start: string): string {
  const [hours, minutes] = start.split(':').map(Number);
  const end = new Date(2000, 0, 1, hours, minutes + 15);
  return start && timeText(end);
}

/** The end that a form offers first: an hour after the start, but on the same day. */
export function usualEnd(start: string): string {
  const [hours, minutes] = start.split(':');
  return start && (hours === '23' ? '23:45' : `${String(Number(hours) + 1).padStart(2, '0')}:${minutes}`);
}

/** The first quarter of an hour that has not begun yet; at the end of the day the last one that can be chosen. */
export function nextQuarter(date: Date): string {
  const minutes = Math.ceil((date.getHours() * 60 + date.getMinutes()) / 15) * 15;
  const next = new Date(2000, 0, 1, 0, minutes);
  return next.getDate() > 1 || timeText(next) > latestStart ? latestStart : timeText(next);
}

/** What is wrong with an end that doesn't come after its start. */
export function endFault(start: string, end: string): string {
  if (!start || !end || start < end) return '';
  return start === end
    ? "Start Time and End Time can't be same!!"
    : "Start Time can't be greater than End Time !!";
}
