import { Injectable, signal } from '@angular/core';

/** The phone's screen around the app: the splash picture, the status bar, the orientation. */
@Injectable({ providedIn: 'root' })
export class Screen {
  /** Whether the first page has been drawn, if not with all it has. */
  readonly shown = signal(false);
  private uncover!: () => void;
  /** Settles when the first page shows all it has. */
  readonly uncovered = new Promise<void>((resolve) => (this.uncover = resolve));

  hideSplash(): void {
    this.showFrame();
    // What loads next would keep a slow phone from drawing the streets of the map.
    setTimeout(this.uncover, 500);
  }

  /** Shows a first page whose content is still on its way, and needs the connection and the processor. */
  showFrame(): void {
    const splash = document.getElementById('splash');
    if (splash) splash.hidden = true;
    requestAnimationFrame(() => setTimeout(() => this.shown.set(true)));
  }

  setStatusBar(colour: string): void {
    document.querySelector('meta[name="theme-color"]')?.setAttribute('content', colour);
  }

  /** Ends what two fingers have enlarged: a browser goes back to its first scale when that changes. */
  endZoom(): void {
    const viewport = document.querySelector<HTMLMetaElement>('meta[name="viewport"]')!;
    const { content } = viewport;
    viewport.content = content.replace('initial-scale=1', 'initial-scale=1.01');
    viewport.content = content;
  }

  /** Browsers lock the orientation of full-screen apps only; elsewhere the user turns the page as usual. */
  lockPortrait(): void {
    const orientation = screen.orientation as
      (ScreenOrientation & { lock?: (to: string) => Promise<void> }) | undefined;
    orientation?.lock?.('portrait').catch(() => undefined);
  }
}
