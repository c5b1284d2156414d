/**
 * A picture that doesn't come says so, in place of the browser's broken frame, or shows what its `data-instead` names. It is
 * asked for again when the connection is back, a page comes into view or a list is pulled. The map draws its own tiles.
 */
export function coverMissingPictures(): void {
  const cover = ({ target }: Event) => {
    if (!(target instanceof HTMLImageElement) || target.closest('[id$=map_canvas]')) return;
    if (isCovered(target)) return;
    target.dataset['missing'] = target.src;
    target.src = insteadOf(target);
  };
  const retry = () => {
    for (const picture of document.querySelectorAll<HTMLImageElement>('img[data-missing]')) {
      // Its page may have given it another address since.
      if (isCovered(picture)) picture.src = picture.dataset['missing']!;
      delete picture.dataset['missing'];
    }
  };
  // Such events don't bubble: they are caught on their way down.
  document.addEventListener('error', cover, true);
  document.addEventListener('ionViewWillEnter', retry, true);
  document.addEventListener('ionRefresh', retry, true);
  addEventListener('online', retry);
}

function isCovered(picture: HTMLImageElement): boolean {
  return picture.src.endsWith(insteadOf(picture));
}

function insteadOf({ dataset }: HTMLImageElement): string {
  return dataset['instead'] ?? 'assets/imgs/img_na.png';
}
