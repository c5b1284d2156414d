import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import type { Applicant } from '../../api/officers';
import { accountCodes, same } from '../rules/codes';
import { questionsOf } from '../rules/event-terms';
import { modeLogo } from '../rules/payment';
import { ScriptProvider } from '../services/script.provider';
import { GuestCard } from '../shared/check-in/guest-card';
import { Picture } from '../shared/pictures/picture';
import { type Group, applicantState } from './applicants.rules';

/** The card of a student who has applied to an event, or has yet to respond. The officer's buttons go inside. */
@Component({
  selector: 'app-applicant-card',
  templateUrl: './applicant-card.html',
  styleUrl: './applicant-card.css',
  imports: [GuestCard, Picture],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ApplicantCard {
  private readonly scrpt = inject(ScriptProvider);

  readonly applicant = input.required<Applicant>();
  /** The group in which the student is listed. */
  readonly group = input.required<Group>();
  /** Asks for the student's profile. */
  readonly open = output();

  protected readonly gone = computed((): readonly [string, string] | undefined => {
    const { usractive, mgsid } = this.applicant();
    const notice = 'Student Account seems to be Deleted.';
    return same(usractive, accountCodes.deleted) ? [`Student ID : ${mgsid}`, notice] : undefined;
  });
  protected readonly questions = computed(() => questionsOf(this.applicant()));
  /** The state of the application. Only the groups "All" and "Approved" show it, because it differs there. */
  protected readonly state = computed(() =>
    ['allsts', 'pprvsts'].includes(this.group()) ? applicantState(this.applicant()) : '',
  );
  protected readonly mode = computed(() =>
    this.group() === 'allsts' ? undefined : modeLogo(this.applicant().pymtmd),
  );
  /** The URL of the payment screenshot. Of a deleted account it is needed only to decide about the payment. */
  protected readonly proof = computed(() => {
    const { scrnsht, vntid, mgsid } = this.applicant();
    const shown = this.mode() && scrnsht && (!this.gone() || this.group() === 'pprvsts');
    return shown ? `${this.scrpt.stdvntdatapstr_imgs}${vntid}/${mgsid}.png` : '';
  });
}
