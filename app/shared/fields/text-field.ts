import { Component, input, model, signal } from '@angular/core';
import { IonInput } from '@ionic/angular/ion-input';
import { type Fault, type Rule, faults } from '../../rules/typed';

/** A labelled text field. What is wrong with the text stands below, once the user has left the field. */
@Component({
  selector: 'app-text-field',
  template: `
    <div class="field">
      <span class="label" aria-hidden="true">{{ label() }}</span>
      <ion-input
        fill="outline"
        [attr.aria-label]="label()"
        [class.ion-touched]="touched()"
        [class.ion-invalid]="lines().length"
        [type]="type()"
        [autocapitalize]="capitals() ? 'words' : 'off'"
        [maxlength]="limit()"
        [placeholder]="placeholder()"
        [value]="text()"
        (ionInput)="text.set($event.detail.value ?? '')"
        (ionBlur)="touched.set(true)"
      />
      @if (touched()) {
        @for (line of lines(); track line) {
          <p class="error">{{ line }}</p>
        }
      }
    </div>
  `,
  styles: ':host { display: block; }',
  imports: [IonInput],
  // What belongs to the field inside only.
  host: { '[attr.placeholder]': 'null' },
})
export class TextField {
  readonly label = input.required<string>();
  readonly placeholder = input('');
  readonly type = input<'text' | 'email' | 'tel' | 'url'>('text');
  /** Whether the keyboard begins each word with a capital, as in names. */
  readonly capitals = input(false);
  /** How many characters can be typed. */
  readonly limit = input<number>();
  readonly rule = input<Rule>({});
  /** What to say of each fault, and of an empty field. */
  readonly texts = input<Partial<Record<Fault | 'empty', string>>>({});
  readonly text = model.required<string | null>();

  protected readonly touched = signal(false);

  protected lines(): string[] {
    const found = this.text() ? faults(this.text(), this.rule()) : ['empty' as const];
    return found.flatMap((fault) => this.texts()[fault] ?? []);
  }
}
