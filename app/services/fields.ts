/** What of a field takes the cursor. */
const controls = 'input, textarea, ion-select, button, [tabindex]';

/**
 * Leads the user to a field that a refused form is about, and marks it until it is changed. The field is whatever
 * carries `field="name"`: a field component, a plain control, or an element around several.
 */
export function showField(name: string): void {
  const field = [...document.querySelectorAll<HTMLElement>(`[field="${name}"]`)].findLast(isShown);
  const control = field?.matches(controls) ? field : field?.querySelector<HTMLElement>(controls);
  if (!field || !control) return;
  // Ionic draws a choice's button within the choice.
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

/** Pages below the one on top are kept, but not shown. */
function isShown(element: HTMLElement): boolean {
  return element.getClientRects().length > 0;
}
