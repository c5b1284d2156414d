import { Component, computed, input, model, signal } from '@angular/core';
import { IonInput } from '@ionic/angular/ion-input';
import { type Fault, type Rule, faults, hasOnlyDigits, mobileNumber } from '../../rules/typed';
import { invalid } from './invalid';
import { put, textIn, typedMobile } from './typed-text';

/** A labelled text field. Errors show below it once the user has left it. */
@Component({
  selector: 'app-text-field',
  template: `
    <div class="field">
      <span class="label" aria-hidden="true">{{ label() }}</span>
      <ion-input
        fill="outline"
        [attr.aria-label]="label()"
        [class]="wrong() && invalid"
        [errorText]="wrong()"
        [type]="type()"
        [autocapitalize]="capitals() ? 'words' : 'off'"
        [maxlength]="isNumeric() ? undefined : limit()"
        [placeholder]="hint()"
        [style.--letters]="hint().length || 1"
        [value]="shown()"
        (ionInput)="take($event.target)"
        (ionBlur)="touched.set(true)"
      />
    </div>
  `,
  styles: ':host { display: block; }',
  imports: [IonInput],
})
export class TextField {
  readonly label = input.required<string>();
  readonly hint = input('');
  readonly type = input<'text' | 'email' | 'tel' | 'url'>('text');
  /** Whether the keyboard begins each word with a capital, as in names. */
  readonly capitals = input(false);
  /** How many characters can be typed. */
  readonly limit = input<number>();
  readonly rule = input<Rule>({});
  /** The error text for each fault. */
  readonly texts = input<Partial<Record<Fault, string>>>({});
  /** The error text for an empty field. Without it, the field is optional. */
  readonly needed = input('');
  readonly text = model.required<string | null>();

  protected readonly invalid = invalid;
  protected readonly touched = signal(false);
  protected readonly isMobile = computed(() => this.rule() === mobileNumber);
  /**
   * True if `limit` applies to pure digits only. `maxlength` would cut a pasted number with blanks or commas, and so
   * make another number of it. Such a text stays whole, and shows as an error.
   */
  protected readonly isNumeric = computed(() => this.type() === 'tel' && !!this.rule().fits);

  /** The text as typed. `text` is trimmed, but here a blank at the end must stay until the next word begins. */
  private readonly typed = signal('');
  protected readonly shown = computed(() =>
    this.typed().trim() === this.text() ? this.typed() : this.text(),
  );

  protected take(field: HTMLIonInputElement): void {
    this.typed.set(this.isMobile() ? typedMobile(field) : this.withinLimit(field));
    const text = this.typed().trim();
    const { drops } = this.rule();
    this.text.set(drops ? text.replace(drops, '') : text);
  }

  protected wrong(): string {
    if (!this.touched()) return '';
    if (!this.text()) return this.needed();
    return faults(this.text(), this.rule())
      .flatMap((fault) => this.texts()[fault] ?? [])
      .join('\n');
  }

  private withinLimit(field: HTMLIonInputElement): string {
    const text = textIn(field);
    return this.isNumeric() && hasOnlyDigits(text)
      ? put(field, text, this.shown() ?? '', this.limit())
      : text;
  }
}
