import { Injectable, inject } from '@angular/core';
import { ActionSheetController } from '@ionic/angular/action-sheet-controller';
import { ScriptProvider } from '../../services/script.provider';

export interface ImageSourceOptions {
  /** The button that removes the picture of a filled slot: `remove: image && 'Remove this Image'`. */
  remove?: string;
  /** True if the user crops the picture to a square. */
  crop?: boolean;
}

/** Asks where a picture comes from, and brings it. */
@Injectable({ providedIn: 'root' })
export class ImageSource {
  private readonly sheets = inject(ActionSheetController);
  private readonly scrpt = inject(ScriptProvider);

  /** Runs `take` with the picture, or with empty text when the user removes the one that is there. */
  async choose(take: (image: string) => void, { remove, crop }: ImageSourceOptions = {}): Promise<void> {
    const sheet = await this.sheets.create({
      header: 'Select Image Source',
      buttons: [
        {
          text: 'Load from Library',
          handler: () => void (crop ? this.scrpt.getPhotocrop() : this.scrpt.getPhoto()).then(take),
        },
        {
          text: 'Use Camera',
          handler: () => void (crop ? this.scrpt.getCameracrop() : this.scrpt.getCamera()).then(take),
        },
        ...(remove ? [{ text: remove, role: 'destructive', handler: () => take('') }] : []),
        { text: 'Cancel', role: 'cancel' },
      ],
    });
    await sheet.present();
  }
}
