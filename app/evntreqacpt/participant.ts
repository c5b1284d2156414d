/*
 * Loads one participant by the phone number and event id in the visit's parameters and shows a
 * profile card, with the answers below it if the event has questions. Loading starts in the
 * constructor and ends in a list of one row. That row is a pair, of which the template loops over
 * the first part, the people, and hands the second to the questionnaire. Occupation codes and
 * dates become readable text only while the template is rendered.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import type { ParticipantDetails } from '../../api/participants';
import { dayText } from '../rules/dates';
import { questionsOf } from '../rules/event-terms';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { AnsweredQuestions } from '../shared/events/answered-questions';
import { choiceText, occupations } from '../shared/fields/person-choices';
import { ListLoad } from '../shared/lists/list-load';
import { ListNote } from '../shared/lists/list-note';
import { Fact } from '../shared/page/fact';
import { Header } from '../shared/page/header';
import { PhoneLink } from '../shared/page/phone-link';
import { TypedLink } from '../shared/page/typed-link';
import { Visit } from '../shared/page/visit';

/** Who a participant of the organiser's event is, and what this person has answered. */
@Component({
  selector: 'app-evntreqacpt-participant',
  template: `
    <app-header title="Profile" />
    <ion-content class="paper">
      @for (details of list.rows; track $index) {
        @for (person of details[0]; track $index) {
          <section class="card">
            <h2>Participant Details</h2>
            <app-fact label="Name :">
              <strong>{{ person.cusname }}</strong>
            </app-fact>
            <app-fact label="Phone :"><app-phone-link [phone]="person.cusphone" /></app-fact>
            <app-fact label="E-Mail ID :">
              @if (person.cusemail; as mail) {
                <a class="link" [href]="'mailto:' + mail">{{ mail }}</a>
              } @else {
                N/A
              }
            </app-fact>
            <app-fact label="DOB :">{{ day(person.prtcpntdbh ?? '') }}</app-fact>
            <app-fact label="Occupation :">{{ occupation(person.prtcpntocptn) }}</app-fact>
            @if (person.qulfctn) {
              <app-fact label="Educational qualification :">{{ person.qulfctn }}</app-fact>
            }
            @if (person.dffrntlyabld) {
              <app-fact label="Differently Abled as :">{{ person.dffrntlyabld }}</app-fact>
            }
            <app-fact label="Linkedin Profile Link :">
              @if (person.lnkdyn; as link) {
                <app-typed-link [address]="link">{{ link }}</app-typed-link>
              } @else {
                N/A
              }
            </app-fact>
            <app-fact label="Website :">
              @if (person.wbst; as link) {
                <app-typed-link [address]="link">{{ link }}</app-typed-link>
              } @else {
                N/A
              }
            </app-fact>
          </section>
        }
        @if (details[1]; as answers) {
          @if (questionsOf(answers).length) {
            <app-answered-questions mark="Ans" [record]="answers">Questionnaire</app-answered-questions>
          }
        }
      }
      <app-list-note [list]="list" />
    </ion-content>
  `,
  host: { class: 'view' },
  imports: [AnsweredQuestions, Fact, Header, IonContent, ListNote, PhoneLink, TypedLink],
})
export class Participant {
  private readonly authService = inject(AuthServiceProvider);
  private readonly opened = inject(Visit).parameters;

  /**
   * The list gets a function rather than a promise, so the request and the reading of the
   * parameters happen when the list calls it.
   */
  protected readonly list = new ListLoad(() => this.vntcusdetails());
  /**
   * The template replaces a missing date of birth with '' before it calls this.
   */
  protected readonly day = dayText;
  protected readonly questionsOf = questionsOf;

  constructor() {
    // A constructor can't wait for a promise, so void marks that the load goes on by itself.
    void this.list.load();
  }

  /**
   * The code may be null. It is passed on as it is, so choiceText determines what is shown then.
   */
  protected occupation(code: string | null): string {
    return choiceText(occupations, code);
  }

  private async vntcusdetails(): Promise<readonly ParticipantDetails[]> {
    // Both members are sent even if the page was opened without them, then as empty strings.
    const question = { vntphn: this.opened['vntphn'] ?? '', vntid: this.opened['vntid'] ?? '' };
    const { vntData } = await this.authService.vntpostData(question, 'vntcusData');
    // An error makes the load fail. A row of undefined would break the template at details[0].
    if (!vntData) throw new Error('The server has no such participant');
    // The pair is itself an array, so the extra brackets matter: without them, the people and the
    // answers would count as two rows.
    return [vntData];
  }
}
