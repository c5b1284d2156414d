import { Injectable, inject } from '@angular/core';
import { Camera } from '../phone/camera';
import { Loader } from './loader';
import { isMissingPart } from './missing-parts';
import { Modals } from './modals';
import { Toasts } from './toasts';

const longestSide = 1120;
/** A long screenshot grows longer than that, so that its writing can be read. */
const narrowest = 450;
const quality = 0.75;

/** One picture from the camera or the gallery, as a data URL that pages show and send unchanged. */
@Injectable({ providedIn: 'root' })
export class Images {
  private readonly camera = inject(Camera);
  private readonly loader = inject(Loader);
  private readonly modals = inject(Modals);
  private readonly toasts = inject(Toasts);

  getCamera(): Promise<string> {
    return this.textOf(this.camera.takePicture(), (file) => this.read(drawn(file)));
  }

  getPhoto(): Promise<string> {
    return this.textOf(this.camera.pickPicture(), (file) => this.read(drawn(file)));
  }

  getCameracrop(): Promise<string> {
    return this.textOf(this.camera.takePicture(), (file) => this.cropped(file));
  }

  getPhotocrop(): Promise<string> {
    return this.textOf(this.camera.pickPicture(), (file) => this.cropped(file));
  }

  private async cropped(file: File): Promise<string | undefined> {
    // Half of its width is still sharp.
    const picture = drawn(file, 2 * longestSide, true);
    // Few users ever crop a picture: the library for it is loaded by those who do.
    const read = await this.read(Promise.all([picture, import('./crop.page')]));
    if (!read) return undefined;
    const [text, { CropPage }] = read;
    return this.modals.open<string>(CropPage, { picture: text, side: longestSide, quality });
  }

  /**
   * Covers the page while a picture is on its way, which takes seconds from a cloud or on a slow phone: nothing is sent without
   * it. Once the user has broken that off, or the loader has given up, the picture comes too late.
   */
  private async read<Result>(picture: Promise<Result>): Promise<Result | undefined> {
    this.loader.allowTime();
    const wait = () => {
      const { signal } = this.loader;
      const brokenOff = new Promise<void>((resolve) => signal!.addEventListener('abort', () => resolve()));
      return Promise.race([picture, brokenOff]);
    };
    const read = await this.loader.during('Loading...', wait, { delay: 400, sends: true });
    if (read) return read;
    void this.toasts.show('The picture has not been added. Please choose it again.');
    return undefined;
  }

  /** Never settles without a picture: the slot that waits for it then simply keeps what it holds. */
  private textOf(
    choice: Promise<File | undefined>,
    read: (file: File) => Promise<string | undefined>,
  ): Promise<string> {
    return new Promise((resolve) => {
      choice
        .then(async (file) => {
          const text = file && (await read(file));
          if (text) resolve(text);
        })
        .catch((error) => {
          if (isMissingPart(error)) throw error;
          // Some phones save photos in a format that browsers don't know.
          void this.toasts.show("This picture can't be read. Please choose another one.", 10_000);
        });
    });
  }
}

/** A picture no longer than `most` pixels; as a `square` with white beside it, of which a cut can take in everything. */
async function drawn(file: File, most = longestSide, square = false): Promise<string> {
  const picture = await createImageBitmap(file);
  const least = square ? 0 : narrowest / Math.min(picture.width, picture.height);
  const scale = Math.min(1, Math.max(least, most / Math.max(picture.width, picture.height)));
  const width = Math.round(picture.width * scale);
  const height = Math.round(picture.height * scale);
  const canvas = document.createElement('canvas');
  canvas.width = square ? Math.max(width, height) : width;
  canvas.height = square ? Math.max(width, height) : height;
  const context = canvas.getContext('2d')!;
  // What is transparent in a picture would turn black.
  context.fillStyle = '#ffffff';
  context.fillRect(0, 0, canvas.width, canvas.height);
  // Else small writing breaks up.
  context.imageSmoothingQuality = 'high';
  context.drawImage(picture, (canvas.width - width) / 2, (canvas.height - height) / 2, width, height);
  picture.close();
  return canvas.toDataURL('image/jpeg', quality);
}
