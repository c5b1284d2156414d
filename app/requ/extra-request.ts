import { Component, model } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { trashOutline } from 'ionicons/icons';
import { RequestForm } from '../shared/sending/request-form';

/** A wish for something that the list lacks. */
export interface Extra {
  open: boolean;
  images: readonly string[];
  text: string;
}

export const noExtra: Extra = { open: false, images: [], text: '' };

@Component({
  selector: 'app-extra-request',
  template: `
    @if (extra().open) {
      <app-request-form
        class="card"
        [images]="extra().images"
        (imagesChange)="change({ images: $event })"
        [text]="extra().text"
        (textChange)="change({ text: $event })"
      >
        <button type="button" aria-label="Remove this request" (click)="addreqonchng()">
          <ion-icon name="trash-outline" aria-hidden="true" />
        </button>
      </app-request-form>
    } @else {
      <button type="button" class="card add" (click)="addreqonchng()">Add New Item (+)</button>
    }
  `,
  styles: `
    button {
      border: 0;
      color: var(--ion-color-primary-shade);
      background: none;
      font: inherit;
      font-size: 20px;
    }

    .add {
      width: 100%;
      background: #ffffff;
      font-size: 1rem;
      font-weight: 500;
    }
  `,
  imports: [IonIcon, RequestForm],
})
export class ExtraRequest {
  readonly extra = model.required<Extra>();

  constructor() {
    addIcons({ trashOutline });
  }

  protected addreqonchng(): void {
    this.extra.set({ ...noExtra, open: !this.extra().open });
  }

  protected change(part: Partial<Extra>): void {
    this.extra.set({ ...this.extra(), ...part });
  }
}

/** The members of a request record that carry pictures and texts. */
export function requestContent(images: readonly string[], text: string, extra: Extra) {
  return {
    avatar: images[0] ?? '',
    avatar1: images[1] ?? '',
    avatar2: images[2] ?? '',
    reqcontent: text,
    addreqflg: extra.open ? (1 as const) : (0 as const),
    addreqavatar: extra.images[0] ?? '',
    addreqavatar1: extra.images[1] ?? '',
    addreqavatar2: extra.images[2] ?? '',
    addreqreqcontent: extra.text.trim(),
  };
}
