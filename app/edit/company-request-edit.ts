/*
 * Loads a request to a company, lets the officer change its pictures, text and number of
 * participants, and posts the result. `editcrpvnt()` translates the stored names into the form's
 * fields, and `change()` translates them into the members that a post is sent with. In between,
 * `pclregister()` holds back the sending until the checks pass. Officer and event identify the
 * request both on loading and on sending.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import type { CompanyRequestChange, StoredCompanyRequest } from '../../api/company-requests';
import { passes } from '../rules/checks';
import { dayLater } from '../rules/dates';
import { digits, keeps } from '../rules/typed';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedOfficer } from '../services/sign-in';
import { TextField } from '../shared/fields/text-field';
import { LoadNote } from '../shared/lists/load-note';
import { RecordLoad } from '../shared/lists/record-load';
import { Actions } from '../shared/page/actions';
import { Header } from '../shared/page/header';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { freshPicture } from '../shared/pictures/fresh-picture';
import { FormSender } from '../shared/sending/form-sender';
import { RequestText } from '../shared/sending/request-text';
import { emptyChange } from './post-change';
import { type Slot, changedPictures, isFilled } from './slots';
import { StoredPictures } from './stored-pictures';
import { updateWords } from './update-words';

/**
 * These are the names under which such a request is stored. It is sent with `avatar`, `avatar1`
 * and `avatar2` instead, which `changedPictures()` assigns by position, so the order here must
 * match.
 */
const pictureNames = ['pclimg', 'pclimg1', 'pclimg2'] as const;

/** The form in which a placement officer changes a request to a company. */
@Component({
  selector: 'app-edit-company-request-edit',
  templateUrl: './company-request-edit.html',
  host: { class: 'view' },
  imports: [Actions, Header, IonButton, IonContent, LoadNote, RequestText, StoredPictures, TextField],
})
export class CompanyRequestEdit {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly sender = new FormSender();

  private readonly vntid = inject(PageLifecycle).parameters.vntid ?? '';
  /**
   * Entry n is the address for slot n, so this has to run through the same list as `slots` does in
   * `editcrpvnt()`.
   */
  protected readonly addresses = pictureNames.map((name) =>
    freshPicture(`${this.scrpt.pclrqst_imgs}${this.vntid}/${name}.png`),
  );
  protected readonly stored = new RecordLoad(() => this.editcrpvnt());

  protected slots: readonly Slot[] = [];
  protected reqcontent = '';
  protected nosts = '';

  protected readonly digits = digits;

  constructor() {
    void this.stored.load();
  }

  protected pclregister(): void {
    void this.sender.send(() => {
      // The text is trimmed before it is tested: one of nothing but spaces doesn't count, and then
      // a picture is required.
      const ready = passes(this.scrpt, () => [
        this.networkonline.onlineCheck,
        [
          this.slots.some(isFilled) || !!this.reqcontent.trim(),
          'Please Upload your poster or Enter Your Requirements',
        ],
        [keeps(this.nosts, digits), 'Please Enter Valid Total Number of Participants!', 'participants'],
      ]);
      // A failed check makes this false, so there is nothing to post.
      return (
        ready && { post: () => this.authService.mgspostData(this.change(), 'pclvntupd'), ...updateWords }
      );
    });
  }

  private async editcrpvnt(): Promise<StoredCompanyRequest> {
    const { plcphn, plcid } = storedOfficer();
    const question = { vntid: this.vntid, plcphn, plcid };
    const { vntData } = await this.authService.mgspostData(question, 'crpvntfulldetails');
    if (!vntData) throw new Error('The server has no such request');
    // Fills three slots even if the server has no pictures; `changedPictures()` reads three
    // entries and would fail on a shorter list.
    this.slots = pictureNames.map((name) => ({ picked: '', stored: vntData[name] ?? '' }));
    // The stored request says `reqcntnt`, while the change is sent with `reqcontent`.
    this.reqcontent = vntData.reqcntnt ?? '';
    // A count may arrive as a number, but the field edits text: 120 becomes '120', 0 stays '0',
    // and a missing count becomes empty.
    this.nosts = String(vntData.nosts ?? '');
    // Runs after the three fields are set, because the function reads them. `Object.assign` then
    // puts the result back into the form.
    const kept = this.sender.keep(() => {
      const { slots, reqcontent, nosts } = this;
      return { slots, reqcontent, nosts };
    });
    Object.assign(this, kept);
    return vntData;
  }

  private change(): CompanyRequestChange {
    const { plcphn, plcid } = storedOfficer();
    const pclreqsentdate = this.scrpt.newdate();
    // `reqctg` '1' has to come after `emptyChange()`, whose '2' stands for the broadcasts. The end
    // date is counted from the same value that is sent as `pclreqsentdate`, not from a second
    // reading of the clock.
    return {
      ...emptyChange(),
      ...changedPictures(this.slots),
      reqctg: '1',
      vntid: this.vntid,
      plcphn,
      plcid,
      reqcontent: this.reqcontent.trim(),
      nosts: this.nosts.trim(),
      pclreqsentdate,
      pclreqenddate: dayLater(pclreqsentdate),
    };
  }
}
