const windows = ['modal', 'popover'];
const kinds = ['alert', 'action-sheet', ...windows];

/** What lies above the pages, in the order of opening. */
export function openOverlays(): HTMLIonModalElement[] {
  return shown(kinds);
}

/** Those that a page of their own fills. */
export function openWindows(): HTMLIonModalElement[] {
  return shown(windows);
}

/** The side menu, unless it is closed. */
export function openMenu(): HTMLIonMenuElement | null {
  return document.querySelector('ion-menu.show-menu');
}

/** Clears the view for a page that the user comes to by a link or the browser. What needs an answer stays. */
export function clearOverlays(): void {
  for (const overlay of openOverlays().reverse()) {
    if (overlay.backdropDismiss) void overlay.dismiss(undefined, 'backdrop');
  }
  void document.querySelector('ion-menu')?.close();
}

/**
 * Brings the pages back to screen readers when the last overlay has closed. Ionic does so for a single one; of two that
 * close together, each leaves it to the other.
 */
export function keepPagesReadable(): void {
  for (const kind of ['Alert', 'ActionSheet', 'Modal', 'Popover', 'Loading']) {
    document.addEventListener(`ion${kind}DidDismiss`, () => setTimeout(revealPages));
  }
}

function revealPages(): void {
  if (shown([...kinds, 'loading']).length) return;
  document.querySelector('ion-router-outlet')?.removeAttribute('aria-hidden');
  document.body.classList.remove('backdrop-no-scroll');
}

function shown(kinds: string[]): HTMLIonModalElement[] {
  const selector = kinds.map((kind) => `ion-${kind}:not(.overlay-hidden)`).join();
  return [...document.querySelectorAll<HTMLIonModalElement>(selector)];
}
