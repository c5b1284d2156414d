import { type Check, passes } from '../../rules/checks';
import type { ScriptProvider } from '../../services/script.provider';

/** Whether a long form may be sent. The first check that fails speaks, and its field comes into view. */
export function formPasses(form: HTMLElement, scrpt: ScriptProvider, checks: readonly Check[]): boolean {
  const label = checks.find(([holds]) => !holds)?.[2];
  if (label) {
    [...form.querySelectorAll('h2, .label, [role=checkbox]')]
      .find((field) => field.textContent.trim().startsWith(label))
      ?.scrollIntoView({ behavior: 'smooth', block: 'center' });
  }
  return passes(scrpt, checks);
}
