/*
 * Takes one typed name and hands the outcome to the opener through `closed`. The `flag` input
 * picks an entry of `additions`. On `dismiss` the trimmed name goes through `refusal`: a reason
 * appears as a toast and nothing is emitted, otherwise the record built by `added` is emitted.
 * Leaving without a name emits undefined.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonInput } from '@ionic/angular/ion-input';
import { addIcons } from 'ionicons';
import { arrowBackSharp } from 'ionicons/icons';
import type { Digit } from '../../api/common';
import { ScriptProvider } from '../services/script.provider';
import { type Add, added, additions, refusal } from './additions';

/** Takes a name that a pick-list lacks. */
@Component({
  selector: 'app-addition',
  templateUrl: './addition.html',
  styleUrl: './addition.css',
  imports: [IonButton, IonIcon, IonInput],
})
export class Addition {
  private readonly scrpt = inject(ScriptProvider);

  readonly flag = input.required<Digit>();
  /** The rows of the pick-list, which must not have the name yet. */
  readonly chkdata = input<readonly object[] | null>();
  readonly closed = output<Add | undefined>();

  /**
   * Evaluated on first read, since the required `flag` has no value yet while the constructor
   * runs. The flag must be a key of `additions`: for 3 there is no entry, and `refusal` would
   * throw.
   */
  protected readonly addition = computed(() => additions[this.flag()]!);
  protected typed = '';
  protected touched = false;

  constructor() {
    addIcons({ arrowBackSharp });
  }

  /** Phone keyboards put a blank behind a word that they complete. */
  protected get name(): string {
    return this.typed.trim();
  }

  protected dismiss(): void {
    const addition = this.addition();
    const reason = refusal(addition, this.name, this.chkdata());
    if (reason) this.scrpt.presentToast(reason);
    else this.closed.emit(added(this.flag(), addition, this.name));
  }

  protected cancel(): void {
    this.closed.emit(undefined);
  }

  protected clear(): void {
    this.closed.emit(undefined);
  }
}
