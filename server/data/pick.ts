import { picture } from '../pictures';

/** The named members of a record: lists tell less than the server keeps. */
export function pick<Kept, Key extends keyof Kept>(record: Kept, keys: Key[]): Pick<Kept, Key> {
  return Object.fromEntries(keys.map((key) => [key, record[key]])) as Pick<Kept, Key>;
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
