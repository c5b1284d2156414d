/*
 * Loads one donor by the phone number and id in the visit's parameters and shows the contact
 * details, followed by the answers if there are questions. The constructor starts the load, and
 * the list runs the request and holds its reply as a single row. The template reads that row as a
 * pair: the people first, the record with questions and answers second.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import type { DonorDetails } from '../../api/donors';
import { questionsOf } from '../rules/event-terms';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { AnsweredQuestions } from '../shared/events/answered-questions';
import { ListLoad } from '../shared/lists/list-load';
import { ListNote } from '../shared/lists/list-note';
import { Fact } from '../shared/page/fact';
import { Header } from '../shared/page/header';
import { PhoneLink } from '../shared/page/phone-link';
import { TypedLink } from '../shared/page/typed-link';
import { Visit } from '../shared/page/visit';

/**
 * Each name is also a key of the person record: the template reads person[link.name], so an entry
 * 'fb' shows that member, or N/A if it is empty.
 */
const links: { label: string; name: 'lnkdyn' | 'fb' | 'instgrm' }[] = [
  { label: 'Linkedin Profile Link', name: 'lnkdyn' },
  { label: 'Facebook Profile Link', name: 'fb' },
  { label: 'Instagram Profile Link', name: 'instgrm' },
];

/** Who a donor is, and what this person has answered. */
@Component({
  selector: 'app-evntreqacpt-donor',
  template: `
    <app-header title="Profile" />
    <ion-content class="paper">
      @for (details of list.rows; track $index) {
        @for (person of details[0]; track $index) {
          <section class="card">
            <h2>Donor Details</h2>
            <app-fact label="Name">
              <strong>{{ person.cusname }}</strong>
            </app-fact>
            <app-fact label="Phone"><app-phone-link [phone]="person.cusphone" /></app-fact>
            <app-fact label="E-Mail ID">
              @if (person.cusemail; as mail) {
                <a class="link" [href]="'mailto:' + mail">{{ mail }}</a>
              } @else {
                N/A
              }
            </app-fact>
            @if (person.bldgrup) {
              <app-fact label="Blood Group">{{ person.bldgrup }}</app-fact>
            }
            @for (link of links; track link.name) {
              <app-fact [label]="link.label">
                @if (person[link.name]; as address) {
                  <app-typed-link [address]="address">{{ address }}</app-typed-link>
                } @else {
                  N/A
                }
              </app-fact>
            }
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
export class Donor {
  private readonly authService = inject(AuthServiceProvider);
  private readonly opened = inject(Visit).parameters;

  protected readonly list = new ListLoad(() => this.bldcusdetails());
  /**
   * A template reaches only members of its class, so the imported function and the constant are
   * repeated as fields.
   */
  protected readonly links = links;
  protected readonly questionsOf = questionsOf;

  constructor() {
    void this.list.load();
  }

  /**
   * The list works with rows, so the one reply is wrapped in an array. The outer loop of the
   * template therefore runs once.
   */
  private async bldcusdetails(): Promise<readonly DonorDetails[]> {
    // A missing parameter is sent as an empty string, so both members are in the question.
    const question = { bldphn: this.opened['bldphn'] ?? '', bldid: this.opened['bldid'] ?? '' };
    const { bldData } = await this.authService.bldpostData(question, 'bldcusData');
    // Without this, the row would be undefined and details[0] in the template would fail.
    if (!bldData) throw new Error('The server has no such donor');
    return [bldData];
  }
}
