/*
 * Shows a participant or a donor with one template. The kind of user decides which request is sent
 * and which function turns the people into labelled facts, so the template needs the kind only for
 * the heading. The record is loaded on entry to the page, and its answers appear only if they
 * contain questions.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import type { Answers, Questions } from '../../api/posts';
import { questionsOf } from '../rules/event-terms';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { AnsweredQuestions } from '../shared/events/answered-questions';
import { LoadNote } from '../shared/lists/load-note';
import { RecordLoad } from '../shared/lists/record-load';
import { Fact } from '../shared/page/fact';
import { Header } from '../shared/page/header';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { PicturedFact } from '../shared/page/pictured-fact';
import { FactText } from './fact-text';
import { type PersonFact, donorFacts, participantFacts } from './person-facts';

interface Details {
  /**
   * One inner array for each card. The template tracks facts by label, so a label should occur
   * once in each.
   */
  people: PersonFact[][];
  answers?: Questions & Answers;
}

/** The profile of one participant or donor, with this person's answers to the questions of the event or request. */
@Component({
  selector: 'app-evntreqacpt-person',
  template: `
    <app-header title="Profile" />
    <ion-content class="paper">
      @if (details.record; as details) {
        @for (person of details.people; track $index) {
          <section class="card">
            <h2>{{ isDonor ? 'Donor Details' : 'Participant Details' }}</h2>
            @for (fact of person; track fact.label) {
              @if (fact.picture) {
                <app-pictured-fact [picture]="'assets/img/' + fact.picture + '.png'" [label]="fact.label">
                  <app-evntreqacpt-fact-text [fact]="fact" />
                </app-pictured-fact>
              } @else {
                <app-fact [label]="fact.label"><app-evntreqacpt-fact-text [fact]="fact" /></app-fact>
              }
            }
          </section>
        }
        @if (details.answers; as answers) {
          @if (questionsOf(answers).length) {
            <app-answered-questions full mark="Ans" [record]="answers">Questionnaire</app-answered-questions>
          }
        }
      }
      <app-load-note [load]="details" />
    </ion-content>
  `,
  styles: `
    app-pictured-fact {
      padding: 6px 0;
    }
  `,
  host: { class: 'view' },
  imports: [AnsweredQuestions, Fact, FactText, Header, IonContent, LoadNote, PicturedFact],
})
export class Person {
  private readonly authService = inject(AuthServiceProvider);
  private readonly lifecycle = inject(PageLifecycle);

  /**
   * Uses lifecycle at once, so it has to stay below that field. The heading and the request both
   * depend on this one value and can't disagree.
   */
  protected readonly isDonor = this.lifecycle.kind() === 'bloodUser';
  protected readonly details = new RecordLoad(() =>
    this.isDonor ? this.bldcusdetails() : this.vntcusdetails(),
  );
  protected readonly questionsOf = questionsOf;

  constructor() {
    this.details.loadOnEntry();
  }

  private async vntcusdetails(): Promise<Details> {
    // The defaults replace only undefined. A parameter that is missing is sent as an empty string.
    const { vntphn = '', vntid = '' } = this.lifecycle.parameters;
    const { vntData } = await this.authService.vntpostData({ vntphn, vntid }, 'vntcusData');
    // Stops before the reply is taken apart, which would fail on a missing value with a less
    // helpful error.
    if (!vntData) throw new Error('The server has no such participant');
    // The reply is a pair in a fixed order: people, then answers.
    const [people, answers] = vntData;
    return { people: people.map(participantFacts), answers };
  }

  private async bldcusdetails(): Promise<Details> {
    const { bldphn = '', bldid = '' } = this.lifecycle.parameters;
    const { bldData } = await this.authService.bldpostData({ bldphn, bldid }, 'bldcusData');
    if (!bldData) throw new Error('The server has no such donor');
    const [people, answers] = bldData;
    // Donor facts all name a picture, so they appear as pictured facts. Those of participants name
    // none and take the plain form.
    return { people: people.map(donorFacts), answers };
  }
}
