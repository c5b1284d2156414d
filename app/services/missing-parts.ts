import { ErrorHandler, Injectable, Injector, inject } from '@angular/core';
import { Toasts } from './toasts';

/** Whether a part of the app didn't load. Each browser has its own words for it. */
export function isMissingPart(error: unknown): boolean {
  return /dynamically imported module|importing a module/i.test(String(error));
}

/**
 * Handles errors. If the code of a page or a window can't be loaded, the app reloads or says so: otherwise the tap that
 * opens it would do nothing.
 */
@Injectable()
export class MissingParts extends ErrorHandler {
  // Angular creates the error handler first, so it can't inject other services yet.
  private readonly injector = inject(Injector);

  override handleError(error: unknown): void {
    if (isMissingPart(error)) void this.recover(String(error));
    else super.handleError(error);
  }

  private async recover(error: string): Promise<void> {
    if ((await isOutdated()) || (await staysMissing(error))) location.reload();
    else void this.injector.get(Toasts).show('Please Check Your Internet Connection');
  }
}

/** True if the server has a new build. The files of the one that runs here may then be gone. */
async function isOutdated(): Promise<boolean> {
  try {
    const page = await fetch('/', { cache: 'no-cache', signal: AbortSignal.timeout(10_000) });
    const [latest] = (await page.text()).match(/\bmain-[\w-]+\.js/) ?? [];
    return !!latest && !document.querySelector(`script[src="${latest}"]`);
  } catch {
    return false;
  }
}

/** Firefox caches a failed dynamic import until the page reloads. Gives true if that is why the part is missing. */
async function staysMissing(error: string): Promise<boolean> {
  const [part] = error.match(/https?:\S+/) ?? [];
  // Only after a tap: if the host lacks a file, the app would otherwise reload again and again.
  if (!part || !navigator.userActivation?.hasBeenActive) return false;
  try {
    // From the network, because without a connection the reload would end in the browser's error page.
    if (!(await fetch(part, { cache: 'reload' })).ok) return false;
  } catch {
    return false;
  }
  return import(/* @vite-ignore */ part).then(
    () => false,
    () => true,
  );
}
