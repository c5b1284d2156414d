/** What of a field takes the cursor; buttons of Ionic's where there is nothing else to fill. */
const controls = ['input, textarea, ion-select, button, [tabindex]', 'ion-button'];

/**
 * Leads the user to a field that a refused form is about, and marks it until it is changed. The field is whatever
 * carries `field="name"`: a field component, a plain control, or an element around several.
 */
export function showField(name: string): void {
  const field = [...document.querySelectorAll<HTMLElement>(`[field="${name}"]`)].findLast(isShown);
  const control = field && controlOf(field);
  if (!control) return console.warn(`No field "${name}" to show`);
  // Ionic draws the button of a choice, and of its own buttons, within them.
  const target = control.shadowRoot?.querySelector('button') ?? control;
  target.focus({ preventScroll: true });
  field.scrollIntoView({ block: 'center', behavior: 'smooth' });

  field.classList.add('at-fault');
  target.setAttribute('aria-invalid', 'true');
  const changed = new AbortController();
  const clear = ({ type }: Event) => {
    // A tap into a text changes nothing yet.
    if (type === 'click' && target.matches('input, textarea')) return;
    changed.abort();
    field.classList.remove('at-fault');
    target.removeAttribute('aria-invalid');
  };
  for (const type of ['input', 'click']) field.addEventListener(type, clear, { signal: changed.signal });
}

function controlOf(field: HTMLElement): HTMLElement | undefined {
  const found = controls.map((kind) =>
    field.matches(kind) ? field : field.querySelector<HTMLElement>(kind),
  );
  return found.find((control) => control) ?? undefined;
}

/** Pages below the one on top are kept, but not shown. */
function isShown(element: HTMLElement): boolean {
  return element.getClientRects().length > 0;
}
