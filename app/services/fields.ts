import { Injectable, NgZone, inject } from '@angular/core';

/**
 * What of a field takes the cursor; buttons of Ionic's where there is nothing else to fill. A choice of Ionic's has a
 * hidden input of its own.
 */
const controls = ['input:not([type="hidden"]), textarea, ion-select, button, [tabindex]', 'ion-button'];

/** Leads the user to what a refused form is about. */
@Injectable({ providedIn: 'root' })
export class Fields {
  private readonly zone = inject(NgZone);
  private unmark = () => undefined as void;

  /**
   * The field is whatever carries `field="name"`: a field component, a plain control, or an element around several, which
   * is marked as a whole. The mark goes as soon as the fault is mended, wherever that happens.
   */
  show(name: string, isMended: () => boolean, onMended: () => void): void {
    this.unmark();
    const field = [...document.querySelectorAll<HTMLElement>(`[field="${name}"]`)].findLast(isShown);
    if (!field) return console.warn(`No field "${name}" to show`);
    const target = controlOf(field) ?? field;
    if (target === field) field.tabIndex = -1;
    target.focus({ preventScroll: true });
    // On a long way, cards that are drawn as they come into view would push the field out of it.
    const isNear = Math.abs(field.getBoundingClientRect().top) < 2 * innerHeight;
    field.scrollIntoView({ block: 'center', behavior: isNear ? 'smooth' : 'instant' });

    field.classList.add('at-fault');
    if (target !== field) target.setAttribute('aria-invalid', 'true');
    const turns = this.zone.onMicrotaskEmpty.subscribe(() => {
      const stays = field.isConnected;
      if (stays && !isMended()) return;
      this.unmark();
      if (stays) onMended();
    });
    this.unmark = () => {
      turns.unsubscribe();
      field.classList.remove('at-fault');
      target.removeAttribute('aria-invalid');
      this.unmark = () => undefined;
    };
  }
}

/** The only control of a field; nothing where there are several. */
function controlOf(field: HTMLElement): HTMLElement | undefined {
  for (const kind of controls) {
    const found = field.matches(kind) ? [field] : [...field.querySelectorAll<HTMLElement>(kind)];
    // Ionic draws the button of a choice, and of its own buttons, within them.
    if (found.length === 1) return found[0].shadowRoot?.querySelector('button') ?? found[0];
    if (found.length) return undefined;
  }
  return undefined;
}

/** Pages below the one on top are kept, but not shown. */
function isShown(element: HTMLElement): boolean {
  return element.getClientRects().length > 0;
}
