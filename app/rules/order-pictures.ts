import type { Digit } from '../../api/common';

/** The server's folders with the pictures of orders and the icons of types. */
export interface Folders {
  pictures: string;
  icons: string;
}

const places = [1, 2, 3] as const;
type Flags<Kind extends string> = Record<`${Kind}${(typeof places)[number]}`, string>;

/** The addresses of an order's three pictures, empty where there is none. `folder` holds those of all orders. */
export function orderPictures<Kind extends 'reqimg' | 'orderimg'>(
  folder: string,
  order: Flags<Kind> & { trnsid: Digit },
  kind: Kind,
): string[] {
  return places.map((place) =>
    order[`${kind}${place}`] ? `${folder}${order.trnsid}/${kind}${place}.png` : '',
  );
}
