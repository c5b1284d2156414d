/** Whether the server has these values by now, however it writes them. */
export function holds(stored: object, values: object): boolean {
  const members = stored as Record<string, unknown>;
  return Object.entries(values).every(([name, value]) => alike(textOf(members[name]), textOf(value)));
}

/** Lists travel in one line, with or without blanks. */
function textOf(value: unknown): string {
  return String(value ?? '')
    .replace(/, /g, ',')
    .trim();
}

const dayOrTime = /^(\d{4}-\d\d-\d\d|\d\d:\d\d)$/;

/** Numbers may have become texts, with other decimals, and an empty flag is 0. A day may have got a time, and that seconds. */
function alike(stored: string, sent: string): boolean {
  if (dayOrTime.test(sent)) return stored.startsWith(sent);
  return stored === sent || Math.abs(Number(stored) - Number(sent)) < 0.00001;
}
