import { Injectable, signal } from '@angular/core';

/** The phone's screen around the app: the splash picture, the status bar, the orientation. */
@Injectable({ providedIn: 'root' })
export class Screen {
  /** True once the first page shows, even if its content is still loading. */
  readonly shown = signal(false);
  private uncover!: () => void;
  /** Settles once the first page shows with its content. */
  readonly uncovered = new Promise<void>((resolve) => (this.uncover = resolve));

  hideSplash(): void {
    this.showFrame();
    // Waits, because what loads next would keep a slow phone from rendering the map.
    setTimeout(this.uncover, 500);
  }

  /**
   * Hides the splash picture, but `uncovered` stays pending: the first page still needs the connection and the
   * processor for its content.
   */
  showFrame(): void {
    const splash = document.getElementById('splash');
    if (splash) splash.hidden = true;
    requestAnimationFrame(() => setTimeout(() => this.shown.set(true)));
  }

  setStatusBar(colour: string): void {
    document.querySelector('meta[name="theme-color"]')?.setAttribute('content', colour);
  }

  /** Ends a pinch zoom: browsers reset the zoom when the initial scale changes. */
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
