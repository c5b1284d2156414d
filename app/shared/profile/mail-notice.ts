import { Component, computed, input } from '@angular/core';
import type { Digit } from '../../../api/common';
import { same } from '../../rules/codes';

/** Reminds the owner of an e-mail address that it isn't confirmed yet. */
@Component({
  selector: 'app-mail-notice',
  template: `
    @if (waits()) {
      <p class="note">For the registered mail id, we have sent a link please click on the link to activate</p>
    }
  `,
  styles: `
    p {
      margin: 12px 0 4px;
    }
  `,
})
export class MailNotice {
  readonly mail = input.required<string | null | undefined>();
  /** 1 once the address is confirmed. */
  readonly validator = input.required<Digit | null | undefined>();

  protected readonly waits = computed(() => !!this.mail() && !same(this.validator(), 1));
}
