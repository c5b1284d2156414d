import { inject } from '@angular/core';
import type { CollegeEvent, EventKind } from '../../api/college';
import { passes } from '../rules/checks';
import { same } from '../rules/codes';
import { type Criterion, eventCriteria } from '../rules/criteria';
import { isCancelled, takesApplications } from '../rules/event-terms';
import { listed } from '../rules/listed';
import { ScriptProvider } from '../services/script.provider';
import { KindLoad } from '../shared/lists/kind-load';
import { MailReminder } from '../shared/lists/mail-reminder';
import { posterPictures } from '../shared/pictures/posters';
import { Confirm } from '../shared/sending/confirm';
import { type Preparation, Sender, type Task, notOpen, rowLeaves } from '../shared/sending/sender';

/** An event with the criteria and pictures of its card, which are built only once. */
export interface Invitation extends CollegeEvent {
  criteria: Criterion[];
  pictures: string[];
}

/** The invitations to one kind of event, which the user answers one at a time. */
export class InvitationList {
  private readonly scrpt = inject(ScriptProvider);
  private readonly confirm = inject(Confirm);
  private readonly mail = inject(MailReminder);

  readonly list = new KindLoad('cltrls', (kind: EventKind) => this.invitations(kind));
  private readonly sender = new Sender(this.list);
  /** True if the server lists nothing because the user hasn't confirmed the e-mail address. */
  private unconfirmed = false;

  /**
   * `ask` loads the invitations to one kind of event. `Mail` in its reply says that the user has to confirm the e-mail
   * address. `next` is the name of the list where the user finds an event after answering it.
   */
  constructor(
    private readonly ask: (kind: EventKind) => Promise<{ requestData?: CollegeEvent[]; Mail?: unknown }>,
    private readonly next: string,
  ) {}

  /** Reminds the user to confirm the e-mail address, if the list is empty because of that. */
  remind(): void {
    if (this.unconfirmed) void this.mail.show();
  }

  takesAnswers({ vntdt, enddt }: CollegeEvent): boolean {
    return takesApplications(vntdt, enddt, this.scrpt.newdate());
  }

  /** Declines an event, or shares it with the students, after the user has confirmed that. */
  answer(event: CollegeEvent, message: string, post: Task['post']): void {
    void this.send(event, async () => {
      const ahead = passes(this.scrpt, () => [
        [this.takesAnswers(event), 'Seems to be Event Time has Elapsed!!'],
      ]);
      return ahead && (await this.confirm.ask({ header: 'Please Confirm', message })) && { post };
    });
  }

  /** Sends an answer to an event. Gives true if it is done. Does nothing if the invitation names no event. */
  send({ vntid }: CollegeEvent, prepare: Preparation<Task>): Promise<boolean> {
    const isIt = (event: Invitation) => same(event.vntid, vntid);
    return this.sender.send(async () => {
      const task = Number(vntid) > 0 && (await prepare());
      return (
        task && {
          loader: 'Loading',
          thanks: 'Thanks for your Response.Will notify the same to Placement Officer...',
          ...rowLeaves(this.list, isIt, this.next),
          // The server may keep an event in the list that was cancelled meanwhile, for example while the user paid.
          why: notOpen(this.list, (one) => isIt(one) && !isCancelled(one)),
          ...task,
        }
      );
    });
  }

  private async invitations(kind: EventKind): Promise<Invitation[]> {
    const { requestData, Mail } = await this.ask(kind);
    this.unconfirmed = !requestData && !!Mail;
    return listed(requestData).map((event) => ({
      ...event,
      criteria: eventCriteria(event),
      pictures: posterPictures(this.scrpt.stdvntpstr_imgs + event.vntid, event),
    }));
  }
}
