import { type Injector, afterNextRender } from '@angular/core';

const windows = ['modal', 'popover'];
const kinds = ['alert', 'action-sheet', ...windows];

/** The element that last had the focus in each page, and in each router outlet around the pages. */
const focused = new WeakMap<Element, HTMLElement>();

/**
 * Closes the top overlay on "back", or the top one that matches a selector, unless it needs an answer. Gives false if
 * there is none.
 */
export function closeTop(selector = '*'): boolean {
  const top = above()
    .filter((overlay) => overlay.matches(selector))
    .at(-1);
  if (top) close(top);
  return !!top;
}

/** Whether a window or a question lies above the page, or is about to. */
export function isCovered(): boolean {
  return !!above().length;
}

/** The open modals and popovers, which have a page inside. */
export function openWindows(): HTMLIonModalElement[] {
  return shown(windows);
}

/** The side menu, unless it is closed. */
export function shownMenu(): HTMLIonMenuElement | null {
  return document.querySelector('ion-menu.show-menu');
}

/** Closes the side menu. If it is still opening, it closes after that, because Ionic can't close it before. */
export function closeMenu(): void {
  const menu = shownMenu();
  if (!menu) return;
  const shut = () => void menu.close();
  menu.addEventListener('ionDidOpen', shut, { once: true });
  menu.addEventListener('ionDidClose', () => menu.removeEventListener('ionDidOpen', shut), { once: true });
  shut();
}

/**
 * Closes all overlays and the menu for a page that the user opens by a link or the browser's history. Overlays that
 * need an answer stay.
 */
export function clearOverlays(): void {
  above().reverse().forEach(close);
  closeMenu();
}

/**
 * Shows the pages to screen readers again when the last overlay has closed, and returns the focus to them. Ionic does
 * both itself, but not if two overlays close together. Nor does it focus a tab again, or the title of a page that has
 * come into view while the loader was opening.
 */
export function keepPagesReadable(): void {
  for (const kind of ['Alert', 'ActionSheet', 'Modal', 'Popover', 'Loading']) {
    document.addEventListener(`ion${kind}DidDismiss`, () => setTimeout(revealPages));
  }
}

/** Hides a page from screen readers as soon as the next one moves in. Otherwise they would find both. */
export function keepPagesApart(): void {
  const hide = ({ target }: Event) => (target as Element).setAttribute('aria-hidden', 'true');
  document.addEventListener('ionViewWillLeave', hide, { capture: true });
}

/**
 * Moves the focus with the page, because screen readers announce a new page by it: to the title, or on the way back to
 * the element that had opened the other page. Ionic has an option for that, but it takes the element out of the tab
 * order, and scrolls to it.
 */
export function moveFocusWithPages(): void {
  const remember = (event: FocusEvent) => {
    const path = event.composedPath().filter((element) => element instanceof HTMLElement);
    // For an Ionic button, this is the native button in its shadow root, because only that can be focused.
    const [element] = path;
    for (const container of path.filter((one) => one.matches('.ion-page, ion-router-outlet'))) {
      // When it is focused again, a text field would open the keyboard.
      if (element.matches('input, textarea')) focused.delete(container);
      else focused.set(container, element);
    }
  };
  const enter = ({ target }: Event) => {
    const page = target as HTMLElement;
    const cursor = document.activeElement;
    // The focus stays if the page has moved it to a field, if it is on the tab bar, or in an overlay above the page.
    if ([page, ...above()].some((place) => place.contains(cursor)) || cursor?.closest('ion-tab-bar')) return;
    focused.get(page)?.focus({ preventScroll: true });
    if (page.contains(document.activeElement)) return;
    // Each tab has a title, but only one tab is in view.
    const titles = [...page.querySelectorAll<HTMLElement>('[role=heading][aria-level="1"]')];
    titles.find(({ offsetParent }) => offsetParent)?.focus({ preventScroll: true });
  };
  document.addEventListener('focusin', remember);
  // Before that, the page is hidden, and can't be focused.
  document.addEventListener('ionViewDidEnter', (event) => setTimeout(enter, 0, event), { capture: true });
}

/**
 * Ignores taps for a moment when a page comes, when an overlay comes or goes, and when a tap has put something else in
 * the place of its button. Otherwise the second tap of a double tap would act on what lies there now.
 */
export function ignoreEarlyTaps(injector: Injector): void {
  let touch: PointerEvent | undefined;
  // Not a click, because the app also clicks by code, such as on a file field, and such a click has no place.
  document.addEventListener('pointerdown', (event) => (touch = event), { capture: true });
  for (const kind of ['Alert', 'ActionSheet', 'Modal', 'Popover']) {
    document.addEventListener(`ion${kind}WillPresent`, () => pauseTaps());
    // The other entries of an action sheet stay in view until it has slid away.
    const close = () => pauseTaps(kind === 'ActionSheet' ? undefined : touch);
    document.addEventListener(`ion${kind}WillDismiss`, close);
  }
  const enter = ({ target }: Event) => {
    // A second tap on the tab bar only chooses the same tab again.
    if (!(target as Element).closest('ion-tabs')) pauseTaps();
  };
  document.addEventListener('ionViewWillEnter', enter, { capture: true });
  document.addEventListener('click', (event) => {
    const button = (event.target as Element).closest('button') ?? (event.target as Element);
    const check = () => {
      const top = document.elementFromPoint(event.clientX, event.clientY);
      // If taps are ignored there already, this gives the body. Another pause would free the rest of the screen.
      if (top !== document.body && !button.contains(top)) pauseTaps(event);
    };
    // The click of a keyboard or a screen reader has no place, and a detail of 0.
    if (event.detail) afterNextRender({ read: check }, { injector });
  });
}

/**
 * Ignores taps from now on for 0.4 seconds: near the place of an earlier tap, or on the whole screen. The latest call
 * decides where. The cover that takes the taps is part of the theme.
 */
export function pauseTaps(earlier?: MouseEvent): void {
  const place = earlier ? `circle(40px at ${earlier.clientX}px ${earlier.clientY}px)` : 'none';
  document.body.animate(
    { pointerEvents: ['auto', 'auto'], clipPath: [place, place] },
    { duration: 400, pseudoElement: '::after' },
  );
}

/**
 * Keeps the focus in the field of an alert if the user types there before the alert is fully open. Ionic would then
 * move the focus to the alert itself.
 */
export function keepTyping(): void {
  document.addEventListener('ionAlertDidPresent', ({ target }) => {
    // Without a tabindex, the alert can't be focused.
    (target as Element).querySelector('.alert-wrapper:has(:focus)')?.removeAttribute('tabindex');
  });
}

function revealPages(): void {
  if (shown([...kinds, 'loading']).length) return;
  const pages = document.querySelector('ion-router-outlet')!;
  pages.removeAttribute('aria-hidden');
  document.body.classList.remove('backdrop-no-scroll');
  if (document.activeElement === document.body) focused.get(pages)?.focus({ preventScroll: true });
}

/**
 * The overlays above the pages, in the order of opening, including those that are still opening. An overlay that is
 * closing ignores taps, and is left out.
 */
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
