const placeholder = 'assets/imgs/img_na.png';

/** A picture that doesn't come says so, in place of the browser's broken frame. The map draws its own tiles. */
export function coverMissingPictures(): void {
  const cover = ({ target }: Event) => {
    if (!(target instanceof HTMLImageElement) || target.closest('[id$=map_canvas]')) return;
    if (!target.src.endsWith(placeholder)) target.src = placeholder;
  };
  // Such an event doesn't bubble: it is caught on its way down.
  document.addEventListener('error', cover, true);
}
