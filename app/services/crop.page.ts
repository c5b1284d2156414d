/*
 * The cropper loads the picture given as an input and reports back through two events: one enables
 * Done, the other closes the modal without data, just as Cancel does. Automatic cropping is off,
 * so moving the square computes nothing, and the JPEG is made once, when Done is tapped. The
 * result leaves only as the data of the modal's dismissal, so whoever opened the modal has to wait
 * for that and handle its absence.
 */
import { Component, input, viewChild } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { ImageCropperComponent } from 'ngx-image-cropper';

/** Lets the user cut a square out of a picture. Closes with the square as a data URL, or with nothing. */
@Component({
  selector: 'app-crop',
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-buttons slot="start">
          <ion-button (click)="modal?.dismiss()">Cancel</ion-button>
        </ion-buttons>
        <ion-title class="ion-text-center">Crop Picture</ion-title>
        <ion-buttons slot="end">
          <ion-button color="primary" [disabled]="!ready" (click)="finish()">Done</ion-button>
        </ion-buttons>
      </ion-toolbar>
    </ion-header>
    <ion-content [scrollY]="false">
      <image-cropper
        format="jpeg"
        [imageBase64]="picture()"
        [autoCrop]="false"
        [aspectRatio]="1"
        [imageQuality]="100 * quality()"
        [onlyScaleDown]="true"
        [resizeToWidth]="side()"
        (cropperReady)="ready = true"
        (loadImageFailed)="modal?.dismiss()"
      />
    </ion-content>
  `,
  styles: `
    ion-content {
      --background: #17323a;
    }

    image-cropper {
      --cropper-overlay-color: #17323a;
      --cropper-outline-color: rgb(23 50 58 / 65%);
      --cropper-color: #ffffff;
      --cropper-resize-square-bg: #ffffff;
      align-items: center;
      /* No wider than the page is high below its header, so that all handles of the square are in view */
      max-width: calc(100dvh - 56px);
      height: 100%;
      margin: auto;
      padding: 24px;
    }
  `,
  imports: [ImageCropperComponent, IonButton, IonButtons, IonContent, IonHeader, IonTitle, IonToolbar],
})
export class CropPage {
  /** A data URL. */
  readonly picture = input.required<string>();
  /** Width and height of the square in pixels, at most. */
  readonly side = input.required<number>();
  /** The quality of the square's JPEG, up to 1. */
  readonly quality = input.required<number>();

  // Set by Ionic.
  modal?: HTMLIonModalElement;

  /**
   * Keeps Done disabled until the cropper has the picture laid out, since before that there is no
   * square to cut. It isn't reset afterwards.
   */
  protected ready = false;
  private readonly cropper = viewChild.required(ImageCropperComponent);

  /**
   * With 'base64', `crop` returns its result at once, where 'blob' would give a promise. If it
   * gives null, the modal closes with undefined, which the opener can't tell from Cancel.
   */
  protected finish(): void {
    void this.modal?.dismiss(this.cropper().crop('base64')?.base64);
  }
}
