import { Component, computed, input } from '@angular/core';

/** A text that may wrap after an "@", so that an e-mail address doesn't break within the name of its server. */
@Component({
  selector: 'app-unbroken',
  template: '@for (part of parts(); track $index) {{{ part }}<wbr />}',
  // Keeps the browser from translating an e-mail address.
  host: { '[attr.translate]': 'parts().length > 1 ? "no" : null' },
})
export class Unbroken {
  /** The text as the server sends it: it may also be a number, or null. */
  readonly text = input.required<string | number | null>();

  protected readonly parts = computed(() => String(this.text() ?? '').match(/[^@]*@|[^@]+/g) ?? []);
}
