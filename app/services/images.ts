import { Injectable, inject } from '@angular/core';
import { Camera } from '../phone/camera';

const longestSide = 1120;
const quality = 0.75;

/** One picture from the camera or the gallery, as a data URL that pages show and send unchanged. */
@Injectable({ providedIn: 'root' })
export class Images {
  private readonly camera = inject(Camera);

  getCamera(): Promise<string> {
    return imageText(this.camera.takePicture());
  }

  getPhoto(): Promise<string> {
    return imageText(this.camera.pickPicture());
  }
}

/** Never settles without a picture: the slot that waits for it then simply keeps what it holds. */
function imageText(choice: Promise<File | undefined>): Promise<string> {
  return new Promise((resolve) => {
    choice
      .then(async (file) => {
        if (file) resolve(await reduced(file));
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
  canvas.getContext('2d')!.drawImage(picture, 0, 0, canvas.width, canvas.height);
  picture.close();
  return canvas.toDataURL('image/jpeg', quality);
}
