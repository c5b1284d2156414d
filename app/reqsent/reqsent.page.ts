import { Component, inject } from '@angular/core';
import { Elsewhere } from '../shared/page/elsewhere';
import { Visit } from '../shared/page/visit';
import { ReceivedPosters } from './received-posters';

/** What companies have sent to a placement officer. */
@Component({
  selector: 'app-reqsent',
  template: `
    @switch (visit.kind()) {
      @case ('officer') {
        <app-reqsent-received-posters />
      }
      @default {
        <app-elsewhere />
      }
    }
  `,
  providers: [Visit],
  imports: [Elsewhere, ReceivedPosters],
})
export class ReqsentPage {
  protected readonly visit = inject(Visit);
}
