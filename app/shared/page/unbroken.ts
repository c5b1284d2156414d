import { Component, computed, input } from '@angular/core';

/** A text that breaks behind an "@", where it must, and keeps the name of a mail server whole. */
@Component({
  selector: 'app-unbroken',
  template: '@for (part of parts(); track $index) {{{ part }}<wbr />}',
  // An address is none in another language.
  host: { '[attr.translate]': 'parts().length > 1 ? "no" : null' },
})
export class Unbroken {
  /** As the server sends it: a number may come as such, and null for what a record lacks. */
  readonly text = input.required<string | number | null>();

  protected readonly parts = computed(() => String(this.text() ?? '').match(/[^@]*@|[^@]+/g) ?? []);
}
