/*
 * Shows a student's own profile as rows and saves one row at a time. The rows edit the loaded
 * record in place. For a save, mgssaving lets isBlank end it early or checks refuse it; then
 * valueOf completes the record, change builds the request around it, and the rows send it. The ID
 * card and the visibility have their own ways, saveIdCard and toggleTwo, to the same server call.
 * Because change copies much of the record into the request, whatever updates the record for a
 * save must run before it.
 */
import { Component, inject, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import {
  accessibility,
  book,
  calendarOutline,
  construct,
  language,
  ribbonOutline,
  school,
} from 'ionicons/icons';
import type { CollegeProfileApi, StudentChange } from '../../api/college-profile';
import type { Digit } from '../../api/common';
import { hasPosition, studentAddressLine } from '../rules/address';
import { type Check, passes } from '../rules/checks';
import { same, studentKindCodes } from '../rules/codes';
import { type Rule, collegeMail, digits, keeps, percentage, personName } from '../rules/typed';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { changeStoredUser, storedIdentity } from '../services/sign-in';
import { courses, languages, skills } from '../shared/college/ability';
import { IdCard } from '../shared/college/id-card';
import { answerCheck } from '../shared/fields/form-field';
import { ListLoad } from '../shared/lists/list-load';
import { ListNote } from '../shared/lists/list-note';
import { LoadNote } from '../shared/lists/load-note';
import { Header } from '../shared/page/header';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { AddressCard } from '../shared/profile/address-card';
import { ChoiceRow } from '../shared/profile/choice-row';
import { DateRow } from '../shared/profile/date-row';
import { MailNotice } from '../shared/profile/mail-notice';
import { OwnRecord } from '../shared/profile/own-record';
import { ProfileRows } from '../shared/profile/profile-rows';
import { emptyMail, emptyName, mailLines, nameLines } from '../shared/profile/profile-texts';
import { TextRow, type TypedRow } from '../shared/profile/text-row';
import { VisibilitySwitch, type VisibilityWords } from '../shared/profile/visibility-switch';
import { saveAgain } from '../shared/sending/errand';
import { Sender } from '../shared/sending/sender';
import { AbilityRow } from './ability-row';
import { BacklogCard } from './backlog-card';
import { DeleteAccount } from './delete-account';
import { specialNeeds } from './name-list';
import { NameRow } from './name-row';
import { SchoolCard } from './school-card';
import { StudentDegrees } from './student-degrees';
import {
  type School,
  type StudentRecord,
  addressesOf,
  backlogChecks,
  percentParts,
  schools,
  settleBacklogs,
  studentRecord,
} from './student-record';

const { differentlyAbled, transgender } = studentKindCodes;

/** The rows by the names under which they are saved. */
type Field =
  | keyof typeof typed
  | 'mgsdbh'
  | 'msgndr'
  | 'dffrntlyabld'
  | 'language'
  | 'skllst'
  | 'courses'
  | 'hmaddrs'
  | 'praddrs'
  | 'hstryrrs'
  | School['prcnt' | 'yrpsng'];

/**
 * Stricter than for other users, because companies see the name: each dot and each blank must stand before a letter.
 */
const ownName: Rule = { ...personName, fits: (text) => /^[a-z]+([. ][a-z]+)*$/i.test(text) };

/**
 * Each key is at once the name of a row and a member of the record, which is why checks can read
 * record[name]. With satisfies, the keys stay literal for the type Field; an annotation as
 * Record<string, TypedRow> would widen them to any string.
 */
const typed = {
  mgsname: {
    label: 'Name',
    picture: 'user',
    capitals: true,
    needed: emptyName,
    rule: ownName,
    lines: nameLines,
    refusal: 'Please check Name ',
  },
  mgsemail: {
    label: 'Email ID',
    picture: 'email',
    type: 'email',
    needed: emptyMail,
    rule: collegeMail,
    lines: mailLines(64),
    refusal: ' Please check E-Mail Id ',
  },
} satisfies Record<string, TypedRow>;

/**
 * In each half, the text, the button and the question belong to a profile that is in this state
 * and may leave it, whereas done tells that the state has just been reached.
 */
const visibility: VisibilityWords = {
  heading: 'Profile Status:',
  visible: {
    text: 'Your Profile is active and visible to Companies!!\nYou may now receive new requests from Companies!!',
    button: 'Deactivate',
    question: 'Your Profile will not be visible to Companies until you Activate!! Do you want to continue?',
    done: 'Your Profile is Activated!!',
  },
  hidden: {
    text: 'Your Profile is not active also not visible to Companies!!\nYou will not receive any new requests from Companies!!',
    button: 'Activate',
    question: 'Your Profile will be visible to Companies!! Do you want to continue?',
    done: 'Your Profile is Deactivated!!',
  },
};

/**
 * The word shown is also the value saved, so a new wording would change the stored data too.
 */
const genders = ['Female', 'Male'].map((text) => ({ text, value: text }));

/** The profile of a student. Companies choose by what stands here. */
@Component({
  selector: 'app-profile-student-profile',
  templateUrl: './student-profile.html',
  styleUrl: './profile.css',
  host: { class: 'view' },
  providers: [ProfileRows],
  imports: [
    AbilityRow,
    AddressCard,
    BacklogCard,
    ChoiceRow,
    DateRow,
    DeleteAccount,
    Header,
    IdCard,
    IonContent,
    IonIcon,
    ListNote,
    LoadNote,
    MailNotice,
    NameRow,
    SchoolCard,
    StudentDegrees,
    TextRow,
    VisibilitySwitch,
  ],
})
export class StudentProfile {
  private readonly server = inject(AuthServiceProvider);
  private readonly scrpt = inject(ScriptProvider);
  /**
   * Provided by this component itself, so which rows are open is kept for this one profile.
   */
  private readonly rows = inject(ProfileRows);
  /**
   * Needed by every save, even of rows that are no address, because change and mgssaving both ask
   * this card. Reading it while the card is not in the view throws.
   */
  private readonly addressCard = viewChild.required(AddressCard);
  private readonly lifecycle = inject(PageLifecycle);
  /**
   * The ID card is not one of the rows, so it is sent apart from them.
   */
  private readonly picture = new Sender();

  /**
   * A template reads only members of its class, hence these copies of module constants.
   */
  protected readonly typed = typed;
  protected readonly visibility = visibility;
  protected readonly schools = schools;
  protected readonly genders = genders;
  protected readonly same = same;
  protected readonly students = studentKindCodes;
  /**
   * The value of line is the name under which the address is saved, and the prefix begins the
   * record's members for its parts: "hm" leads to hmaddrs, hmlat and hmlng. These names must match
   * those that isBlank, checks and valueOf use.
   */
  protected readonly addresses = [
    {
      kind: 'Home',
      picture: 'home',
      names: { prefix: 'hm', line: 'hmaddrs', lat: 'hmlat', lng: 'hmlng' },
      empty: 'Home Address Not Yet Mentioned.',
      texts: { sbthrghfr: 'Flat/Door no.' },
    },
    {
      kind: 'Prefered',
      picture: 'suitcase',
      names: { prefix: 'pr', line: 'praddrs', lat: 'prlat', lng: 'prlng' },
      empty: 'Prefered Address Not Yet Mentioned.',
      texts: { thrghfr: 'Street address/Road' },
    },
  ] as const;

  protected readonly profile = new OwnRecord(() => this.stddetails());
  /**
   * A request of its own, separate from the profile's, though both replies call their content
   * stntsdata.
   */
  protected readonly degrees = new ListLoad(
    async () => (await this.server.mgspostData(this.stdData, 'stntsdataqlfn')).stntsdata,
    '',
  );
  /**
   * The keys must equal the row names in Field, because abilityOf finds the list of a row by them.
   */
  protected readonly abilities = {
    language: languages(this.server),
    skllst: skills(this.server),
    courses: courses(this.server),
  };
  protected readonly dsbltsData = specialNeeds(this.server, { vntcusid: '', cusphone: '' });

  /** A part of the ID card's address. With a new number, the browser loads the picture again. */
  private stdrandom = Math.random();

  constructor() {
    // SchoolCard uses ribbon-outline and calendar-outline without registering them itself, so they
    // must stay in this list.
    addIcons({ accessibility, book, calendarOutline, construct, language, ribbonOutline, school });
    // Loads at each entry, because the page for a single degree changes the profile.
    this.lifecycle.onEntry(() => {
      // Both loads start at once, and neither waits for the other.
      void this.profile.load();
      void this.degrees.load();
    });
  }

  private get stdData() {
    const { id: mgsid, phone: mgsphn } = storedIdentity('student');
    return { mgsid, mgsphn };
  }

  /**
   * Usable only once the profile has loaded. Before that it gives undefined despite its type, and
   * reading a member of it throws.
   */
  private get record(): StudentRecord {
    return this.profile.record!;
  }

  private async stddetails(): Promise<StudentRecord | undefined> {
    const { stntsdata } = await this.server.mgspostData(this.stdData, 'stntsdata');
    // A reply without data gives undefined instead of a record. Each load builds a new record, in
    // which the typed parts of the percentages start empty.
    return stntsdata && studentRecord(stntsdata);
  }

  /**
   * The stored idcardimg only decides whether there is a picture. The address is made of the
   * student's id and the random number, so without a new number it would stay the same after an
   * upload.
   */
  protected get idCard(): string | undefined {
    const { std_pro_pic } = this.scrpt;
    return this.record.idcardimg
      ? `${std_pro_pic}${this.stdData.mgsid}/idcardimg.png?random+=${this.stdrandom}`
      : undefined;
  }

  /** True if the row for the disability shows. While the row is open, it stays even if it is emptied. */
  protected showsNeed({ stdctg, dffrntlyabld }: StudentRecord): boolean {
    const isOpen = this.rows.isOpen('dffrntlyabld');
    // A transgender student sees the row even when it is empty. A differently abled one sees it if
    // it has a text or is open, and for other kinds it stays hidden.
    return same(stdctg, transgender) || (same(stdctg, differentlyAbled) && (!!dffrntlyabld || isOpen));
  }

  protected async saveIdCard(image: string): Promise<void> {
    this.tellAdditions();
    // The new image is passed as an extra because the record still holds the old one.
    const change = this.change('idcardimg', image, { idcardimg: image });
    await this.picture.send(() => ({
      post: () => this.server.mgspostData(change, 'fysprof'),
      isDone,
      long: true,
      // Not set earlier, because change copies idcardimg from the record into every request, and
      // another save would then carry an image that is not stored yet.
      done: () => (this.record.idcardimg = image),
      thanks: 'Record Saved Successfully',
      unknown: saveAgain,
    }));
    // Must wait for the sending to end; with an earlier change the browser could fetch the
    // previous picture under the new address.
    this.stdrandom = Math.random();
  }

  protected async mgssaving(varnm: Field): Promise<void> {
    this.tellAdditions();
    // Stands before the checks, so that a row which was opened and left empty closes without a
    // complaint.
    if (this.isBlank(varnm)) return this.rows.close(varnm);
    if (!passes(this.scrpt, () => this.checks(varnm))) return;
    // Taken before the waiting below, so the stored user gets the name that was sent, even if the
    // record changes meanwhile.
    const { mgsname, mgsemail } = this.record;
    const { mgsid } = this.stdData;
    const mail = varnm === 'mgsemail' ? mgsemail : undefined;
    // Only a change of the mail address carries the link to the verification page.
    const link = mail ? { link: this.server.verificationPage } : {};
    // The argument valueOf runs before the body of change. The request therefore holds what
    // valueOf has just updated, such as the acronym or the emptied backlog answers.
    const change = this.change(varnm, this.valueOf(varnm), link);
    // Sends the change built above, so a repeated call carries the same content and time.
    const post = () => this.server.mgspostData(change, 'fysprof');
    const thanks = this.addressCard().placeWarning(varnm);
    const saved = await this.rows.send(varnm, { post, isDone, mail, thanks });
    if (saved && varnm === 'mgsname') changeStoredUser('student', mgsid, { mgsname });
    // Loads the profile again, because the server has made one text of the list. A hidden page does that at its next
    // entry.
    if (saved && this.abilityOf(varnm) && this.lifecycle.isShown) await this.profile.load();
  }

  private abilityOf(varnm: Field) {
    return varnm in this.abilities ? this.abilities[varnm as keyof typeof this.abilities] : undefined;
  }

  /** Sends what the user has added to the lists, with each save, without waiting for the answer. */
  private tellAdditions(): void {
    this.dsbltsData.post();
    for (const ability of Object.values(this.abilities)) ability.tell();
  }

  /** True if there is nothing to save, because the row is unchanged or was never filled in. */
  private isBlank(varnm: Field): boolean {
    if (this.abilityOf(varnm)?.isUntouched) return true;
    if (varnm === 'hmaddrs') return !isPinned(this.record, 'hm');
    if (varnm === 'praddrs') return !isPinned(this.record, 'pr');
    // Finds a school by its percentage only. A year of passing finds none, counts as not blank and
    // is saved.
    const school = Object.values(schools).find(({ prcnt }) => prcnt === varnm);
    if (!school) return false;
    const { prcnt, percent, decimal } = school;
    // With both parts empty, a stored "0.00" is blank and the row just closes. A stored "78.50" is
    // not: its emptied parts go on to the checks, which refuse them.
    return !this.record[percent] && !this.record[decimal] && !percentParts(this.record[prcnt]);
  }

  private checks(varnm: Field): Check[] {
    const { record } = this;
    const { skllst, courses } = this.abilities;
    // Rows of typed text carry their own rule and refusal, so they need no case below.
    if (varnm in typed) {
      const name = varnm as keyof typeof typed;
      return [answerCheck(typed[name], record[name])];
    }
    switch (varnm) {
      case 'dffrntlyabld':
        // A text is required only of the differently abled kind; others may save the row empty.
        return [
          [
            !same(record.stdctg, differentlyAbled) || !!record.dffrntlyabld,
            ' Please check Differently Abled ',
          ],
        ];
      case 'skllst':
        // Two separate checks: at least one entry, and the limit that the list sets itself.
        return [[!!skllst.chosen.length, 'Please Select Any Skillset!!'], skllst.limit()];
      case 'courses':
        return [[!!courses.chosen.length, 'Please Select Any Course!!'], courses.limit()];
      case 'hstryrrs':
        return backlogChecks(record);
      // The map may know the place, but no address of it.
      case 'hmaddrs':
        return [[!!studentAddressLine(record, 'hm'), ' Please check Address']];
      case 'praddrs':
        return [[!!studentAddressLine(record, 'pr'), ' Please check Address']];
      case 'xllprcnt':
        return [[isPercentage(record.xllpercent, record.xlldecimal), 'Please check 12th Percentage ']];
      case 'xprcnt':
        return [[isPercentage(record.percent, record.decimal), 'Please check 10th Percentage ']];
      // The language, the gender, the birth date and the years of passing, among others, are saved
      // without a check.
      default:
        return [];
    }
  }

  /**
   * The value to save for a row that has passed its checks. Also updates the members of the record that follow from it.
   */
  private valueOf(varnm: Field): StudentChange['varc'] {
    const { record } = this;
    switch (varnm) {
      case 'language':
        // The readable text goes to lng in the record, whereas the request gets what take()
        // returns. The two lists below keep their text under the row's own name.
        record.lng = this.abilities.language.text;
        return this.abilities.language.take();
      case 'skllst':
      case 'courses':
        record[varnm] = this.abilities[varnm].text;
        return this.abilities[varnm].take();
      case 'mgsname':
        // The first five characters, so "Anita Rao" gives "Anita". It travels beside the name, as
        // a member of its own in the request.
        record.acronym = record.mgsname.slice(0, 5);
        break;
      case 'hstryrrs':
        // Answering "yes" sets crntlrrprsntdg and ttlnmbrrs to null. The value returned is still
        // the answer itself; the emptied members travel through change.
        settleBacklogs(record);
        break;
      case 'hmaddrs':
        record.hmaddrs = studentAddressLine(record, 'hm');
        break;
      case 'praddrs':
        record.praddrs = studentAddressLine(record, 'pr');
        break;
      case 'xllprcnt':
        // Joins the typed parts: "78" and "5" give "78.5", and an empty decimal gives "78.00".
        record.xllprcnt = `${record.xllpercent}.${record.xlldecimal || '00'}`;
        break;
      case 'xprcnt':
        record.xprcnt = `${record.percent}.${record.decimal || '00'}`;
        break;
    }
    // Reached by the cases that break and by rows without a case. A null member is sent as an
    // empty text.
    return record[varnm] ?? '';
  }

  /**
   * Puts the value of one row together with the members that go along with every save. Here more
   * is spread last, so its members win over those of the record, as the new image does in
   * saveIdCard.
   */
  private change(
    varnm: Field | 'idcardimg',
    varc: StudentChange['varc'],
    more: Partial<StudentChange>,
  ): StudentChange {
    const { record } = this;
    const { crntlrrprsntdg, hstrybcklg, ttlnmbrrs } = record;
    const { idcardimg, acronym = '', prcnttill, prcntntrcv, dffrntlyabld } = record;
    return {
      mgsprfdt: this.scrpt.newdate(),
      varnm,
      varc,
      crntlrrprsntdg,
      hstrybcklg,
      ttlnmbrrs,
      ...this.stdData,
      ...addressesOf({ ...record, ...this.addressCard().untyped(varnm) }),
      idcardimg,
      acronym,
      prcnttill,
      prcntntrcv,
      hgstdgrprcnt: '',
      dffrntlyabld,
      ...more,
    };
  }

  /** Asks for another visibility, and gives the one that the server has answered. */
  protected readonly toggleTwo = async (varc: '0' | '1'): Promise<Digit | undefined> => {
    const change = { varnm: 'active' as const, varc, ...this.stdData, mgsprfdt: this.scrpt.newdate() };
    const { fysprfData } = await this.server.mgspostData(change, 'fysprof');
    // Falls back to the requested value if the reply has data but no active member. Without data
    // the result is undefined.
    return fysprfData && (fysprfData.active ?? varc);
  };
}

/**
 * A save counts as done if the reply has fysprfData, the same member that toggleTwo looks for.
 */
function isDone({ fysprfData }: CollegeProfileApi['fysprof']['reply']): unknown {
  return fysprfData;
}

function isPercentage(percent: string, decimal: string): boolean {
  // The whole part must be filled in; keeps alone decides about the decimal part.
  return !!percent && keeps(percent, percentage) && keeps(decimal, digits);
}

/** Whether there is an address: pinned now, or stored once, perhaps without a position. */
function isPinned(record: StudentRecord, prefix: 'hm' | 'pr'): boolean {
  // A position without an address line counts as pinned. Such a row is therefore not closed as
  // blank, but refused by checks with a message.
  return !!studentAddressLine(record, prefix) || hasPosition(record[`${prefix}lat`], record[`${prefix}lng`]);
}
