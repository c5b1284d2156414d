import { picture } from '../pictures';

/** The named members of a record, as far as it has them: lists tell less than the server keeps. */
export function pick<Kept, Key extends keyof Kept>(record: Kept, keys: readonly Key[]): Pick<Kept, Key> {
  const there = keys.filter((key) => record[key] !== undefined);
  return Object.fromEntries(there.map((key) => [key, record[key]])) as Pick<Kept, Key>;
}

/** A record as a form sent it, with empty texts for what the form left out. */
export function withoutNulls(record: object): object {
  return Object.fromEntries(Object.entries(record).map(([name, value]) => [name, value ?? '']));
}

/** Lists are kept as one text, whether they came as names or as records of one member. */
export function names(value: string | readonly (string | number | object)[]): string {
  if (typeof value === 'string') return value;
  return value.map((one) => (typeof one === 'object' ? Object.values(one)[0] : one)).join();
}

/** Adds a record, in place of the one that it renews. */
export function renew<One>(list: One[], isOld: (one: One) => boolean, fresh: One): void {
  const place = list.findIndex(isOld);
  if (place >= 0) list.splice(place, 1);
  list.push(fresh);
}

/** "1" for each of these files that the server has a picture of, by the name that the app knows them by. */
export function pictureFlags<Name extends string>(
  folder: string,
  names: readonly Name[],
): Record<Name, string> {
  const flags = names.map((name) => [name, picture(`${folder}/${name}.png`) ? '1' : '']);
  return Object.fromEntries(flags) as Record<Name, string>;
}

export const posters = ['avatar', 'avatar1', 'avatar2'] as const;
export const shopPictures = ['menucard', 'menucard1', 'menucard2'] as const;
