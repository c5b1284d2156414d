/*
 * Frames the search filter and provides the `FilterForm` that the components inside it inject, so
 * that they work on one record of criteria. The opener's criteria come in through `fltr` and are
 * not changed here. A reset writes to the form's record and closes with it, while going back
 * closes without a reply.
 */
import { Component, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { addIcons } from 'ionicons';
import { arrowBackSharp } from 'ionicons/icons';
import type { StudentSearch } from '../rules/student-search';
import { signedInKind } from '../services/sign-in';
import { BloodFilter } from './blood-filter';
import { EventFilter } from './event-filter';
import { FilterForm } from './filter-form';
import type { FilterCriteria } from './filter.records';
import { OfficerFilter } from './officer-filter';
import { resetOf } from './resets';
import { ServiceFilter } from './service-filter';
import { ShopFilter } from './shop-filter';
import { StudentFilter } from './student-filter';

/** The search filter: opened as a modal, it closes with a `FilterReply`, or with nothing when the user goes back. */
@Component({
  selector: 'app-filter',
  templateUrl: './filter.page.html',
  imports: [
    BloodFilter,
    EventFilter,
    IonButton,
    IonButtons,
    IonContent,
    IonHeader,
    IonIcon,
    IonTitle,
    IonToolbar,
    OfficerFilter,
    ServiceFilter,
    ShopFilter,
    StudentFilter,
  ],
  providers: [FilterForm],
})
export class FilterPage {
  /** The user's own number, which a phone search refuses. */
  readonly cusphone = input('');
  /** The opener's criteria. They are only read: what the user changes goes back with the reply. */
  readonly fltr = input<Partial<FilterCriteria> | StudentSearch>({});
  readonly reqfrm = input('');

  private readonly form = inject(FilterForm);
  protected readonly user = signedInKind();

  constructor() {
    addIcons({ arrowBackSharp });
  }

  /**
   * This getter and the next only narrow the type of the same input for the template; nothing is
   * converted or tested at run time.
   */
  protected get searched(): StudentSearch {
    return this.fltr() as StudentSearch;
  }

  protected get current(): Partial<FilterCriteria> {
    return this.fltr() as Partial<FilterCriteria>;
  }

  protected clearfilter(): void {
    // Without a kind of user there is no reset to look up, so this acts like going back.
    if (!this.user) return this.goback();
    const { fltr } = this.form;
    // Overwrites just the fields that the reset names. A shopper's `ctg`, for example, stays as it
    // was.
    Object.assign(fltr, resetOf(this.user));
    const plain = this.user === 'bloodUser' || this.user === 'officer';
    // The reply's `ctg` is separate from the criterion `fltr.ctg`: an officer's reset sets the
    // latter to 1, yet the reply has no `ctg` of its own.
    this.form.close(plain ? { fltr } : { ctg: 2, fltr });
  }

  protected goback(): void {
    this.form.close();
  }
}
