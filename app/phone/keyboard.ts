/**
 * Some keyboards compose a number before they enter it, for example while the user dictates. This holds back the
 * `input` events until the number is complete: if a field corrected it before that, the keyboard would type it a second
 * time.
 */
export function enterNumbersWhole(): void {
  const isNumeric = ({ target }: Event) => target instanceof HTMLInputElement && target.type === 'tel';
  const hold = (event: Event) => {
    if (isNumeric(event) && (event as InputEvent).isComposing) event.stopPropagation();
  };
  const tell = (event: Event) => {
    if (isNumeric(event)) event.target!.dispatchEvent(new Event('input', { bubbles: true }));
  };
  document.addEventListener('input', hold, { capture: true });
  document.addEventListener('compositionend', tell);
  // The Enter key, which submits the number, may come before the composition ends.
  const enter = (event: KeyboardEvent) => event.isComposing && event.key === 'Enter' && tell(event);
  document.addEventListener('keydown', enter, { capture: true });
}
