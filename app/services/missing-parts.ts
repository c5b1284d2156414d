import { ErrorHandler, Injectable, Injector, NgZone, inject } from '@angular/core';
import { Router } from '@angular/router';
import { withTimeout } from '../rules/with-timeout';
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
    const router = this.injector.get(Router);
    const hasPage = !!router.lastSuccessfulNavigation();
    const [start] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
    // If the host lacks the file, the app must not reload again and again: only after a tap, or once at the start.
    const mayReload = hasPage ? navigator.userActivation?.hasBeenActive : start.type !== 'reload';
    if ((await isOutdated()) || (mayReload && (await staysMissing(error)))) {
      // No page has opened yet, but the router has already replaced the address.
      if (!hasPage) history.replaceState(null, '', start.name);
      location.reload();
    } else if (hasPage) {
      void this.injector.get(Toasts).show('Please Check Your Internet Connection');
    } else {
      // The splash picture would cover a toast, so the app tries again by itself.
      await new Promise((resolve) => setTimeout(resolve, 3000));
      const address = start.name.slice(location.origin.length);
      // Angular calls error handlers outside its zone. There a second failure would go unheard.
      void this.injector.get(NgZone).run(() => router.navigateByUrl(address, { replaceUrl: true }));
    }
  }
}

/** True if the server has a new build. The files of the one that runs here may then be gone. */
export async function isOutdated(): Promise<boolean> {
  try {
    const page = fetch('/', { cache: 'no-cache' }).then((response) => response.text());
    const [latest] = (await withTimeout(page, 10_000))?.match(/\bmain-[\w-]+\.js/) ?? [];
    return !!latest && !document.querySelector(`script[src="${latest}"]`);
  } catch {
    return false;
  }
}

/**
 * Firefox and Safari cache a failed dynamic import until the page reloads. Gives true if that is why the part is
 * missing. Safari doesn't name the part, so there it is enough that the server answers.
 */
async function staysMissing(error: string): Promise<boolean> {
  const [part] = error.match(/https?:\S+/) ?? [];
  try {
    // From the network, because without a connection the reload would end in the browser's error page.
    if (!(await fetch(part ?? '/', { cache: 'reload' })).ok) return false;
  } catch {
    return false;
  }
  return (
    !part ||
    import(/* @vite-ignore */ part).then(
      () => false,
      () => true,
    )
  );
}
