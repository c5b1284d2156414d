import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { OfficerPoster } from '../shared/college/officer-poster';
import { ListLoad } from '../shared/lists/list-load';
import { ListNote } from '../shared/lists/list-note';
import { Header } from '../shared/page/header';
import { Visit } from '../shared/page/visit';

/** A poster that a company has sent to a placement officer. */
@Component({
  selector: 'app-ordhistory-received-poster',
  template: `
    <app-header title="Request Details" />

    <ion-content class="paper">
      @for (poster of list.rows; track poster.pstrid) {
        <article><app-officer-poster [post]="poster" /></article>
      }
      <app-list-note [list]="list">There is no such request.</app-list-note>
    </ion-content>
  `,
  host: { class: 'view' },
  imports: [Header, IonContent, ListNote, OfficerPoster],
})
export class ReceivedPoster {
  private readonly authService = inject(AuthServiceProvider);
  private readonly opened = inject(Visit).parameters;

  protected readonly list = new ListLoad(async () => {
    const question = { pstrid: this.opened.plcrecid ?? null, plcphn: this.opened.phone ?? null };
    return (await this.authService.mgspostData(question, 'plcrechistory')).requestData;
  });

  constructor() {
    inject(Visit).onEntry(() => this.list.load());
  }
}
