let stamp = Math.random();

/** Owners replace their pictures, so the phone must not show an older one that it kept. */
export function freshPicture(address: string): string {
  return `${address}?random+=${stamp}`;
}

/**
 * From now on pictures are fetched anew: for a page that shows what others offer, and when the user has replaced one, which a
 * list that still stands shows, too.
 */
export function renewPictures(): void {
  stamp = Math.random();
}
