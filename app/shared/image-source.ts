import { Injectable, inject } from '@angular/core';
import { ActionSheetController } from '@ionic/angular/action-sheet-controller';
import { ScriptProvider } from '../services/script.provider';

/** Asks where a picture comes from, and brings it. */
@Injectable({ providedIn: 'root' })
export class ImageSource {
  private readonly sheets = inject(ActionSheetController);
  private readonly scrpt = inject(ScriptProvider);

  /** Runs `take` with the picture, or with empty text when the user removes the one that is there. */
  async choose(take: (image: string) => void, removable = false): Promise<void> {
    const sheet = await this.sheets.create({
      header: 'Select Image Source',
      buttons: [
        { text: 'Load from Library', handler: () => void this.scrpt.getPhoto().then(take) },
        { text: 'Use Camera', handler: () => void this.scrpt.getCamera().then(take) },
        ...(removable ? [{ text: 'Remove', role: 'destructive', handler: () => take('') }] : []),
        { text: 'Cancel', role: 'cancel' },
      ],
    });
    await sheet.present();
  }
}
