import { Injectable, inject } from '@angular/core';
import type { AlertInput, AlertOptions } from '@ionic/angular';
import type { Digit } from '../../../api/common';
import { passes } from '../../rules/checks';
import { same } from '../../rules/codes';
import { type PaymentMode, modeNames, paymentModes } from '../../rules/payment';
import { Alerts } from '../../services/alerts';
import { ScriptProvider } from '../../services/script.provider';
import { typedCode, typedMobile } from '../fields/typed-text';
import type { Outcome } from '../sending/errand';
import { Scan } from './scan';

/** What check-in needs from a page: how to recognise its guests, when to refuse them, and the words for it. */
export interface Door<Person> {
  phone: (person: Person) => Digit;
  id: (person: Person) => Digit;
  /** True if the code isn't the person's. Absent if the page doesn't know the codes: then the server compares them. */
  refuses?: (person: Person, otp: string) => boolean;
  /** True if the person is checked in already. */
  isIn: (person: Person) => boolean;
  /** Why a person can't be checked in, even with the right code; undefined if he can. */
  bars: (person: Person) => string | undefined;
  /** The question that the user confirms before the person is checked in. */
  question: (person: Person) => ArrivalQuestion;
  /** Sends the check-in to the server. */
  admit: (arrival: Arrival<Person>) => Promise<Outcome>;
  words: {
    /** Tells the user what to type. */
    typed: string;
    /** Says that nobody has the typed phone number. */
    unknownNumber: string;
    /** Says that nobody has the scanned code. */
    unknownCode: string;
    admitted: string;
    /** The messages for the server's reasons to refuse. */
    refusals?: Record<string, string>;
    /** The messages for a refusal without a reason: the code is wrong. */
    wrongCode?: Record<CodeWay, string>;
  };
}

export interface ArrivalQuestion {
  lines: string[];
  button: string;
  /** True if the person still has to pay. The user can then choose the payment mode. */
  owes?: boolean;
}

/** How the code is entered: typed, or scanned from the person's phone. */
export type CodeWay = 'typed' | 'scanned';

export interface Arrival<Person> {
  person: Person;
  /** The attendance code that the person has shown. */
  otp: string;
  way: CodeWay;
  /** When the code was shown, in milliseconds since the app was opened. */
  since: number;
  /** How the person has paid at the door; empty if he hasn't, or if the user has chosen no mode. */
  mode: PaymentMode | '';
}

/** The list of people who may come. */
export interface Expected<Person> {
  readonly people: readonly Person[];
  /**
   * Loads the list again if the decision about the person who shows this code needs it. Gives false if it can't be
   * loaded; the user has been told then.
   */
  renewFor: (isIt: (person: Person) => boolean, otp: string, door: Door<Person>) => Promise<boolean>;
  /** The phone number and the code that were typed for a person who isn't checked in yet. */
  readonly entry: { number: string; otp: string };
}

/** Finds the person who is to be checked in, by a typed phone number and code, or by a scanned code. */
@Injectable({ providedIn: 'root' })
export class CheckIn {
  private readonly alerts = inject(Alerts);
  private readonly scrpt = inject(ScriptProvider);
  private readonly scanner = inject(Scan);

  /** Asks for a phone number and a code. Gives undefined if the user closes the alert. */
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
    // Selects the whole text, so that the next guest's digits replace the last one's.
    const select = ({ target }: Event) => (target as HTMLInputElement).select();
    // The check that is running after a tap on "OK"; a second tap waits for the same one.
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
    const question: AlertOptions = {
      header: 'OTP Verify',
      message: words.typed,
      cssClass: 'loads',
      inputs: [field('number', 'Phone Number', typedMobile), field('otp', 'OTP', typedCode)],
      buttons: [{ text: 'OK', handler: () => (taking ??= take().finally(() => (taking = undefined))) }],
    };
    await this.alerts.show(question, (alert) => {
      // Focuses the phone number, because people are waiting in line; unless the user is typing already.
      if (!alert.querySelector('input:focus')) alert.querySelector('input')?.focus();
    });
    return arrival;
  }

  /** Scans a person's QR code. It holds the six digits of the entry code, followed by the person's id. */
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

  /**
   * Has the user confirm the check-in. `chosen` is the payment mode that is selected at first. Gives the payment mode,
   * which may be empty; undefined if the user cancels.
   */
  async confirm(
    { lines, button, owes }: ArrivalQuestion,
    chosen?: PaymentMode | '',
  ): Promise<PaymentMode | '' | undefined> {
    const { role, data } = await this.alerts.show<PaymentMode>({
      header: 'Verified',
      // A name may contain line breaks, which could add a false line to the alert.
      message: lines.map((line) => line.replace(/\s+/g, ' ')).join('\n'),
      backdropDismiss: false,
      inputs: paymentModes
        .filter(() => owes)
        .map((value) => ({ type: 'radio', label: modeNames[value], value, checked: value === chosen })),
      buttons: [{ text: 'CANCEL', role: 'cancel' }, button],
    });
    return role === 'cancel' ? undefined : (data?.values ?? '');
  }
}
