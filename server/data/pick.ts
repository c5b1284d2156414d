import { picture } from '../pictures';

/** The named members of a record, without those that are undefined. */
export function pick<Kept, Key extends keyof Kept>(record: Kept, keys: readonly Key[]): Pick<Kept, Key> {
  const there = keys.filter((key) => record[key] !== undefined);
  return Object.fromEntries(there.map((key) => [key, record[key]])) as Pick<Kept, Key>;
}

/** A copy of a record with empty texts in place of null. */
export function withoutNulls(record: object): object {
  return Object.fromEntries(Object.entries(record).map(([name, value]) => [name, value ?? '']));
}

/** A list as one text with commas. The entries may be names, or records with one member. */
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

/** Gives "1" for each of these file names that has a picture in the folder, and an empty text for the others. */
export function pictureFlags<Name extends string>(
  folder: string,
  names: readonly Name[],
): Record<Name, string> {
  const flags = names.map((name) => [name, picture(`${folder}/${name}.png`) ? '1' : '']);
  return Object.fromEntries(flags) as Record<Name, string>;
}

export const posters = ['avatar', 'avatar1', 'avatar2'] as const;
export const shopPictures = ['menucard', 'menucard1', 'menucard2'] as const;
