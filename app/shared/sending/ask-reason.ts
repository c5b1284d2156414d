import { Injectable, inject } from '@angular/core';
import type { Digit } from '../../../api/common';
import { joined } from '../../rules/texts';
import { Alerts } from '../../services/alerts';
import { ScriptProvider } from '../../services/script.provider';

export interface ReasonQuestion {
  header?: string;
  message: string;
  /** Says below the message who gets the reason, and what else the user should know. */
  note?: string;
  /** The toast for an empty reason. */
  empty: string;
  /** The toast for more than 200 characters. Without it, there is no limit. */
  long?: string;
  /** The id of the order or post that the question is about. If it is asked again, the text typed before is there. */
  about: Digit;
}

/** Asks why something is denied or cancelled. */
@Injectable({ providedIn: 'root' })
export class AskReason {
  private readonly alerts = inject(Alerts);
  private readonly scrpt = inject(ScriptProvider);
  private readonly typed = new Map<string, string>();

  /** Gives the reason, or undefined if the user cancels. The alert stays open until the reason is valid. */
  async ask({ header, message, note, empty, long, about }: ReasonQuestion): Promise<string | undefined> {
    let reason: string | undefined;
    const name = message + about;
    const take = (answer: { reason?: string }) => {
      const text = answer.reason?.trim() ?? '';
      const fault = !text ? empty : text.length > 200 ? long : undefined;
      if (fault) this.scrpt.presentToast(fault);
      else reason = text;
      return !fault;
    };
    await this.alerts.show({
      header,
      message: joined([message, note], '\n\n'),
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
    return reason;
  }
}
