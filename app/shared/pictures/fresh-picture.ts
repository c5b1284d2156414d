let stamp = Math.random();

/**
 * Adds a random number to the address of a picture. Owners replace their pictures, and the browser would show an old
 * one from its cache.
 */
export function freshPicture(address: string): string {
  return `${address}?random+=${stamp}`;
}

/**
 * From now on, pictures are loaded again, not from the cache. For pages that show what others offer, and for when the
 * user has replaced a picture that a list still shows.
 */
export function renewPictures(): void {
  stamp = Math.random();
}
