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
  return new Promise((resolve) => {
    input.onchange = () => resolve(input.files?.[0]);
    input.oncancel = () => resolve(undefined);
    input.click();
  });
}
