import { Injectable, Injector, NgZone, afterNextRender, inject } from '@angular/core';

/**
 * The elements of a field that can be focused. Ionic's buttons count only if there are no others. Hidden inputs don't
 * count, because `ion-select` has one inside.
 */
const controls = ['input:not([type="hidden"]), textarea, ion-select, button, [tabindex]', 'ion-button'];

/** Focuses and marks the field in which a form has a mistake. */
@Injectable({ providedIn: 'root' })
export class Fields {
  private readonly zone = inject(NgZone);
  private readonly injector = inject(Injector);
  private unmark = () => undefined as void;

  /**
   * Shows the element with the attribute `field="name"`: a field component, an input, or an element around several
   * inputs, which is marked as a whole. The mark disappears as soon as `isMended` gives true.
   */
  show(name: string, isMended: () => boolean, onMended: () => void): void {
    this.unmark();
    const field = [...document.querySelectorAll<HTMLElement>(`[field="${name}"]`)].findLast(isShown);
    if (!field) return console.warn(`No field "${name}" to show`);
    const target = controlOf(field) ?? field;
    if (target === field) field.tabIndex = -1;
    target.focus({ preventScroll: true });
    // When a list renders what was loaded before the check, it keeps its rows in their place, which would undo or stop
    // this scrolling. The phase `read` comes after that.
    afterNextRender({ read: () => scrollTo(field) }, { injector: this.injector });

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

function scrollTo(field: HTMLElement): void {
  // A long way is scrolled at once: during an animation, cards would be rendered, and push the field out of view.
  const isNear = Math.abs(field.getBoundingClientRect().top) < 2 * innerHeight;
  field.scrollIntoView({ block: 'center', behavior: isNear ? 'smooth' : 'instant' });
}

/** The only control of a field; nothing where there are several. */
function controlOf(field: HTMLElement): HTMLElement | undefined {
  for (const kind of controls) {
    const found = field.matches(kind) ? [field] : [...field.querySelectorAll<HTMLElement>(kind)];
    // `ion-select` and `ion-button` can't be focused, only the native button in their shadow root.
    if (found.length === 1) return found[0].shadowRoot?.querySelector('button') ?? found[0];
    if (found.length) return undefined;
  }
  return undefined;
}

/** Pages below the one on top are kept, but not shown. */
function isShown(element: HTMLElement): boolean {
  return element.getClientRects().length > 0;
}
