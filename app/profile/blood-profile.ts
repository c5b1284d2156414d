/*
 * Loads the profile of the stored blood user and saves it one row at a time. `bldsaving` checks
 * the edited field, then `bldsavefn` posts the whole profile together with the name and value of
 * that field. The blood groups come by a request of their own, so their failure doesn't affect the
 * profile. `ProfileRows` is provided here, so this component and its children share which rows are
 * open.
 */
import { Component, inject, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import type { Digit } from '../../api/common';
import type { BloodUserProfile } from '../../api/profiles';
import { addresses, bloodAddressLine, hasPosition, partsOf } from '../rules/address';
import { passes } from '../rules/checks';
import { listed } from '../rules/listed';
import { mailAddress, profileLink, socialLink } from '../rules/typed';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { changeStoredUser, storedIdentity } from '../services/sign-in';
import type { Choice } from '../shared/fields/choice-field';
import { answerCheck } from '../shared/fields/form-field';
import { choiceText, genders, occupations, worksSomewhere } from '../shared/fields/person-choices';
import { LoadNote } from '../shared/lists/load-note';
import { Header } from '../shared/page/header';
import { AddressCard } from '../shared/profile/address-card';
import { ChoiceRow } from '../shared/profile/choice-row';
import { DateRow } from '../shared/profile/date-row';
import { MailNotice } from '../shared/profile/mail-notice';
import { OwnRecord } from '../shared/profile/own-record';
import { ProfileRows } from '../shared/profile/profile-rows';
import { emptyMail, linkLines, mailLines, partTexts } from '../shared/profile/profile-texts';
import { TextRow, type TypedRow } from '../shared/profile/text-row';
import { DeleteAccount } from './delete-account';
import { linkedinRow, nameRow, organizationRow } from './person-rows';

type BloodRecord = BloodUserProfile & { emailvalidator: Digit };
/**
 * Each name is a key of the record, the name of a row in `rows` and the `bldvar` that the server
 * gets, so it must be the same in all three places.
 */
type Field =
  | 'cusname'
  | 'cusemail'
  | 'cusdbh'
  | 'bldgrup'
  | 'cusgndr'
  | 'cusocptn'
  | 'nmorg'
  | 'lnkdyn'
  | 'fb'
  | 'instgrm'
  | 'cusaddress';

/**
 * How the typed fields look and what they accept. A field without an entry, such as `bldgrup`, is
 * saved without a check of its text. `satisfies` checks the names and shapes here but keeps the
 * exact keys for the template.
 */
const typed = {
  cusname: nameRow,
  cusemail: {
    label: 'Email',
    picture: 'email',
    type: 'email',
    limit: 50,
    rule: mailAddress,
    needed: emptyMail,
    lines: mailLines(50),
    refusal: ' Please check E-Mail Id ',
  },
  nmorg: { ...organizationRow, hint: 'Name of the Organization (Optional)' },
  lnkdyn: { ...linkedinRow, limit: 80 },
  fb: {
    label: 'Facebook Link',
    picture: 'facebook',
    hint: 'Facebook Link (Optional)',
    type: 'url',
    limit: 80,
    rule: socialLink,
    lines: linkLines,
    refusal: ' Please check Facebook Profile Link ',
  },
  instgrm: {
    label: 'Instagram ID',
    picture: 'instagram',
    hint: 'Instagram ID  (Optional)',
    rule: profileLink,
    refusal: ' Please check Instagram Profile Link ',
  },
} satisfies Partial<Record<Field, TypedRow>>;

/** The record that is sent while the profile isn't loaded yet. */
const unknown = {
  bldcusid: '',
  cusname: '',
  cusemail: '',
  emailvalidator: 0,
  cusdbh: '',
  cusgndr: '',
  cusocptn: '',
  fb: '',
  instgrm: '',
  lnkdyn: '',
  profiledited: '',
  bldgrup: '',
  nmorg: '',
  cusaddress: '',
  ...partsOf({}, ''),
  cushlng: '',
  cushlat: '',
};

/** The profile of somebody who gives blood, or asks for it. */
@Component({
  selector: 'app-profile-blood-profile',
  templateUrl: './blood-profile.html',
  styleUrl: './profile.css',
  host: { class: 'view' },
  providers: [ProfileRows],
  imports: [
    AddressCard,
    ChoiceRow,
    DateRow,
    DeleteAccount,
    Header,
    IonContent,
    LoadNote,
    MailNotice,
    TextRow,
  ],
})
export class BloodProfile {
  private readonly server = inject(AuthServiceProvider);
  private readonly scrpt = inject(ScriptProvider);
  private readonly rows = inject(ProfileRows);
  /**
   * A required query throws if it is read before the view exists, so it can be used while saving
   * but not in the constructor.
   */
  private readonly addressCard = viewChild.required(AddressCard);

  protected readonly typed = typed;
  protected readonly genders = genders;
  protected readonly occupations = occupations;
  protected readonly worksSomewhere = worksSomewhere;
  protected readonly choiceText = choiceText;
  protected readonly addresses = [
    {
      kind: 'Home',
      picture: 'home',
      names: addresses.Home,
      empty: 'Home Address Not Yet Mentioned.',
      texts: { ...partTexts, sbLclty: 'Area/Blocks' },
    },
  ];

  /**
   * Stays empty after a failed load, which is how `bldctglst` knows that it has to ask again.
   */
  protected bldctglstDatas: readonly Choice[] = [];
  protected readonly profile = new OwnRecord(() => this.blduser());

  constructor() {
    void this.profile.load();
    // The profile isn't awaited, so there may be no record yet when this request is built. It then
    // sends `unknown` instead.
    void this.bldctglst();
  }

  /**
   * Reads the stored identity anew for each request and gives it the property names that the
   * requests use.
   */
  private get bldData() {
    const { id: bldcusid, phone: cusphone } = storedIdentity('bloodUser');
    return { bldcusid, cusphone };
  }

  private async blduser(): Promise<BloodRecord | undefined> {
    return (await this.server.bldpostData(this.bldData, 'blduser')).userData;
  }

  /** Loads the blood groups. If that fails, they are loaded again when their row opens. */
  protected async bldctglst(): Promise<void> {
    if (this.bldctglstDatas.length) return;
    // A failed request becomes an empty list, so neither the constructor nor a row that calls this
    // has to handle an error.
    const groups = await this.server
      .bldpostData(this.profile.record ?? unknown, 'bldctglst')
      .then(({ shopyData }) => listed(shopyData))
      .catch(() => []);
    // The text serves as the value, too, so the record holds a blood group just as it is shown.
    this.bldctglstDatas = groups.map(({ bldgrptxt }) => ({ text: bldgrptxt, value: bldgrptxt }));
  }

  /**
   * Checks one field and starts its save. Call it only when the profile is loaded, because the `!`
   * below tests nothing at run time.
   */
  protected bldsaving(bldvar: Field): void {
    const record = this.profile.record!;
    // There is nothing to save.
    if (bldvar === 'cusaddress' && !hasAddress(record)) return this.rows.close(bldvar);
    const bldvarc = record[bldvar];
    const row = (typed as Partial<Record<Field, TypedRow>>)[bldvar];
    // The e-mail address may be emptied, although the field shows an error then.
    const isFree = !row || (bldvar === 'cusemail' && !bldvarc);
    // For `cusname` the address check holds at once and the answer is tested against its row. For
    // `bldgrup` no second check is added. For an emptied `cusemail` it is left out, so the empty
    // text goes through.
    const fits = passes(this.scrpt, () => [
      // The map may know the place, but no address of it.
      [bldvar !== 'cusaddress' || hasParts(record), ' Please check Address'],
      ...(isFree ? [] : [answerCheck(row, bldvarc)]),
    ]);
    if (!fits) return;
    // The line is built from the parts only after the check has made sure that there is at least
    // one.
    if (bldvar === 'cusaddress') record.cusaddress = bloodAddressLine(record);
    // The row for the organization is hidden now, so it must not stay open.
    if (!worksSomewhere(record.cusocptn)) this.rows.close('nmorg');
    void this.bldsavefn(record, bldvar, bldvarc);
  }

  private async bldsavefn(record: BloodRecord, bldvar: Field, bldvarc: string | null): Promise<void> {
    const { cusname, bldgrup, cusemail, cusgndr, cusdbh, cusocptn, nmorg, instgrm, lnkdyn, fb } = record;
    const { sbthrghfr, ...others } = partsOf(record, '');
    // Only a changed e-mail address that isn't empty gets a link for verification. In other saves
    // `link` stays undefined.
    const mail = bldvar === 'cusemail' ? bldvarc : null;
    // The values are copied before anything is sent, so typing during the request doesn't alter
    // it. An empty coordinate goes out as null.
    const change = {
      cusname,
      bldgrup,
      cusemail,
      profiledited: this.scrpt.newdate(),
      cusgndr,
      cusdbh,
      cusocptn,
      nmorg,
      instgrm,
      lnkdyn,
      fb,
      ...this.bldData,
      bldvarc,
      bldvar,
      cusaddress: record.cusaddress,
      sbthrghfr,
      cushlat: record.cushlat || null,
      cushlng: record.cushlng || null,
      ...others,
      link: mail ? this.server.verificationPage : undefined,
    };
    const post = () => this.server.bldpostData(change, 'bldprof');
    const thanks = this.addressCard().placeWarning(bldvar);
    const saved = await this.rows.send(bldvar, {
      post,
      // The save counts as done only if the answer says so in `bldprfData`; a reply alone isn't
      // enough.
      isDone: ({ bldprfData }) => bldprfData,
      mail,
      thanks,
    });
    // The stored user has a name of its own, which must follow the profile, but only once the
    // server has accepted the change.
    if (saved && bldvar === 'cusname') changeStoredUser('bloodUser', change.bldcusid, { cusname });
  }
}

/** Whether there is an address: typed or pinned now, or stored once. */
function hasAddress(record: BloodRecord): boolean {
  // With only a pin this is true while `hasParts` is false, so the save goes on to the message
  // about the address. With nothing at all the row just closes.
  return hasParts(record) || !!record.cusaddress || hasPosition(record.cushlat, record.cushlng);
}

/**
 * One filled part is enough; empty texts don't count.
 */
function hasParts(record: BloodRecord): boolean {
  return Object.values(partsOf(record, '')).some(Boolean);
}
