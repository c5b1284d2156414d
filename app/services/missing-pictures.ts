/**
 * Replaces a picture that can't be loaded by a placeholder, or by the picture in its `data-instead`. It is loaded again
 * when the connection is back, a page comes into view or a list is refreshed. The map's own pictures are left out.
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
  // These events don't bubble, so they are caught in the capture phase.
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
