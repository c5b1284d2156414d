const kinds = ['alert', 'modal', 'popover', 'action-sheet'];
const open = kinds.map((kind) => `ion-${kind}:not(.overlay-hidden)`).join();

/** What lies above the pages, in the order of opening. */
export function openOverlays(): HTMLIonModalElement[] {
  return [...document.querySelectorAll<HTMLIonModalElement>(open)];
}

/** Clears the view for a page that the user comes to by a link or the browser. What needs an answer stays. */
export function clearOverlays(): void {
  for (const overlay of openOverlays().reverse()) {
    if (overlay.backdropDismiss) void overlay.dismiss(undefined, 'backdrop');
  }
  void document.querySelector('ion-menu')?.close();
}
