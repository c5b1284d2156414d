/*
 * Loads a broadcast event into separate groups of form values (pictures, links, food, questions,
 * terms), checks them, and posts them as one record. `editvnt()` sets the groups and also a second
 * copy of the terms, which stays as loaded. `multiDate()` runs the checks against that copy and,
 * if they pass, has `change()` merge the groups over an empty record. The pictures are matched by
 * position throughout: names, addresses and slots share one order.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import type { StoredBroadcast } from '../../api/broadcasts';
import type { PostChange } from '../../api/company-requests';
import type { PostTerms } from '../../api/terms';
import { passes } from '../rules/checks';
import { same } from '../rules/codes';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedOfficer } from '../services/sign-in';
import { TextField } from '../shared/fields/text-field';
import { TickLine } from '../shared/fields/tick-line';
import { LoadNote } from '../shared/lists/load-note';
import { RecordLoad } from '../shared/lists/record-load';
import { Actions } from '../shared/page/actions';
import { Header } from '../shared/page/header';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { freshPicture } from '../shared/pictures/fresh-picture';
import { changedTerms, linkFault, pickStored, storedTerms } from '../shared/post-form/changes';
import { changedTermsChecks, linkChecks } from '../shared/post-form/checks';
import { FoodFields, noFood, servedFood } from '../shared/post-form/food-fields';
import { LinkFields, noLinks } from '../shared/post-form/link-fields';
import { OfferFields } from '../shared/post-form/offer-fields';
import { PayeeFields } from '../shared/post-form/payee-fields';
import { QuestionFields, noQuestions } from '../shared/post-form/question-fields';
import { isPaidEvent, noTerms } from '../shared/post-form/terms';
import { TicketFields } from '../shared/post-form/ticket-fields';
import { FormSender } from '../shared/sending/form-sender';
import { RequestText } from '../shared/sending/request-text';
import { emptyChange } from './post-change';
import { type Slot, changedPictures, isFilled } from './slots';
import { StoredPictures } from './stored-pictures';
import { updateWords } from './update-words';

/**
 * The order is the slot order, which `changedPictures()` relies on when it sends the first slot as
 * `avatar`, the second as `avatar1` and the third as `avatar2`. The names serve both as members of
 * the stored event and as file names.
 */
const pictureNames = ['avatar', 'avatar1', 'avatar2'] as const;

/**
 * The form in which an officer changes a broadcast event. The days, the venue, and whether it is free can't be changed.
 */
@Component({
  selector: 'app-edit-broadcast-edit',
  templateUrl: './broadcast-edit.html',
  host: { class: 'view' },
  imports: [
    Actions,
    FoodFields,
    Header,
    IonButton,
    IonContent,
    LinkFields,
    LoadNote,
    OfferFields,
    PayeeFields,
    QuestionFields,
    RequestText,
    StoredPictures,
    TextField,
    TickLine,
    TicketFields,
  ],
})
export class BroadcastEdit {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly sender = new FormSender();

  private readonly vntid = inject(PageLifecycle).parameters.vntid ?? '';
  /**
   * Built once, when the form is created, so `scrpt` and `vntid` must be declared above. Entry n
   * belongs to slot n.
   */
  protected readonly addresses = pictureNames.map((name) =>
    freshPicture(`${this.scrpt.stdvntpstr_imgs}${this.vntid}/${name}.png`),
  );
  protected readonly event = new RecordLoad(() => this.editvnt());

  protected jbid = '';
  protected slots: readonly Slot[] = [];
  protected reqcontent = '';
  protected links = noLinks();
  protected food = noFood();
  protected questions = noQuestions();
  protected terms = noTerms();
  /** The terms as they were loaded. The checks compare with them, because people may hold tickets. */
  protected stored: PostTerms = noTerms();

  /**
   * Wording for the payee fields, which the template passes on.
   */
  protected readonly payeeWords = {
    digits: 'Special Symbols or Unwanted Spaces are NOT Allowed.',
    different: 'Please Enter Matching Account Number.',
  };
  /**
   * A template reaches only members of its class, so the imported helpers and the global `Number`
   * are made available here.
   */
  protected readonly same = same;
  protected readonly isPaidEvent = isPaidEvent;
  protected readonly count = Number;

  constructor() {
    void this.event.load();
  }

  /**
   * Flips between 0 and 1. Whatever doesn't count as the same as 1, an empty value included,
   * becomes 1.
   */
  protected autoapprv(): void {
    this.terms.autoapprv = same(this.terms.autoapprv, 1) ? 0 : 1;
  }

  protected multiDate(): void {
    void this.sender.send(() => {
      // Each entry pairs a condition that must hold with the message for when it doesn't, some
      // with the name of a field. One picture, new or stored, is enough without a text, and a text
      // is enough without a picture.
      const ready = passes(this.scrpt, () => [
        this.networkonline.onlineCheck,
        [!!this.jbid, "Event Name can't be Empty", 'jbid'],
        [
          this.slots.some(isFilled) || !!this.reqcontent,
          'Please fill Event image or Event details',
          'reqcontent',
        ],
        ...linkChecks(this.links, linkFault, false),
        ...changedTermsChecks(this.terms, this.stored),
      ]);
      // If a check fails, the result is false and no errand is handed over. `change()` runs inside
      // `post`, so it reads the form when the sender calls it.
      return (
        ready && { post: () => this.authService.mgspostData(this.change(), 'plcPosterUpd'), ...updateWords }
      );
    });
  }

  private async editvnt(): Promise<StoredBroadcast> {
    const { plcphn, plcid } = storedOfficer();
    const question = { vntid: this.vntid, plcphn, plcid };
    const { vntData } = await this.authService.mgspostData(question, 'vntfulldetails');
    if (!vntData) throw new Error('The server has no such event');
    this.jbid = String(vntData.jbid ?? '');
    // Nothing is picked yet. A picture that the server doesn't name gives two empty texts, which
    // `isFilled()` takes for a free slot.
    this.slots = pictureNames.map((name) => ({ picked: '', stored: vntData[name] ?? '' }));
    this.reqcontent = vntData.reqcontent ?? '';
    this.links = pickStored(noLinks(), vntData);
    this.food = pickStored(noFood(), vntData);
    this.questions = pickStored(noQuestions(), vntData);
    this.terms = storedTerms(vntData);
    // A second call instead of a second reference to `this.terms`: `autoapprv()` writes into the
    // form's terms, and the comparison needs the values as loaded.
    this.stored = storedTerms(vntData);
    // `stored` is left out, so the terms to compare with stay those just loaded, whatever `keep()`
    // gives back. A new form field has to be added to both lists here, or it takes no part in the
    // keeping.
    const kept = this.sender.keep(() => {
      const { jbid, slots, reqcontent, links, food, questions, terms } = this;
      return { jbid, slots, reqcontent, links, food, questions, terms };
    });
    Object.assign(this, kept);
    return vntData;
  }

  private change(): PostChange {
    // Later spreads win, so `emptyChange()` must come first: it supplies the members that this
    // form has no value for, such as `reqctg` '2'. `servedFood()` follows `this.food` so that its
    // result replaces the raw choices.
    return {
      ...emptyChange(),
      ...changedPictures(this.slots),
      ...changedTerms(this.terms, this.stored),
      ...this.food,
      ...servedFood(this.food),
      ...this.links,
      ...this.questions,
      jbid: this.jbid,
      reqcontent: this.reqcontent,
      vntid: this.vntid,
      plcphn: storedOfficer().plcphn,
    };
  }
}
