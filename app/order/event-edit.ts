/*
 * Loads one event of the signed-in organiser, lets its texts, pictures and terms be edited, and
 * sends the changes. The record from the server is split in two: the event itself, which the
 * fields change directly, and its terms, held once as edited and once as stored. Checks and the
 * update compare these two copies, so the stored one must stay untouched while the form is open.
 * Saving runs the checks first and builds a request only if they pass.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import type { Organised } from '../../api/organisers';
import type { PostTerms } from '../../api/terms';
import { passes } from '../rules/checks';
import { same } from '../rules/codes';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedUser } from '../services/sign-in';
import { TextField } from '../shared/fields/text-field';
import { TickLine } from '../shared/fields/tick-line';
import { LoadNote } from '../shared/lists/load-note';
import { RecordLoad } from '../shared/lists/record-load';
import { Actions } from '../shared/page/actions';
import { Header } from '../shared/page/header';
import { Leaving } from '../shared/page/leaving';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { RedirectHome } from '../shared/page/redirect-home';
import { freshPicture } from '../shared/pictures/fresh-picture';
import { ImageSource } from '../shared/pictures/image-source';
import { PictureSlots } from '../shared/pictures/picture-slots';
import { changedTerms, linkFault, linkLines, organised, storedTerms } from '../shared/post-form/changes';
import { changedTermsChecks, linkChecks } from '../shared/post-form/checks';
import { LinkFields } from '../shared/post-form/link-fields';
import { OfferFields } from '../shared/post-form/offer-fields';
import { PayeeFields } from '../shared/post-form/payee-fields';
import { QuestionFields } from '../shared/post-form/question-fields';
import { isPaidEvent } from '../shared/post-form/terms';
import { TicketFields } from '../shared/post-form/ticket-fields';
import { saveAgain } from '../shared/sending/errand';
import { FormSender } from '../shared/sending/form-sender';
import { RequestText } from '../shared/sending/request-text';

/**
 * The position in this list links a picture slot to its field: pictures gives the sources in this
 * order, and choosePicture turns a slot's number back into the name.
 */
const pictureNames = ['avatar', 'avatar1', 'avatar2'] as const;

/** The form in which an organiser changes an event. The days, the venue, and whether it is free can't be changed. */
@Component({
  selector: 'app-order-event-edit',
  templateUrl: './event-edit.html',
  host: { class: 'view' },
  imports: [
    Actions,
    RedirectHome,
    Header,
    IonButton,
    IonContent,
    LinkFields,
    LoadNote,
    OfferFields,
    PayeeFields,
    PictureSlots,
    QuestionFields,
    RequestText,
    TextField,
    TickLine,
    TicketFields,
  ],
})
export class EventEdit {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly source = inject(ImageSource);
  private readonly sender = new FormSender();

  protected readonly vntid = inject(PageLifecycle).parameters.vntid;
  /** The event's texts, pictures, links and questions, as the organiser is changing them. */
  protected readonly vntpstrData = new RecordLoad(() => this.editvnt());
  /**
   * Both copies are unset until editvnt has received an event, in spite of their types. Whatever
   * reads them, such as leastClasses and hasOffer, has to wait for the record.
   */
  protected terms!: PostTerms;
  private stored!: PostTerms;

  protected readonly linkLines = linkLines;
  protected readonly payeeWords = {
    different: 'Bank Account Number And Confirm Bank Account Number are Not Same.',
  };
  protected readonly offerWords = {
    till: 'Offer valid Till:',
    discount: 'Discount Type:',
    percentage: 'Discount Percentage:',
    price: 'Discount Price:',
  };
  protected readonly same = same;
  protected readonly isPaidEvent = isPaidEvent;

  constructor() {
    inject(Leaving).askOnceDirty();
    inject(PageLifecycle).onEntry(() => {
      // Runs at each entry to the page. Once there is a record it isn't loaded again, so coming
      // back doesn't overwrite what the organiser has typed; without one, the next entry tries
      // again.
      if (this.vntid && !this.vntpstrData.record) void this.vntpstrData.load();
    });
  }

  protected get leastClasses(): number {
    // Taken from the stored terms, not the edited ones, so the minimum doesn't move while the
    // organiser changes the form.
    return Number(this.stored.prcclss);
  }

  /** True if the stored event has an early-bird offer. Its kind is fixed then, because people may have used it. */
  protected get hasOffer(): boolean {
    return !!this.stored.ffrtyp;
  }

  /** The picture sources. In the record, a stored picture is only its own name ("avatar"), a new one is a data URL. */
  protected pictures(event: Organised): string[] {
    // For event 12, the value "avatar1" in the field avatar1 becomes the address ending in
    // "12/avatar1.png". Any other value, a data URL or an empty one, is passed on as it is.
    return pictureNames.map((name) =>
      event[name] === name
        ? freshPicture(`${this.scrpt.vntpstr_imgs}${this.vntid}/${name}.png`)
        : event[name],
    );
  }

  protected choosePicture(event: Organised, place: number): void {
    const name = pictureNames[place];
    // Falsy while the slot is empty, so the label for removing is only handed over when there is a
    // picture.
    const remove = event[name] && 'Remove this Image';
    void this.source.choose((image) => (event[name] = image), { remove });
  }

  protected autoapprv(): void {
    // The stored flag may be text or a number, hence the comparison with same. After the first tap
    // it is a number.
    this.terms.autoapprv = same(this.terms.autoapprv, 1) ? 0 : 1;
  }

  protected updateEvent(event: Organised): void {
    void this.sender.send(() => {
      // A picture or a description is enough, but one of them is needed. The terms are checked
      // against the stored ones, so these checks need a loaded event.
      const ready = passes(this.scrpt, () => [
        this.networkonline.onlineCheck,
        [!!event.vntname, "Event Name can't be Empty", 'vntname'],
        [!!event.avatar || !!event.reqcontent, 'Please fill Event image or Event details', 'reqcontent'],
        ...linkChecks(event, linkFault, false),
        ...changedTermsChecks(this.terms, this.stored),
      ]);
      // Later members win: the changed terms override fields of the same name in the event, and
      // the id and phone number override both. This is a shallow copy, so replacing a field of the
      // event afterwards doesn't alter what is sent.
      const change = {
        ...event,
        ...changedTerms(this.terms, this.stored),
        vntid: this.vntid ?? '',
        cusphone: storedUser('eventUser')?.cusphone ?? '',
      };
      // If a check has failed, the sender gets the falsy result instead of a request.
      return (
        ready && {
          post: () => this.authService.vntpostData(change, 'vntdetailsupd'),
          loader: 'Updating...',
          long: true,
          thanks: 'Updated Sucessfully',
          unknown: saveAgain,
        }
      );
    });
  }

  private async editvnt(): Promise<Organised | undefined> {
    const { cusphone = '', vntcusid = '' } = storedUser('eventUser') ?? {};
    const question = { vntid: this.vntid ?? '', cusphone, vntcusid };
    const { vntData } = await this.authService.vntpostData(question, 'vntfulldetails');
    // Leaves before the terms are touched, so a reply without an event doesn't disturb them.
    if (!vntData) return undefined;
    this.terms = storedTerms(vntData);
    // Converted a second time on purpose. With one shared object, each edit would change the
    // stored terms too, and no difference would be found.
    this.stored = storedTerms(vntData);
    // The terms have to be set before this call, because the function passed in reads them. The
    // stored terms are not taken from what was kept: they stay as the server has just sent them,
    // so kept edits are compared with the present state.
    const kept = this.sender.keep(() => ({ event: this.vntpstrData.record, terms: this.terms }));
    this.terms = kept.terms;
    // The fresh event is used only if no edited one was kept.
    return kept.event ?? organised(vntData);
  }
}
