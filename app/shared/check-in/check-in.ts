import { Injectable, inject } from '@angular/core';
import type { AlertInput } from '@ionic/angular';
import { AlertController } from '@ionic/angular/alert-controller';
import type { Digit } from '../../../api/common';
import { passes } from '../../rules/checks';
import { same } from '../../rules/codes';
import { type PaymentMode, modeNames, paymentModes } from '../../rules/payment';
import { ScriptProvider } from '../../services/script.provider';
import { typedCode, typedMobile } from '../fields/typed-text';
import type { Outcome } from '../sending/errand';
import { Scan } from './scan';

/** Where people come in: how the page knows them, and what it says and does then. */
export interface Door<Person> {
  phone: (person: Person) => Digit;
  id: (person: Person) => Digit;
  /** Whether the page knows the person's code and it is another one; elsewhere the server judges. */
  refuses?: (person: Person, otp: string) => boolean;
  /** Whether the person has been let in before. */
  isIn: (person: Person) => boolean;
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
    refusals?: Record<string, string>;
    /** Where the server gives no reason: it doesn't know the code. */
    wrongCode?: Record<CodeWay, string>;
  };
}

export interface ArrivalQuestion {
  lines: string[];
  button: string;
  /** Whether the person still has to pay, and may say how. */
  owes?: boolean;
}

/** The code is typed, or scanned from the person's phone. */
export type CodeWay = 'typed' | 'scanned';

export interface Arrival<Person> {
  person: Person;
  /** The attendance code that the person has shown. */
  otp: string;
  way: CodeWay;
  /** When the code was shown, in milliseconds since the app was opened. */
  since: number;
  /** How the person has paid at the door; empty also when nobody has said how. */
  mode: PaymentMode | '';
}

/** Those who may come, as the page knows them. */
export interface Expected<Person> {
  readonly people: readonly Person[];
  /**
   * Asks for the people anew, unless they are recent enough to judge the one who shows this code. Gives false when they don't
   * come; the user has heard why then.
   */
  renewFor: (isIt: (person: Person) => boolean, otp: string, door: Door<Person>) => Promise<boolean>;
  /** What has been typed for somebody who isn't in yet. */
  readonly entry: { number: string; otp: string };
}

/** Finds those who come to an event or to donate, by a typed number and code or by the scanned code. */
@Injectable({ providedIn: 'root' })
export class CheckIn {
  private readonly alerts = inject(AlertController);
  private readonly scrpt = inject(ScriptProvider);
  private readonly scanner = inject(Scan);

  /** Nothing when the user leaves the question. */
  async typed<Person>(expected: Expected<Person>, door: Door<Person>): Promise<Arrival<Person> | undefined> {
    const { entry } = expected;
    const { phone, refuses, words } = door;
    let arrival: Arrival<Person> | undefined;
    const take = async (): Promise<boolean> => {
      const { number, otp } = entry;
      const isIt = (one: Person) => same(phone(one), number);
      const since = performance.now();
      if (number.length === 10 && !(await expected.renewFor(isIt, otp, door))) return false;
      const person = expected.people.find(isIt);
      const right = passes(this.scrpt, () => [
        [number.length === 10, 'Phone Number should be 10 Digits'],
        [!!person, words.unknownNumber],
        [otp.length === 6, 'OTP Number should be 6 Digits'],
        [!person || !refuses?.(person, otp), 'Please Enter the Valid OTP'],
      ]);
      if (right && person) arrival = { person, otp, way: 'typed', since, mode: '' };
      return right;
    };
    // The next guest's digits take the place of the last one's.
    const select = ({ target }: Event) => (target as HTMLInputElement).select();
    // A second tap waits for the answer to the first.
    let taking: Promise<boolean> | undefined;
    const field = (
      name: keyof typeof entry,
      placeholder: string,
      read: (field: HTMLInputElement) => string,
    ): AlertInput => ({
      name,
      type: 'tel',
      placeholder,
      value: entry[name],
      attributes: {
        onInput: ({ target }: Event) => (entry[name] = read(target as HTMLInputElement)),
        onFocus: select,
        onClick: select,
      },
    });
    const alert = await this.alerts.create({
      header: 'OTP Verify',
      message: words.typed,
      inputs: [field('number', 'Phone Number', typedMobile), field('otp', 'OTP', typedCode)],
      buttons: [{ text: 'OK', handler: () => (taking ??= take().finally(() => (taking = undefined))) }],
    });
    await alert.present();
    // People wait in a row: the number can be typed at once, unless the user types already.
    if (!alert.querySelector('input:focus')) alert.querySelector('input')?.focus();
    await alert.onDidDismiss();
    return arrival;
  }

  /** The code holds six digits and then the person's id. */
  async scanned<Person>(
    expected: Expected<Person>,
    door: Door<Person>,
  ): Promise<Arrival<Person> | undefined> {
    const text = await this.scanner.scan();
    if (!text) return undefined;
    const [otp, userid] = [text.slice(0, 6), text.slice(6)];
    const isIt = (one: Person) => !!userid && same(door.id(one), userid);
    const since = performance.now();
    if (!(await expected.renewFor(isIt, otp, door))) return undefined;
    const person = expected.people.find(isIt);
    if (person && !door.refuses?.(person, otp)) return { person, otp, way: 'scanned', since, mode: '' };
    this.scrpt.presentToast(door.words.unknownCode);
    return undefined;
  }

  /** Shows who has come, for the user to confirm. The answer is how the person has paid; nothing when the user cancels. */
  async confirm({ lines, button, owes }: ArrivalQuestion): Promise<PaymentMode | '' | undefined> {
    let answer: PaymentMode | '' | undefined;
    const alert = await this.alerts.create({
      header: 'Verified',
      // A name may hold line breaks, and would write lines of its own.
      message: lines.map((line) => line.replace(/\s+/g, ' ')).join('\n'),
      backdropDismiss: false,
      inputs: paymentModes
        .filter(() => owes)
        .map((value) => ({ type: 'radio', label: modeNames[value], value })),
      buttons: [
        { text: 'CANCEL', role: 'cancel' },
        {
          text: button,
          handler: (mode?: PaymentMode) => {
            answer = (owes && mode) || '';
          },
        },
      ],
    });
    await alert.present();
    await alert.onDidDismiss();
    return answer;
  }
}
