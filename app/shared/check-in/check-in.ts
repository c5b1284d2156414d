import { Injectable, inject } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';
import type { Digit } from '../../../api/common';
import { passes } from '../../rules/checks';
import { same } from '../../rules/codes';
import { type PaymentMode, modeNames, paymentModes } from '../../rules/payment';
import type { Outcome } from '../../services/errands';
import { ScriptProvider } from '../../services/script.provider';
import { Scan } from './scan';

/** Where people come in: how the page knows them, and what it says and does then. */
export interface Door<Person> {
  phone: (person: Person) => string;
  id: (person: Person) => Digit;
  /** Whether the page knows the person's code and it is another one; elsewhere the server judges. */
  refuses?: (person: Person, otp: string) => boolean;
  /** Why somebody stays out who has shown the right code. */
  bars: (person: Person) => string | undefined;
  /** What the user looks at before letting the person in. */
  question: (person: Person) => ArrivalQuestion;
  /** Tells the server. */
  admit: (arrival: Arrival<Person>) => Promise<Outcome>;
  words: {
    /** What is to be typed. */
    typed: string;
    /** Nobody has the typed number. */
    unknownNumber: string;
    /** Nobody has the scanned code. */
    unknownCode: string;
    admitted: string;
    /** For the server's reasons. */
    refusals: Record<string, string>;
  };
}

export interface ArrivalQuestion {
  lines: string[];
  button: string;
  /** Whether the person still has to pay, and says how. */
  owes?: boolean;
}

/** The code is typed, or scanned from the person's phone. */
export type CodeWay = 'typed' | 'scanned';

export interface Arrival<Person> {
  person: Person;
  /** The attendance code that the person has shown. */
  otp: string;
  way: CodeWay;
  /** How the person has paid at the door. */
  mode: PaymentMode | '';
}

/** Finds those who come to an event or to donate, by a typed number and code or by the scanned code. */
@Injectable({ providedIn: 'root' })
export class CheckIn {
  private readonly alerts = inject(AlertController);
  private readonly scrpt = inject(ScriptProvider);
  private readonly scanner = inject(Scan);

  /** Nothing when the user leaves the question. */
  async typed<Person>(
    people: readonly Person[],
    { phone, refuses, words }: Door<Person>,
  ): Promise<Arrival<Person> | undefined> {
    let arrival: Arrival<Person> | undefined;
    const take = ({ number, otp }: { number: string; otp: string }): boolean => {
      const person = people.find((one) => phone(one) === number);
      const right = passes(this.scrpt, [
        [number.length === 10, 'Phone Number should be 10 Digits'],
        [!!person, words.unknownNumber],
        [otp.length === 6, 'OTP Number should be 6 Digits'],
        [!person || !refuses?.(person, otp), 'Please Enter the Valid OTP'],
      ]);
      if (right && person) arrival = { person, otp, way: 'typed', mode: '' };
      return right;
    };
    const alert = await this.alerts.create({
      header: 'OTP Verify',
      message: words.typed,
      inputs: [
        { name: 'number', type: 'tel', placeholder: 'Phone Number', attributes: { maxlength: 10 } },
        { name: 'otp', type: 'tel', placeholder: 'OTP', attributes: { maxlength: 6 } },
      ],
      buttons: [{ text: 'OK', handler: take }],
    });
    await alert.present();
    await alert.onDidDismiss();
    return arrival;
  }

  /** The code holds six digits and then the person's id. */
  async scanned<Person>(
    people: readonly Person[],
    { id, refuses, words }: Door<Person>,
  ): Promise<Arrival<Person> | undefined> {
    const text = await this.scanner.scan();
    if (!text) return undefined;
    const [otp, userid] = [text.slice(0, 6), text.slice(6)];
    const person = userid ? people.find((one) => same(id(one), userid)) : undefined;
    if (person && !refuses?.(person, otp)) return { person, otp, way: 'scanned', mode: '' };
    this.scrpt.presentToast(words.unknownCode);
    return undefined;
  }

  /** Shows who has come, for the user to confirm. The answer is how the person has paid; nothing when the user cancels. */
  async confirm({ lines, button, owes }: ArrivalQuestion): Promise<PaymentMode | '' | undefined> {
    let answer: PaymentMode | '' | undefined;
    const alert = await this.alerts.create({
      header: 'Verified',
      message: lines.join('\n'),
      backdropDismiss: false,
      inputs: owes ? paymentModes.map((value) => ({ type: 'radio', label: modeNames[value], value })) : [],
      buttons: [
        { text: 'CANCEL', role: 'cancel' },
        {
          text: button,
          handler: (mode?: PaymentMode) => {
            if (owes && !passes(this.scrpt, [[!!mode, 'Please Select Payment Method']])) return false;
            answer = (owes && mode) || '';
            return true;
          },
        },
      ],
    });
    await alert.present();
    await alert.onDidDismiss();
    return answer;
  }
}
