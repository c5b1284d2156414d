import { Component, DestroyRef, computed, inject, input, model } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import type { Digit } from '../../../api/common';
import { same } from '../../rules/codes';
import { Alerts } from '../../services/alerts';
import { Confirm } from '../sending/confirm';
import { ProfileRows } from './profile-rows';

/** The texts for one of the two states. */
interface StateWords {
  text: string;
  /** The button that leads to the other state. */
  button: string;
  /** The question before the state changes. */
  question: string;
  /** The message after a change to this state. */
  done: string;
}

export interface VisibilityWords {
  heading: string;
  visible: StateWords;
  hidden: StateWords;
}

/** A button that shows something of the user to others, or hides it. The new state is what the server answers. */
@Component({
  selector: 'app-visibility-switch',
  template: `
    <h2>{{ words().heading }}</h2>
    <div class="line">
      <p>{{ now().text }}</p>
      <ion-button fill="outline" [disabled]="rows.isSending('visibility')" (click)="toggle()">{{
        now().button
      }}</ion-button>
    </div>
  `,
  styles: `
    /* Large letters put the button below the text. */
    .line {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
      gap: 12px;
    }

    p {
      flex: 1 1 9em;
      margin: 0;
      line-height: 1.4;
      white-space: pre-line;
    }

    ion-button {
      flex: none;
      min-height: 44px;
      margin: 0;
      --border-radius: 10px;
    }
  `,
  host: { class: 'card' },
  imports: [IonButton],
})
export class VisibilitySwitch {
  readonly words = input.required<VisibilityWords>();
  /** "1" while it shows. */
  readonly value = model.required<Digit | null | undefined>();
  /** Sends another value, and gives the one that the server has answered; nothing when it has refused. */
  readonly send = input.required<(value: '0' | '1') => Promise<Digit | undefined>>();

  protected readonly rows = inject(ProfileRows);
  private readonly page = inject(DestroyRef);
  private readonly confirm = inject(Confirm);
  private readonly alerts = inject(Alerts);

  protected readonly now = computed(() => this.wordsFor(this.value()));

  protected async toggle(): Promise<void> {
    const wanted = same(this.value(), 1) ? '0' : '1';
    if (!(await this.confirm.ask({ header: 'Confirm', message: this.now().question }))) return;
    const reply = await this.rows.send('visibility', {
      post: async () => ({ value: await this.send()(wanted) }),
      isDone: ({ value }) => value !== undefined,
    });
    if (!reply || this.page.destroyed) return;
    this.value.set(reply.value);
    const message = this.wordsFor(reply.value).done;
    await this.alerts.show({ header: 'Success', message, buttons: ['Ok'] });
  }

  private wordsFor(value: Digit | null | undefined): StateWords {
    return same(value, 1) ? this.words().visible : this.words().hidden;
  }
}
