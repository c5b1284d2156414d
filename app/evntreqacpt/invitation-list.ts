import { inject } from '@angular/core';
import type { CollegeEvent, EventKind } from '../../api/college';
import type { Digit } from '../../api/common';
import { same } from '../rules/codes';
import { type Criterion, eventCriteria } from '../rules/criteria';
import { takesApplications } from '../rules/event-terms';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { type Outcome, ScriptProvider } from '../services/script.provider';
import { ListLoad } from '../shared/lists/list-load';
import { MailReminder } from '../shared/lists/mail-reminder';
import { posterPictures } from '../shared/pictures/posters';
import { Confirm } from '../shared/sending/confirm';
import { type Turn, Turns } from '../shared/sending/turns';

/** An event with what its card shows, worked out once. */
export interface Invitation extends CollegeEvent {
  criteria: Criterion[];
  pictures: string[];
}

const first: EventKind = 'cltrls';

/** The invitations to one kind of event, which the user answers one at a time. */
export class InvitationList {
  private readonly scrpt = inject(ScriptProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly confirm = inject(Confirm);
  private readonly mail = inject(MailReminder);

  kind = first;
  readonly list = new ListLoad(() => this.invitations());
  readonly turns = new Turns();

  /** `ask` gets the server's answer for a kind. `Mail` tells that the e-mail address isn't confirmed. */
  constructor(
    private readonly ask: (kind: EventKind) => Promise<{ requestData?: CollegeEvent[]; Mail?: unknown }>,
  ) {}

  /** Each visit starts with the same kind. */
  enter(): Promise<boolean> {
    if (this.kind !== first) this.list.clear();
    this.kind = first;
    return this.list.load();
  }

  change(kind: EventKind): void {
    this.list.change(() => (this.kind = kind));
  }

  takesAnswers({ vntdt, enddt }: CollegeEvent): boolean {
    return takesApplications(vntdt, enddt, this.scrpt.newdate());
  }

  /** Shares or declines, once the user has confirmed it. */
  answer(event: CollegeEvent, message: string, post: () => Promise<Outcome>): Promise<void> {
    return this.turns.take(async (turn) => {
      if (!this.takesAnswers(event)) {
        return this.scrpt.presentToast('Seems to be Event Time has Elapsed!!');
      }
      if (!(await this.confirm.ask({ header: 'Please Confirm', message }))) return;
      await this.send(event.vntid, post, turn);
    });
  }

  /** What is answered leaves the list at once. */
  async send(id: Digit, post: () => Promise<Outcome>, turn: Turn): Promise<void> {
    if (!this.networkonline.requireOnline()) return;
    const thanks = 'Thanks for your Response.Will notify the same to Placement Officer...';
    if (!(await this.scrpt.carryOut('Loading', () => turn.reply(post()), thanks))) return;
    this.list.remove(({ vntid }) => same(vntid, id));
    void this.list.load();
  }

  private async invitations(): Promise<Invitation[] | undefined> {
    const { requestData, Mail } = await this.ask(this.kind);
    if (!requestData && Mail) void this.mail.show();
    return requestData?.map((event) => ({
      ...event,
      criteria: eventCriteria(event),
      pictures: posterPictures(this.scrpt.stdvntpstr_imgs + event.vntid, event),
    }));
  }
}
