import { Injectable, inject } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';
import type { Digit } from '../../../api/common';
import { ScriptProvider } from '../../services/script.provider';

export interface ReasonQuestion {
  header?: string;
  message: string;
  /** What is said when there is no reason. */
  empty: string;
  /** What is said to more than 200 characters, where there is a limit. */
  long?: string;
  /** The id of what it is about: what was typed is there again when it is asked for the same once more. */
  about: Digit;
}

/** Asks why something is denied or cancelled. */
@Injectable({ providedIn: 'root' })
export class AskReason {
  private readonly alerts = inject(AlertController);
  private readonly scrpt = inject(ScriptProvider);
  private readonly typed = new Map<string, string>();

  /** The reason. The question stays until there is one; nothing when the user thinks better. */
  async ask({ header, message, empty, long, about }: ReasonQuestion): Promise<string | undefined> {
    let reason: string | undefined;
    const name = message + about;
    const take = (answer: { reason?: string }) => {
      const text = answer.reason?.trim() ?? '';
      const fault = !text ? empty : text.length > 200 ? long : undefined;
      if (fault) this.scrpt.presentToast(fault);
      else reason = text;
      return !fault;
    };
    const alert = await this.alerts.create({
      header,
      message,
      inputs: [
        {
          name: 'reason',
          type: 'textarea',
          value: this.typed.get(name),
          attributes: {
            'aria-label': 'Reason',
            onInput: ({ target }: Event) => this.typed.set(name, (target as HTMLTextAreaElement).value),
          },
        },
      ],
      buttons: ['No', { text: 'Yes', handler: take }],
    });
    await alert.present();
    await alert.onDidDismiss();
    return reason;
  }
}
