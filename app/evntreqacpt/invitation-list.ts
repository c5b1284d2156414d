import { inject } from '@angular/core';
import type { CollegeEvent, EventKind } from '../../api/college';
import { same } from '../rules/codes';
import { type Criterion, eventCriteria } from '../rules/criteria';
import { takesApplications } from '../rules/event-terms';
import { listed } from '../rules/listed';
import type { Outcome } from '../services/errands';
import { ScriptProvider } from '../services/script.provider';
import { KindLoad } from '../shared/lists/kind-load';
import { MailReminder } from '../shared/lists/mail-reminder';
import { posterPictures } from '../shared/pictures/posters';
import { Confirm } from '../shared/sending/confirm';
import { type Change, SendChange, leaving } from '../shared/sending/send-change';

/** An event with what its card shows, worked out once. */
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
  private readonly sender = new SendChange(this.list);

  /** `ask` gets the server's answer for a kind. `Mail` tells that the e-mail address isn't confirmed. */
  constructor(
    private readonly ask: (kind: EventKind) => Promise<{ requestData?: CollegeEvent[]; Mail?: unknown }>,
  ) {}

  takesAnswers({ vntdt, enddt }: CollegeEvent): boolean {
    return takesApplications(vntdt, enddt, this.scrpt.newdate());
  }

  /** Shares or declines, once the user has confirmed it. */
  answer(event: CollegeEvent, message: string, post: () => Promise<Outcome>): Promise<void> {
    const ask = async () => {
      if (this.takesAnswers(event)) return this.confirm.ask({ header: 'Please Confirm', message });
      this.scrpt.presentToast('Seems to be Event Time has Elapsed!!');
      return false;
    };
    return this.send(event, { ask, post });
  }

  /** Sends what the user answers when asked about the event as it is now. */
  send<Given>(
    { vntid }: CollegeEvent,
    {
      ask,
      ...answer
    }: Pick<Change<Invitation, Given>, 'costs' | 'post'> & {
      ask: (event: Invitation) => Promise<Given | false | undefined>;
    },
  ): Promise<void> {
    // There is nothing to answer without an event.
    if (!(Number(vntid) > 0)) return Promise.resolve();
    const isIt = (event: Invitation) => same(event.vntid, vntid);
    return this.sender.send({
      ...answer,
      ask: (events) => ask(events.find(isIt)!),
      loader: 'Loading',
      thanks: 'Thanks for your Response.Will notify the same to Placement Officer...',
      ...leaving(this.list, isIt),
    });
  }

  private async invitations(kind: EventKind): Promise<Invitation[]> {
    const { requestData, Mail } = await this.ask(kind);
    if (!requestData && Mail) void this.mail.show();
    return listed(requestData).map((event) => ({
      ...event,
      criteria: eventCriteria(event),
      pictures: posterPictures(this.scrpt.stdvntpstr_imgs + event.vntid, event),
    }));
  }
}
