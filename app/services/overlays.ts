const windows = ['modal', 'popover'];
const kinds = ['alert', 'action-sheet', ...windows];

/** Closes what lies on top, as the press on "back" does; false where nothing does. What needs an answer stays. */
export function closeTop(): boolean {
  const top = above().at(-1);
  if (top) close(top);
  return !!top;
}

/** Whether a window or a question lies above the page, or is about to. */
export function isCovered(): boolean {
  return !!above().length;
}

/** Those that a page of their own fills. */
export function openWindows(): HTMLIonModalElement[] {
  return shown(windows);
}

/** The side menu, unless it is closed. */
export function shownMenu(): HTMLIonMenuElement | null {
  return document.querySelector('ion-menu.show-menu');
}

/** Closes the side menu; one that is still opening afterwards, because Ionic can't before. */
export function closeMenu(): void {
  const menu = shownMenu();
  if (!menu) return;
  const shut = () => void menu.close();
  menu.addEventListener('ionDidOpen', shut, { once: true });
  menu.addEventListener('ionDidClose', () => menu.removeEventListener('ionDidOpen', shut), { once: true });
  shut();
}

/** Clears the view for a page that the user comes to by a link or the browser. What needs an answer stays. */
export function clearOverlays(): void {
  above().reverse().forEach(close);
  closeMenu();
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

/** While one page takes the place of another, screen readers find the next one only, as soon as it moves in. */
export function keepPagesApart(): void {
  const hide = ({ target }: Event) => (target as Element).setAttribute('aria-hidden', 'true');
  document.addEventListener('ionViewWillLeave', hide, { capture: true });
}

/**
 * Leads the cursor along, by which screen readers tell of a new page: to its title, and on the way back to what had led
 * away. Ionic could do so, but would take the place out of the order of the Tab key, and scroll there.
 */
export function leadCursor(): void {
  const left = new WeakMap<Element, HTMLElement>();
  const leave = ({ target }: Event) => {
    const page = target as HTMLElement;
    const cursor = document.activeElement!;
    // A text field would bring up the keyboard.
    if (!page.contains(cursor) || cursor.matches('input, textarea')) return;
    // Ionic's buttons hold one of the browser's, and take no cursor themselves.
    left.set(page, (cursor.shadowRoot?.activeElement ?? cursor) as HTMLElement);
  };
  const enter = ({ target }: Event) => {
    const page = target as HTMLElement;
    const cursor = document.activeElement;
    // A page may lead it to a field, and a tab keeps it. So does what has opened above the page meanwhile.
    if ([page, ...above()].some((place) => place.contains(cursor)) || cursor?.closest('ion-tab-bar')) return;
    left.get(page)?.focus({ preventScroll: true });
    left.delete(page);
    if (page.contains(document.activeElement)) return;
    // Of several tabs one is in view.
    const titles = [...page.querySelectorAll<HTMLElement>('[role=heading][aria-level="1"]')];
    titles.find(({ offsetParent }) => offsetParent)?.focus({ preventScroll: true });
  };
  document.addEventListener('ionViewWillLeave', leave, { capture: true });
  // Until then the page is out of sight, and takes no cursor.
  document.addEventListener('ionViewDidEnter', (event) => setTimeout(enter, 0, event), { capture: true });
}

/** The second tap of a double tap belongs to the first: it acts on nothing that this one has opened or uncovered. */
export function keepTapsTogether(): void {
  const places = ['.ion-page', 'ion-footer', ...kinds.map((kind) => `ion-${kind}`)].join();
  let first: EventTarget | undefined;
  const check = (tap: MouseEvent) => {
    const place = tap.composedPath().find((part) => part instanceof Element && part.matches(places));
    // Keys and code click, too: with 0.
    if (tap.detail === 1) first = place;
    else if (tap.detail && place !== first) {
      tap.stopImmediatePropagation();
      // Ionic, which keeps the browser from following the links of the tabs, doesn't hear of this tap.
      tap.preventDefault();
    }
  };
  addEventListener('click', check, { capture: true });
}

/** Whoever types already while a question is still opening stays in that field: Ionic leads the cursor to the question. */
export function keepTyping(): void {
  document.addEventListener('ionAlertDidPresent', ({ target }) => {
    // What can't hold the cursor doesn't get it.
    (target as Element).querySelector('.alert-wrapper:has(:focus)')?.removeAttribute('tabindex');
  });
}

function revealPages(): void {
  if (shown([...kinds, 'loading']).length) return;
  document.querySelector('ion-router-outlet')?.removeAttribute('aria-hidden');
  document.body.classList.remove('backdrop-no-scroll');
}

/** What lies above the pages or is about to, in the order of opening. What is closing takes no taps any more. */
function above(): HTMLIonModalElement[] {
  return all(kinds).filter(
    (overlay) =>
      overlay.style.pointerEvents !== 'none' && (isShown(overlay) || overlay.hasController || overlay.isOpen),
  );
}

function close(overlay: HTMLIonModalElement): void {
  if (!overlay.backdropDismiss) return;
  const dismiss = () => void overlay.dismiss(undefined, 'backdrop');
  // Ionic can't close what isn't in view yet.
  if (isShown(overlay)) dismiss();
  else overlay.addEventListener('didPresent', dismiss, { once: true });
}

function shown(kinds: string[]): HTMLIonModalElement[] {
  return all(kinds).filter(isShown);
}

function isShown(overlay: HTMLIonModalElement): boolean {
  return !overlay.classList.contains('overlay-hidden');
}

function all(kinds: string[]): HTMLIonModalElement[] {
  return [...document.querySelectorAll<HTMLIonModalElement>(kinds.map((kind) => `ion-${kind}`).join())];
}
