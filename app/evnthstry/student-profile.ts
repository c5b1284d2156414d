/*
 * Loads a student by phone number and shows the profile with its degrees. The list load calls
 * plcdetails, which returns the student for the list and puts the degrees into a field of their
 * own as a side effect. The template reads both, and turns them into lines with the functions from
 * student-facts.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import type { StudentDegree, StudentDetails } from '../../api/officers';
import { same, studentKindCodes } from '../rules/codes';
import { listed } from '../rules/listed';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { ListLoad } from '../shared/lists/list-load';
import { ListNote } from '../shared/lists/list-note';
import { Contact } from '../shared/page/contact';
import { Fact } from '../shared/page/fact';
import { Header } from '../shared/page/header';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { Unbroken } from '../shared/page/unbroken';
import { degreeFacts, schools } from './student-facts';

/** The profile of a student who has applied to an event, for its placement officer. */
@Component({
  selector: 'app-evnthstry-student-profile',
  templateUrl: './student-profile.html',
  styles: `
    .facts {
      margin-top: 10px;
    }

    a {
      color: var(--ion-color-primary-shade);
    }
  `,
  host: { class: 'view' },
  imports: [Contact, Fact, Header, IonContent, ListNote, Unbroken],
})
export class StudentProfile {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly mgsphn = inject(PageLifecycle).parameters.mgsphn ?? '';

  protected readonly students = new ListLoad(() => this.plcdetails());
  protected degrees: readonly StudentDegree[] = [];

  protected readonly degreeFacts = degreeFacts;
  protected readonly schools = schools;

  constructor() {
    this.students.loadOnEntry();
  }

  protected isDisabled({ stdctg }: StudentDetails): boolean {
    return same(stdctg, studentKindCodes.differentlyAbled);
  }

  /** Loads the student and the degrees. If only the degrees fail to load, the earlier ones stay, if there are any. */
  private async plcdetails(): Promise<StudentDetails[]> {
    const { mgsphn } = this;
    // The id isn't known yet, so the first question goes out with the phone number and an empty
    // mgsid. If this call fails, the whole load fails.
    const { stdData } = await this.authService.mgspostData({ mgsphn, mgsid: '' }, 'stdData');
    const students = listed(stdData);
    // Without a student there is no id to ask for degrees with.
    if (!students.length) return students;
    const question = { mgsphn, mgsid: students[0].mgsid };
    // A failure becomes undefined here, so the student still appears when the degrees can't be
    // loaded.
    const reply = await this.authService.mgspostData(question, 'stntsdataqlfn').catch(() => undefined);
    // A reply with an empty list does replace the earlier degrees; only a failed call keeps them.
    if (reply) this.degrees = listed(reply.stntsdata);
    return students;
  }
}
