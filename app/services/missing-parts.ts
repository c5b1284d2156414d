import { ErrorHandler, Injectable, Injector, inject } from '@angular/core';
import { Toasts } from './toasts';

/** Whether a part of the app didn't load. Each browser has its own words for it. */
export function isMissingPart(error: unknown): boolean {
  return /dynamically imported module|importing a module/i.test(String(error));
}

/** Sees to it that a tap doesn't end in silence when the page or the window that it opens doesn't load. */
@Injectable()
export class MissingParts extends ErrorHandler {
  // Angular needs this one before anything else is there.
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

/** Whether the server has gone on to another build, and with that has given up the files of the one that runs here. */
async function isOutdated(): Promise<boolean> {
  try {
    const page = await fetch('/', { cache: 'no-cache', signal: AbortSignal.timeout(10_000) });
    const [latest] = (await page.text()).match(/\bmain-[\w-]+\.js/) ?? [];
    return !!latest && !document.querySelector(`script[src="${latest}"]`);
  } catch {
    return false;
  }
}

/** Firefox keeps a part that failed once as it is, also when the connection is back, for as long as the page lives. */
async function staysMissing(error: string): Promise<boolean> {
  const [part] = error.match(/https?:\S+/) ?? [];
  // Without a tap the app would load anew for ever where its host lacks a file.
  if (!part || !navigator.userActivation?.hasBeenActive) return false;
  try {
    if (!(await fetch(part)).ok) return false;
  } catch {
    return false;
  }
  return import(/* @vite-ignore */ part).then(
    () => false,
    () => true,
  );
}
