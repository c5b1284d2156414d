/*
 * Offers a button that opens a form for one additional request, and hands the entered images and
 * text to the parent through a two-way model. The component keeps no copy: each change replaces
 * the parent's value with a new object. extraMembers then turns that value into the members of a
 * request record.
 */
import { Component, ElementRef, Injector, afterNextRender, inject, model } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { trashOutline } from 'ionicons/icons';
import { RequestForm } from '../shared/sending/request-form';

/** A request for something that isn't in the list of the shop or professional. */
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
    :host {
      display: block;
    }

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
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /**
   * addreqonchng runs on a click, outside the injection context, so afterNextRender needs the
   * injector passed to it.
   */
  private readonly injector = inject(Injector);

  readonly extra = model.required<Extra>();

  constructor() {
    addIcons({ trashOutline });
  }

  /** Opens or removes the form, and scrolls it into view, because it is below the last item. */
  protected addreqonchng(): void {
    // Starts from noExtra both ways, so removing the form discards its images and text, and
    // opening it again shows it empty.
    this.extra.set({ ...noExtra, open: !this.extra().open });
    const show = () => this.host.scrollIntoView({ block: 'nearest', behavior: 'smooth' });
    // The form enters the page only with the next rendering; scrolling earlier would go by the old
    // height.
    afterNextRender({ read: show }, { injector: this.injector });
  }

  protected change(part: Partial<Extra>): void {
    // A new object, because a signal doesn't notice a change inside the old one.
    this.extra.set({ ...this.extra(), ...part });
  }
}

/** The members of a request record for the extra request. */
export function extraMembers({ open, images, text }: Extra) {
  // An open form without content still gives the flag 1. Images after the third are left out.
  return {
    addreqflg: open ? (1 as const) : (0 as const),
    addreqavatar: images[0] ?? '',
    addreqavatar1: images[1] ?? '',
    addreqavatar2: images[2] ?? '',
    addreqreqcontent: text.trim(),
  };
}
