/*
 * Loads the profile of an event user and saves it row by row. Two tables drive this: `fields`
 * leads from the name of a row to the member of the record, and `typed` holds the rules of the
 * rows with typed text. A save goes through `vntsaving`, which posts added list names and checks
 * the value, and then through `vntsavefn`, which sends the whole profile with a mark for the row
 * that changed. Identity comes from the stored sign-in each time it is needed.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { addIcons } from 'ionicons';
import { accessibility, school } from 'ionicons/icons';
import type { EventProfile as Profile } from '../../api/events';
import { passes } from '../rules/checks';
import { mailAddress, webLink } from '../rules/typed';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { changeStoredUser, storedIdentity } from '../services/sign-in';
import { answerCheck } from '../shared/fields/form-field';
import { choiceText, genders, occupations, worksSomewhere } from '../shared/fields/person-choices';
import { LoadNote } from '../shared/lists/load-note';
import { Header } from '../shared/page/header';
import { ChoiceRow } from '../shared/profile/choice-row';
import { DateRow } from '../shared/profile/date-row';
import { MailNotice } from '../shared/profile/mail-notice';
import { OwnRecord } from '../shared/profile/own-record';
import { ProfileRows } from '../shared/profile/profile-rows';
import { emptyMail, linkLines, mailLines } from '../shared/profile/profile-texts';
import { TextRow, type TypedRow } from '../shared/profile/text-row';
import { DeleteAccount } from './delete-account';
import { NameList, specialNeeds } from './name-list';
import { NameRow } from './name-row';
import { linkedinRow, nameRow, organizationRow } from './person-rows';

/** The names under which the rows are saved, each with the member of the loaded profile that holds its value. */
const fields = {
  prtcpntnm: 'cusname',
  prtcpntemail: 'cusemail',
  prtcpntgndr: 'prtcpntgndr',
  prtcpntdbh: 'prtcpntdbh',
  prtcpntocptn: 'prtcpntocptn',
  nmorg: 'nmorg',
  lnkdyn: 'lnkdyn',
  wbst: 'wbst',
  qulfctn: 'qulfctn',
  dffrntlyabld: 'dffrntlyabld',
} as const;

/**
 * Only rows with typed text stand here; the rest, such as gender or birth date, have no entry and
 * so skip the text check. `satisfies` refuses a key that `fields` lacks, yet keeps the exact keys
 * for the template.
 */
const typed = {
  prtcpntnm: nameRow,
  prtcpntemail: {
    label: 'E-mail ID',
    fieldLabel: 'Email',
    picture: 'email',
    hint: 'E-mail ID ',
    type: 'email',
    limit: 50,
    needed: emptyMail,
    rule: mailAddress,
    lines: mailLines(50),
    refusal: ' Please check E-Mail Id ',
  },
  nmorg: organizationRow,
  lnkdyn: linkedinRow,
  wbst: {
    label: 'Website Link',
    picture: 'globe',
    hint: 'Website Link (if any)',
    type: 'url',
    limit: 80,
    rule: webLink,
    lines: linkLines,
    refusal: ' Please check Website Link ',
  },
} satisfies Partial<Record<keyof typeof fields, TypedRow>>;

/** The profile of somebody who goes to events, or organises them. Both need a complete one. */
@Component({
  selector: 'app-profile-event-profile',
  templateUrl: './event-profile.html',
  styleUrl: './profile.css',
  host: { class: 'view' },
  providers: [ProfileRows],
  imports: [ChoiceRow, DateRow, DeleteAccount, Header, IonContent, LoadNote, MailNotice, NameRow, TextRow],
})
export class EventProfile {
  private readonly server = inject(AuthServiceProvider);
  private readonly scrpt = inject(ScriptProvider);
  private readonly rows = inject(ProfileRows);

  protected readonly typed = typed;
  protected readonly genders = genders;
  protected readonly occupations = occupations;
  protected readonly worksSomewhere = worksSomewhere;
  protected readonly choiceText = choiceText;

  protected readonly profile = new OwnRecord(() => this.evntdetails());
  /**
   * Needs `server` to be set already, so it must stay below the injected fields. The identity is
   * read once here, whereas the list below reads it each time it asks the server.
   */
  protected readonly dsbltsData = specialNeeds(this.server, this.vntData);
  /**
   * Degree names come from the `mgspostData` endpoints, unlike the rest of this profile, which
   * uses `vntpostData`.
   */
  protected readonly qulfctnData = new NameList(
    'dgr',
    10,
    async () => (await this.server.mgspostData(this.vntData, 'qulfctndtl')).qulfctnData,
    (entry) => this.server.mgspostData(entry, 'addqulfctn'),
  );

  constructor() {
    addIcons({ accessibility, school });
    void this.profile.load();
  }

  private get vntData() {
    const { id: vntcusid, phone: cusphone } = storedIdentity('eventUser');
    return { vntcusid, cusphone };
  }

  private async evntdetails(): Promise<Profile | undefined> {
    return (await this.server.vntpostData(this.vntData, 'evntdetails')).vntDetails;
  }

  protected vntsaving(vntvar: keyof typeof fields): void {
    // Both lists post before the value is checked, so a name that the user has added goes out even
    // if this row is refused.
    this.dsbltsData.post();
    this.qulfctnData.post();
    const record = this.profile.record!;
    // Example: for `prtcpntnm` the table gives `cusname`, so the value is `record.cusname`.
    const vntvarc = record[fields[vntvar]];
    const isMail = vntvar === 'prtcpntemail';
    // The cast admits that a row may have no entry; `row` is then undefined.
    const row = (typed as Partial<Record<keyof typeof fields, TypedRow>>)[vntvar];
    // Somebody who never gave an e-mail address needn't now.
    const isFree = !row || (isMail && typeof vntvarc !== 'string');
    // An e-mail address that is null or undefined skips the check, but one that was typed and then
    // emptied is '', still a string, and is checked like any other.
    const fits = isFree || passes(this.scrpt, () => [answerCheck(row, vntvarc)]);
    if (!fits) return;
    // The row for the organization is hidden now, so it must not stay open.
    if (!worksSomewhere(record.prtcpntocptn)) this.rows.close('nmorg');
    // Only the e-mail row passes its value on as `mail`; with null, the change gets no
    // verification link.
    void this.vntsavefn(record, vntvar, isMail ? vntvarc : null);
  }

  private async vntsavefn(record: Profile, vntvar: keyof typeof fields, mail: string | null): Promise<void> {
    const { cusname, cusemail, prtcpntgndr, prtcpntdbh, prtcpntocptn } = record;
    const { nmorg, wbst, qulfctn, dffrntlyabld, lnkdyn } = record;
    // Each save sends the whole record as it stands, while `vntvar` and `vntvarc` tell which row
    // is meant and its value. The object is built once, before sending, so later edits to these
    // members don't alter it.
    const change = {
      prtcpntnm: cusname,
      vntvarc: record[fields[vntvar]],
      vntvar,
      prtcpntemail: cusemail,
      vntprfdt: this.scrpt.newdate(),
      prtcpntgndr,
      prtcpntdbh,
      ...this.vntData,
      prtcpntocptn,
      nmorg,
      wbst,
      qulfctn,
      dffrntlyabld,
      lnkdyn,
      link: mail ? this.server.verificationPage : undefined,
    };
    const post = () => this.server.vntpostData(change, 'vntprof');
    const saved = await this.rows.send(vntvar, { post, isDone: ({ vntprfData }) => vntprfData, mail });
    // The stored sign-in takes the new name only after the server has confirmed it. `cusname` was
    // read before the wait, so it is the name that was sent, not one typed since.
    if (saved && vntvar === 'prtcpntnm') changeStoredUser('eventUser', change.vntcusid, { cusname });
  }
}
