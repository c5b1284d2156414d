/** Pictures that stand in for others, and the marker that was tapped */
const pictures = ['icon/red-dot', 'imgs/img_na', 'imgs/shopi'];

/** What opens on top of the pages is loaded ahead of its use, as they are: it has to open without a connection too. */
export function preloadParts(): void {
  for (const picture of pictures) new Image().src = `assets/${picture}.png`;
  void Promise.allSettled([
    import('@ionic/angular/alert-controller'),
    import('@ionic/angular/modal-controller'),
    import('@ionic/angular/popover-controller'),
    import('./filter/filter.page'),
    import('./services/crop.page'),
  ]);
}
