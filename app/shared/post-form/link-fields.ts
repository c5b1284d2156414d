/*
 * Shows two link inputs under each of three headings and writes the trimmed text straight into the
 * object that the parent passes as `links`. Errors stay hidden until an input has lost focus once,
 * which `touched` records by name. The template then combines `isLink` and `fault`: either one can
 * mark the input as invalid, but the text below comes from `fault` alone.
 */
import { Component, input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import type { PostLinks } from '../../../api/posts';
import { keeps, sharedLink } from '../../rules/typed';
import { invalid } from '../fields/invalid';

type LinkName = keyof PostLinks;

/**
 * The names are keys of `PostLinks`, so the template uses them both to read and to write a link.
 */
const kinds: { heading: string; names: LinkName[] }[] = [
  { heading: 'Photo drive links (if any)', names: ['vntphtlnk', 'vntphtlnk1'] },
  { heading: 'Video drive links (if any)', names: ['vntvdlnk', 'vntvdlnk1'] },
  { heading: 'Event Website link (if any)', names: ['vntwbstlnk', 'vntwbstlnk1'] },
];

/**
 * Gives a new object on each call, because the fields change it in place and two forms must not
 * share one.
 */
export function noLinks(): PostLinks {
  return { vntphtlnk: '', vntphtlnk1: '', vntvdlnk: '', vntvdlnk1: '', vntwbstlnk: '', vntwbstlnk1: '' };
}

/**
 * The fields for an event's links. A form starts with `noLinks()`, which is filled here, and checks it with
 * `linkChecks`.
 */
@Component({
  selector: 'app-link-fields',
  template: `
    @for (kind of kinds; track kind.heading) {
      <section class="card">
        <h2>{{ kind.heading }}</h2>
        @for (name of kind.names; track name) {
          <div class="field">
            <ion-input
              fill="outline"
              type="url"
              [attr.aria-label]="kind.heading + ' Link' + ($index + 1)"
              [attr.field]="name"
              [class]="touched[name] && (!isLink(name) || fault(name)) ? invalid : ''"
              [errorText]="touched[name] ? fault(name) : ''"
              [maxlength]="10000"
              [placeholder]="'Link' + ($index + 1)"
              [ngModel]="links()[name]"
              (ngModelChange)="links()[name] = $event.trim()"
              (ionBlur)="touched[name] = true"
            />
          </div>
        }
      </section>
    }
  `,
  styles: ':host { display: block; }',
  imports: [FormsModule, IonInput],
})
export class LinkFields {
  readonly links = input.required<PostLinks>();
  /** The error text below each invalid link. Without these texts, the only error shown is a missing "http". */
  readonly words = input<Readonly<Record<LinkName, string>>>();

  protected readonly kinds = kinds;
  protected readonly invalid = invalid;
  /**
   * Starts empty, so a name that is absent counts as not yet visited.
   */
  protected readonly touched: Partial<Record<LinkName, boolean>> = {};

  protected isLink(name: LinkName): boolean {
    return keeps(this.links()[name], sharedLink);
  }

  /**
   * With `words`, a link that fails `isLink` gets its own text. Without them, an empty link gives
   * no text, "photos" gives the prefix message, and a link that starts with "http" gives none,
   * though it is still marked if `isLink` rejects it.
   */
  protected fault(name: LinkName): string {
    const words = this.words();
    if (words) return this.isLink(name) ? '' : words[name];
    const link = this.links()[name];
    return link && !link.startsWith('http')
      ? 'Please provide the link with http:// (OR) https:// Prefix.'
      : '';
  }
}
