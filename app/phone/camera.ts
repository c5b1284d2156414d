import { Injectable } from '@angular/core';

/** Pictures come through the browser's own chooser, which offers the camera on a phone. */
@Injectable({ providedIn: 'root' })
export class Camera {
  takePicture(): Promise<File | undefined> {
    return choose(true);
  }

  pickPicture(): Promise<File | undefined> {
    return choose(false);
  }
}

function choose(camera: boolean): Promise<File | undefined> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = 'image/*';
  if (camera) input.capture = 'environment';
  input.hidden = true;
  // The input has to be in the page. Otherwise a phone with little memory drops it, and the chosen picture with it.
  document.body.append(input);
  return new Promise((resolve) => {
    const end = (picture?: File) => {
      input.remove();
      resolve(picture);
    };
    input.onchange = () => end(input.files?.[0]);
    input.oncancel = () => end();
    input.click();
  });
}
