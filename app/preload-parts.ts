/** Pictures that the app needs later: two placeholders and the marker that was tapped. */
const pictures = ['icon/red-dot', 'imgs/img_na', 'imgs/shopi'];

/** Preloads the code of alerts, modals and popovers, because they have to open without a connection, too. */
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
