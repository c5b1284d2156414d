import { Component, computed, input } from '@angular/core';

/** A text that breaks behind an "@", where it must, and keeps the name of a mail server whole. */
@Component({
  selector: 'app-unbroken',
  template: '@for (part of parts(); track $index) {{{ part }}<wbr />}',
})
export class Unbroken {
  readonly text = input.required<string>();

  protected readonly parts = computed(() => this.text().split(/(?<=@)/));
}
