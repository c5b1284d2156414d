import { Injectable, inject } from '@angular/core';
import { Camera } from '../phone/camera';
import { Loader } from './loader';
import { isMissingPart } from './missing-parts';
import { Modals } from './modals';
import { Toasts } from './toasts';

const longestSide = 1120;
/** The shorter side of a picture keeps at least this length, so that the text of a long screenshot can be read. */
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
    // Twice as large, so that a part that the user cuts out is still sharp.
    const picture = drawn(file, 2 * longestSide, true);
    // Few users ever crop a picture: the library for it is loaded by those who do.
    const read = await this.read(Promise.all([picture, import('./crop.page')]));
    if (!read) return undefined;
    const [text, { CropPage }] = read;
    return this.modals.open<string>(CropPage, { picture: text, side: longestSide, quality });
  }

  /**
   * Covers the page while a picture is loaded, which takes seconds from a cloud or on a slow phone: otherwise the form
   * could be sent without it. If the user cancels that, or the loader gives up, the picture isn't added.
   */
  private async read<Result>(picture: Promise<Result>): Promise<Result | undefined> {
    const wait = () => {
      const { signal } = this.loader;
      const brokenOff = new Promise<void>((resolve) => signal!.addEventListener('abort', () => resolve()));
      return Promise.race([picture, brokenOff]);
    };
    const read = await this.loader.during('Loading...', wait, { delay: 400, cancellable: true, long: true });
    if (read) return read;
    void this.toasts.show('The picture has not been added. Please choose it again.');
    return undefined;
  }

  /** Gives a picture as a data URL. Without one, the promise stays pending, so the form keeps its old picture. */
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

/**
 * Scales a picture down to at most `most` pixels. As a `square`, it gets white margins, so that the user can cut out
 * all of it.
 */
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
  // Otherwise small text can't be read after scaling.
  context.imageSmoothingQuality = 'high';
  context.drawImage(picture, (canvas.width - width) / 2, (canvas.height - height) / 2, width, height);
  picture.close();
  return canvas.toDataURL('image/jpeg', quality);
}
