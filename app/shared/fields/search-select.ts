import { Component, computed, input, model, output, signal } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonInfiniteScroll } from '@ionic/angular/ion-infinite-scroll';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonList } from '@ionic/angular/ion-list';
import { IonModal } from '@ionic/angular/ion-modal';
import { IonSearchbar } from '@ionic/angular/ion-searchbar';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { addIcons } from 'ionicons';
import {
  add,
  caretDownSharp,
  checkbox,
  closeOutline,
  radioButtonOff,
  radioButtonOn,
  squareOutline,
} from 'ionicons/icons';

/** How many rows are drawn at once. */
const portion = 40;

/**
 * A field with a pick-list that can be searched, for lists too long for a plain select. The user picks one entry, or
 * with `multiple` several, and may add what the list lacks where the opener lets them.
 */
@Component({
  selector: 'app-search-select',
  templateUrl: './search-select.html',
  // Some titles are whole questions.
  styles: ':host { display: block; } .title { white-space: normal; }',
  imports: [
    IonButton,
    IonButtons,
    IonContent,
    IonFooter,
    IonHeader,
    IonIcon,
    IonInfiniteScroll,
    IonItem,
    IonLabel,
    IonList,
    IonModal,
    IonSearchbar,
    IonTitle,
    IonToolbar,
  ],
  // What belongs to the field inside only.
  host: { '[attr.placeholder]': 'null', '[attr.title]': 'null' },
})
export class SearchSelect<Entry> {
  /** The list to choose from; absent until it is loaded. */
  readonly entries = input<readonly Entry[] | undefined>();
  /** The member of an entry that is shown and searched; without it the entries are plain texts or numbers. */
  readonly text = input<keyof Entry>();
  readonly label = input.required<string>();
  /** The heading of the opened list, where it isn't the label. */
  readonly title = input<string>();
  readonly placeholder = input('Select');
  readonly multiple = input(false);
  readonly canAdd = input(false);
  readonly disabled = input(false);
  /** Stands in place of rows while there are none. */
  readonly note = input('The list is empty');
  /** Names only the first chosen entry, and counts the others. */
  readonly brief = input(false);

  /** The chosen entries, at most one unless `multiple`. */
  readonly chosen = model<readonly Entry[]>([]);
  readonly add = output();
  readonly opened = output();

  protected readonly isOpen = signal(false);
  protected readonly search = signal('');
  private readonly reach = signal(portion);
  protected readonly found = computed(() => {
    const words = this.search().trim().toLowerCase();
    return (this.entries() ?? []).filter((entry) => this.textOf(entry).toLowerCase().includes(words));
  });
  /** Some lists hold thousands of entries: the rows below are drawn when the user scrolls to them. */
  protected readonly shown = computed(() => this.found().slice(0, this.reach()));
  protected readonly heading = computed(() => this.title() ?? this.label());
  protected readonly summary = computed(() => {
    const texts = this.chosen().map((entry) => this.textOf(entry));
    return this.brief() ? (texts[0] ?? '') : texts.join(', ');
  });

  constructor() {
    addIcons({ add, caretDownSharp, checkbox, closeOutline, radioButtonOff, radioButtonOn, squareOutline });
  }

  open(): void {
    this.searchFor('');
    this.isOpen.set(true);
    this.opened.emit();
  }

  close(): void {
    this.isOpen.set(false);
  }

  protected searchFor(words: string): void {
    this.search.set(words);
    this.reach.set(portion);
  }

  protected showMore(scroll: EventTarget | null): void {
    this.reach.update((reach) => reach + portion);
    void (scroll as HTMLIonInfiniteScrollElement).complete();
  }

  protected choose(entry: Entry): void {
    if (!this.multiple()) {
      this.chosen.set([entry]);
      this.close();
    } else if (this.isChosen(entry)) {
      this.chosen.update((chosen) => chosen.filter((other) => this.textOf(other) !== this.textOf(entry)));
    } else {
      this.chosen.update((chosen) => [...chosen, entry]);
    }
  }

  protected clear(): void {
    this.chosen.set([]);
    if (!this.multiple()) this.close();
  }

  /** Lists are loaded anew at times, so entries are told apart by their text. */
  protected isChosen(entry: Entry): boolean {
    return this.chosen().some((other) => this.textOf(other) === this.textOf(entry));
  }

  protected icon(entry: Entry): string {
    if (this.multiple()) return this.isChosen(entry) ? 'checkbox' : 'square-outline';
    return this.isChosen(entry) ? 'radio-button-on' : 'radio-button-off';
  }

  protected textOf(entry: Entry): string {
    const member = this.text();
    return String(member === undefined ? entry : entry[member]);
  }
}
