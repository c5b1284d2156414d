/**
 * Some keyboards put a number together before they enter it, as one that is dictated. Fields hear of it when it is whole: what
 * they put right in between, the keyboard would type a second time.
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
  // The key that sends the number may come before that.
  const enter = (event: KeyboardEvent) => event.isComposing && event.key === 'Enter' && tell(event);
  document.addEventListener('keydown', enter, { capture: true });
}
