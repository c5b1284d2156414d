/*
 * Opens one picture in a window of its own. `PhotoViewer` gives the address to `Modals` together
 * with the component `Photo`, which receives it as its input `source`. The close button of `Photo`
 * goes through the same `Modals` service. How the picture fits is decided inside `Photo`, once the
 * browser knows its natural size.
 */
import { Component, Injectable, inject, input, signal } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { closeOutline } from 'ionicons/icons';
import { Screen } from '../../phone/screen';
import { Modals } from '../../services/modals';

/**
 * The load handler compares natural sizes: a picture 1000 wide and 2600 high is above the limit of
 * 2500, so it loses its maximum height and scrolls. At exactly 2500 it is still fitted to the
 * screen, as is each picture until it has loaded.
 */
@Component({
  selector: 'app-photo',
  template: `
    <ion-button aria-label="Close" fill="clear" (click)="close()">
      <ion-icon slot="icon-only" name="close-outline" aria-hidden="true" />
    </ion-button>
    <div>
      <img
        #image
        [class.long]="isLong()"
        [src]="source()"
        alt=""
        (load)="isLong.set(image.naturalHeight > 2.5 * image.naturalWidth)"
      />
    </div>
  `,
  styles: `
    :host {
      display: block;
      height: 100%;
      background: #000000;
    }

    ion-button {
      position: absolute;
      z-index: 1;
      top: 8px;
      right: 8px;
      width: 44px;
      height: 44px;
      --background: rgb(0 0 0 / 50%);
      --color: #ffffff;
      --border-radius: 50%;
    }

    div {
      display: grid;
      grid-template-rows: minmax(0, 1fr);
      align-items: safe center;
      height: 100%;
      overflow: auto;
      touch-action: pan-x pan-y pinch-zoom;
    }

    img {
      width: 100%;
      max-height: 100%;
      object-fit: contain;
    }

    /* If it had to fit the screen, a long screenshot would be too narrow to read. */
    img.long {
      max-height: none;
    }
  `,
  imports: [IonButton, IonIcon],
})
class Photo {
  private readonly modals = inject(Modals);

  readonly source = input.required<string>();
  /** Longer than the screen of any phone: such a screenshot scrolls. */
  protected readonly isLong = signal(false);

  constructor() {
    // Registers the icon that the template asks for by the name `close-outline`; ionicons derives
    // this name from the key `closeOutline`.
    addIcons({ closeOutline });
  }

  protected close(): void {
    void this.modals.close();
  }
}

/** Shows a picture on the whole screen. */
@Injectable({ providedIn: 'root' })
export class PhotoViewer {
  private readonly modals = inject(Modals);
  private readonly screen = inject(Screen);

  async presentImage(source: string): Promise<void> {
    await this.modals.open(Photo, { source });
    // Runs only after the promise of `open` has resolved; if that rejects, the zoom isn't ended
    // here.
    this.screen.endZoom();
  }
}
