/*
 * Shows the camera picture in a modal and gives the text of a scanned QR code to the caller. Scan
 * opens Scanning, which starts to read after its first render and passes the text to close(). One
 * abort signal ends the reading on every way out: a found code, a cancel, an error or the removal
 * of the component.
 */
import {
  Component,
  DestroyRef,
  ElementRef,
  ErrorHandler,
  Injectable,
  afterNextRender,
  inject,
  viewChild,
} from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { Scanner } from '../../phone/scanner';
import { isMissingPart } from '../../services/missing-parts';
import { Modals } from '../../services/modals';
import { ScriptProvider } from '../../services/script.provider';

@Component({
  selector: 'app-scanning',
  template: `
    <video #view muted playsinline aria-label="What the camera sees"></video>
    <div class="frame"></div>
    <p>Hold the QR code into the frame.</p>
    <ion-button fill="solid" color="light" (click)="close()">Cancel</ion-button>
  `,
  styles: `
    :host {
      display: grid;
      grid-template: 1fr auto auto / 100%;
      place-items: center;
      gap: 20px;
      position: relative;
      height: 100%;
      padding: 24px 16px 32px;
      overflow: hidden;
      background: #000000;
    }

    video {
      position: absolute;
      inset: 0;
      width: 100%;
      height: 100%;
      object-fit: cover;
    }

    /* As large as fits above the text */
    .frame {
      position: relative;
      width: min(70vw, 280px, 100vh - 180px);
      aspect-ratio: 1;
      border: 3px solid #ffffff;
      border-radius: 18px;
      box-shadow: 0 0 0 100vmax rgb(0 0 0 / 45%);
    }

    p {
      position: relative;
      margin: 0;
      color: #ffffff;
      text-align: center;
    }

    ion-button {
      margin: 0;
    }
  `,
  imports: [IonButton],
})
class Scanning {
  private readonly scanner = inject(Scanner);
  private readonly modals = inject(Modals);
  private readonly scrpt = inject(ScriptProvider);
  private readonly failures = inject(ErrorHandler);
  private readonly view = viewChild.required<ElementRef<HTMLVideoElement>>('view');
  /**
   * Can't be reset once aborted, so an instance reads only once.
   */
  private readonly stop = new AbortController();

  constructor() {
    // The required view query throws if it is read before the video element exists.
    afterNextRender(() => void this.read());
    // Covers a removal that doesn't go through close(). After close(), this second abort has no
    // effect.
    inject(DestroyRef).onDestroy(() => this.stop.abort());
  }

  protected close(text?: string): void {
    this.stop.abort();
    void this.modals.close(text);
  }

  private async read(): Promise<void> {
    try {
      const text = await this.scanner.read(this.view().nativeElement, this.stop.signal);
      if (text) this.close(text);
    } catch (error) {
      // An error after the abort comes from a scan that is already over. Without this line, a
      // cancel could show the camera toast and call close() again.
      if (this.stop.signal.aborted) return;
      if (isMissingPart(error)) this.failures.handleError(error);
      else this.scrpt.presentToast('Please allow KeluApp to use your camera');
      this.close();
    }
  }
}

/** Has the user scan a QR code. */
@Injectable({ providedIn: 'root' })
export class Scan {
  private readonly modals = inject(Modals);

  /** The text of the code; nothing when the user cancels. */
  scan(): Promise<string | undefined> {
    // A failed scan also closes without a text, so callers can't tell it from a cancel.
    return this.modals.open<string>(Scanning, {});
  }
}
