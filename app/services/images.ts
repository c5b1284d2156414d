import { Injectable, inject } from '@angular/core';
import { Camera } from '../phone/camera';
import { Modals } from './modals';

const longestSide = 1120;
const quality = 0.75;
const croppedSide = 100;

/** One picture from the camera or the gallery, as a data URL that pages show and send unchanged. */
@Injectable({ providedIn: 'root' })
export class Images {
  private readonly camera = inject(Camera);
  private readonly modals = inject(Modals);

  getCamera(): Promise<string> {
    return imageText(this.camera.takePicture(), reduced);
  }

  getPhoto(): Promise<string> {
    return imageText(this.camera.pickPicture(), reduced);
  }

  getCameracrop(): Promise<string> {
    return imageText(this.camera.takePicture(), (file) => this.cropped(file));
  }

  getPhotocrop(): Promise<string> {
    return imageText(this.camera.pickPicture(), (file) => this.cropped(file));
  }

  private async cropped(file: File): Promise<string | undefined> {
    // Few users ever crop a picture: the library for it is loaded by those who do.
    const { CropPage } = await import('./crop.page');
    return this.modals.open<string>(CropPage, { file, side: croppedSide });
  }
}

/** Never settles without a picture: the slot that waits for it then simply keeps what it holds. */
function imageText(
  choice: Promise<File | undefined>,
  textOf: (file: File) => Promise<string | undefined>,
): Promise<string> {
  return new Promise((resolve) => {
    choice
      .then(async (file) => {
        const text = file && (await textOf(file));
        if (text) resolve(text);
      })
      .catch((error) => console.warn('The picture could not be read', error));
  });
}

async function reduced(file: File): Promise<string> {
  const picture = await createImageBitmap(file);
  const scale = Math.min(1, longestSide / Math.max(picture.width, picture.height));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(picture.width * scale);
  canvas.height = Math.round(picture.height * scale);
  const context = canvas.getContext('2d')!;
  // What is transparent in a picture would turn black.
  context.fillStyle = '#ffffff';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.drawImage(picture, 0, 0, canvas.width, canvas.height);
  picture.close();
  return canvas.toDataURL('image/jpeg', quality);
}
