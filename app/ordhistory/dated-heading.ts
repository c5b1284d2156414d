import { Component, computed, input } from '@angular/core';

/** A heading with a date behind a dash. The date keeps to one line, though it has dashes of its own. */
@Component({
  selector: 'app-dated-heading',
  template: `
    <h2 class="heading">
      {{ parts()[0] }}{{ parts()[1] && ' -' }}
      <span class="whole">{{ parts()[1] }}</span>
    </h2>
  `,
})
export class DatedHeading {
  readonly text = input.required<string>();

  protected readonly parts = computed(() => this.text().split(' - '));
}
