import { Component, computed, input, model, output, signal } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonInfiniteScroll } from '@ionic/angular/ion-infinite-scroll';
import { IonModal } from '@ionic/angular/ion-modal';
import { IonSearchbar } from '@ionic/angular/ion-searchbar';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { addIcons } from 'ionicons';
import { add, caretDownSharp, closeOutline } from 'ionicons/icons';
import { searchable } from '../../rules/item-names';
import { LoadFailed } from '../lists/load-failed';
import type { PickList } from '../lists/pick-list';
import { Actions } from '../page/actions';

/** How many rows are drawn at once. */
const portion = 25;

/**
 * A field that opens a list with a search, for lists too long for a plain select. The user picks one entry, or with
 * `multiple` several, and with `canAdd` may add an entry that the list lacks.
 */
@Component({
  selector: 'app-search-select',
  templateUrl: './search-select.html',
  styles: `
    :host {
      display: block;
    }

    /*
     * Some titles are whole questions, so they wrap. The limit is for large letters: the longest word fits on a line.
     */
    .title {
      font-size: min(1em, 6vw);
      white-space: normal;
    }

    ion-title {
      padding-inline: 12px;
    }

    /* Plain buttons in place of Ionic's items, because there may be hundreds of them. */
    .entry {
      display: grid;
      grid-template-columns: 20px 1fr;
      align-items: center;
      gap: 16px;
      width: 100%;
      min-height: 48px;
      padding: 8px var(--gap);
      border: 0;
      border-bottom: 1px solid var(--line);
      color: var(--ink);
      background: none;
      font: inherit;
      line-height: 1.35;
      text-align: left;
    }

    .entry::before {
      box-sizing: border-box;
      width: 20px;
      height: 20px;
      border: 2px solid var(--ion-color-primary);
      border-radius: 50%;
      content: '';
    }

    .entry[aria-pressed='true']::before {
      background: var(--ion-color-primary);
      box-shadow: inset 0 0 0 3px #ffffff;
    }

    .entry.several::before {
      border-radius: 4px;
      box-shadow: none;
    }

    /* The tick has an empty text for screen readers, because they read the pressed state already. */
    .entry.several[aria-pressed='true']::before {
      color: #ffffff;
      font-size: 14px;
      font-weight: 700;
      line-height: 16px;
      text-align: center;
      content: '✓' / '';
    }

    /* Without a height, Ionic never tells that the user is near the end. */
    ion-infinite-scroll {
      min-height: 1px;
    }
  `,
  imports: [
    Actions,
    IonButton,
    IonButtons,
    IonContent,
    IonHeader,
    IonIcon,
    IonInfiniteScroll,
    IonModal,
    IonSearchbar,
    IonTitle,
    IonToolbar,
    LoadFailed,
  ],
})
export class SearchSelect<Entry> {
  /** The list to choose from. Opening the field loads it, unless it is loaded already. */
  readonly list = input.required<PickList<Entry>>();
  /** The member of an entry that is shown and searched; without it the entries are plain texts or numbers. */
  readonly text = input<keyof Entry>();
  readonly label = input.required<string>();
  /** The heading of the opened list, where it isn't the label. */
  readonly heading = input<string>();
  readonly hint = input('Select');
  readonly multiple = input(false);
  readonly canAdd = input(false);
  readonly disabled = input(false);
  /** Names only the first chosen entry, and counts the others. */
  readonly brief = input(false);

  /** The chosen entries, at most one unless `multiple`. */
  readonly chosen = model<readonly Entry[]>([]);
  readonly add = output();

  protected readonly isOpen = signal(false);
  protected readonly search = signal('');
  private readonly reach = signal(portion);
  protected readonly found = computed(() => {
    const words = searchable(this.search().trim());
    return (this.list().rows() ?? []).filter((entry) => searchable(this.textOf(entry)).includes(words));
  });
  /** Some lists hold thousands of entries: the rows below are drawn when the user scrolls to them. */
  protected readonly shown = computed(() => this.found().slice(0, this.reach()));
  protected readonly title = computed(() => this.heading() ?? this.label());
  protected readonly summary = computed(() => {
    const texts = this.chosen().map((entry) => this.textOf(entry));
    return this.brief() ? (texts[0] ?? '') : texts.join(', ');
  });

  constructor() {
    addIcons({ add, caretDownSharp, closeOutline });
  }

  open(): void {
    this.searchFor('');
    this.isOpen.set(true);
    void this.list().load();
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
      // Must not emit the same entry again, because pages empty the fields that depend on it.
      if (!this.isChosen(entry)) this.chosen.set([entry]);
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

  protected textOf(entry: Entry): string {
    const member = this.text();
    return String((member === undefined ? entry : entry[member]) ?? '');
  }
}
