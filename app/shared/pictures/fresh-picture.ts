let stamp = Math.random();

/** Owners replace their pictures, so the phone must not show one that it kept from an earlier run. */
export function freshPicture(address: string): string {
  return `${address}?random+=${stamp}`;
}

/** The user has replaced a picture: a list that still stands shows the new one, too. */
export function renewPictures(): void {
  stamp = Math.random();
}
