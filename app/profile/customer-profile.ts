/*
 * Shows signed-in customers their profile and saves it one row at a time. The kind is chosen once,
 * from the stored sign-in, and supplies the differing texts, the loading and the saving. Each save
 * method reads its value from the loaded record, checks it and hands it to `cusproupdu`, which
 * adds the date and the address parts and lets `ProfileRows` send the change. The visibility
 * switch bypasses the rows: it posts directly and returns the result to its caller.
 */
import { Component, inject, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import type { Digit } from '../../api/common';
import type { CustomerChange } from '../../api/profiles';
import { type AddressKind, addressLine, addressParts, addresses, hasPosition } from '../rules/address';
import { passes } from '../rules/checks';
import { mailAddress, personName } from '../rules/typed';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { signedInKind, storedIdentity } from '../services/sign-in';
import { answerCheck } from '../shared/fields/form-field';
import { LoadNote } from '../shared/lists/load-note';
import { Header } from '../shared/page/header';
import { AddressCard } from '../shared/profile/address-card';
import { MailNotice } from '../shared/profile/mail-notice';
import { OwnRecord } from '../shared/profile/own-record';
import { ProfileRows } from '../shared/profile/profile-rows';
import { mailLines, nameLines, partTexts } from '../shared/profile/profile-texts';
import { TextRow, type TypedRow } from '../shared/profile/text-row';
import { VisibilitySwitch, type VisibilityWords } from '../shared/profile/visibility-switch';
import { type CustomerRecord, customerKinds } from './customer-kinds';
import { DeleteAccount } from './delete-account';

/** The profile of a customer of shops or of professionals. */
@Component({
  selector: 'app-profile-customer-profile',
  templateUrl: './customer-profile.html',
  styleUrl: './profile.css',
  host: { class: 'view' },
  providers: [ProfileRows],
  imports: [AddressCard, DeleteAccount, Header, IonContent, LoadNote, MailNotice, TextRow, VisibilitySwitch],
})
export class CustomerProfile {
  private readonly server = inject(AuthServiceProvider);
  private readonly scrpt = inject(ScriptProvider);
  private readonly rows = inject(ProfileRows);
  private readonly addressCard = viewChild.required(AddressCard);

  /**
   * Must stay above the fields that read it, since initialisers run in order. The assertion holds
   * only while a customer of one of the two kinds is signed in; for another kind `find` gives
   * undefined and the next line throws.
   */
  protected readonly kind = customerKinds.find(({ user }) => user === signedInKind())!;
  protected readonly phone = storedIdentity(this.kind.user).phone;
  protected readonly visibility = visibilityWords(this.kind.others);

  protected readonly name: TypedRow = {
    label: 'Name',
    picture: 'user',
    hint: 'Enter Your Name',
    capitals: true,
    rule: personName,
    lines: nameLines,
    refusal: 'Please check Customer Name ',
  };
  protected readonly mail: TypedRow = {
    label: 'Mail ID',
    fieldLabel: this.kind.mailLabel,
    picture: 'email',
    hint: 'Enter Your Email Id',
    blank: 'E-Mail ID',
    type: 'email',
    rule: mailAddress,
    lines: mailLines(50),
    refusal: 'Please check Customer Email-ID ',
  };
  protected readonly addresses = [
    {
      kind: 'Home',
      picture: 'home',
      names: addresses.Home,
      empty: 'Home Address Not Yet Mentioned.',
      texts: { ...partTexts, sbLclty: 'Area/Blocks' },
    },
    {
      kind: 'Work',
      picture: 'suitcase',
      names: addresses.Work,
      empty: 'Work Address Not Yet Mentioned.',
      texts: partTexts,
    },
    {
      kind: 'Other',
      picture: 'home',
      names: addresses.Other,
      empty: 'Other Address Not Yet Mentioned.',
      texts: partTexts,
    },
  ] as const;

  protected readonly profile = new OwnRecord(() => this.kind.details(this.server));

  constructor() {
    void this.profile.load();
  }

  /**
   * Asserts that the profile has been loaded. A caller that runs earlier gets undefined and fails
   * at the first member it reads.
   */
  private get record(): CustomerRecord {
    return this.profile.record!;
  }

  protected saveName(): void {
    const { cusname } = this.record;
    if (passes(this.scrpt, () => [answerCheck(this.name, cusname)])) void this.cusproupdu('cusname', cusname);
  }

  protected saveMail(): void {
    const { mail } = this.record;
    if (passes(this.scrpt, () => [answerCheck(this.mail, mail)])) {
      // The address goes in twice: once as the value to save, and once as `mail`, which makes
      // `cusproupdu` add the verification page.
      void this.cusproupdu(this.kind.mailName, mail, mail);
    }
  }

  protected saveAddress(kind: AddressKind): void {
    const { prefix, line, lat, lng } = addresses[kind];
    const text = addressLine(this.record, prefix);
    const isPinned = hasPosition(this.record[lat], this.record[lng]);
    const fits = passes(this.scrpt, () => [
      [isPinned, `Pin Your Location For ${kind} address and Save`],
      // The map may know the place, but no address of it.
      [!!text, ' Please check Address'],
    ]);
    if (!fits) return;
    // Written only after the checks have passed, so a refused address leaves the former line in
    // the record.
    this.record[line] = text;
    void this.cusproupdu(line, text);
  }

  /** Asks for another visibility of the mobile number, and gives the one that the server has answered. */
  protected readonly toggleTwocus = async (value: '0' | '1'): Promise<Digit | undefined> => {
    const { userData } = await this.kind.save(this.server, this.change('phnvsbl', value));
    // A reply without `userData` gives undefined, that is, no new state. If the reply has
    // `userData` but no `phnvsbl`, the requested value counts: asking for '1' then gives '1'.
    return userData && (userData.phnvsbl ?? value);
  };

  private async cusproupdu(varnm: string, varb: string | null, mail?: string | null): Promise<void> {
    // Only a save of a non-empty e-mail address carries the link. The name and address rows pass
    // no `mail`, so theirs is undefined.
    const link = mail ? this.server.verificationPage : undefined;
    // Built once, outside `post`, so that a repeated `post` would send the same date and values
    // even if the record had been edited meanwhile.
    const change = { ...this.change(varnm, varb), link };
    const post = () => this.kind.save(this.server, change);
    const thanks = this.addressCard().placeWarning(varnm);
    await this.rows.send(varnm, { post, isDone: ({ userData }) => userData, mail, thanks });
  }

  private change(varnm: string, varb: string | null): CustomerChange {
    // Each change carries the address parts, also one of the name or the visibility. What the
    // address card returns for this row takes precedence over the record, because the later spread
    // wins.
    const places = addressParts({ ...this.record, ...this.addressCard().untyped(varnm) });
    return { usrprfdt: this.scrpt.newdate(), varnm, varb, ...places };
  }
}

function visibilityWords(others: string): VisibilityWords {
  return {
    heading: 'Mobile Number Visibility',
    visible: {
      text: 'Do you wish to Hide your Mobile Number?',
      button: 'Hide',
      question: `Your Mobile Number will not be Visible to ${others} until you Activate Visibility!!. Do you want to continue?`,
      done: `Your Mobile Number Visible to ${others}!!`,
    },
    hidden: {
      text: 'Do you want Visible your Mobile Number?',
      button: 'Visible',
      question: `Your Mobile Number will be Visible to ${others}!!. Do you want to continue?`,
      done: `Your Mobile Number not Visible to ${others}!!`,
    },
  };
}
