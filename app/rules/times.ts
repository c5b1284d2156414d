import { timeText } from './dates';

/** An event lasts a quarter of an hour at least. */
export function earliestEnd(start: string): string {
  const [hours, minutes] = start.split(':').map(Number);
  const end = new Date(2000, 0, 1, hours, minutes + 15);
  return start && timeText(end);
}

/** What is wrong with an end that doesn't come after its start. */
export function endFault(start: string, end: string): string {
  if (!start || !end || start < end) return '';
  return start === end
    ? "Start Time and End Time can't be same!!"
    : "Start Time can't be greater than End Time !!";
}
