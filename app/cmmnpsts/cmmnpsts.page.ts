import { Component, computed, input } from '@angular/core';
import type { Digit } from '../../api/common';
import { Addition } from './addition';
import { additions } from './additions';

/** The overlay for small tasks of all pages. Its opener picks the task by `flag` and gets the result, if any. */
@Component({
  selector: 'app-cmmnpsts',
  templateUrl: './cmmnpsts.page.html',
  imports: [Addition],
})
export class CmmnpstsPage {
  readonly flag = input.required<Digit>();
  readonly chkdata = input<readonly object[] | null>();

  protected readonly addition = computed(() => additions[this.flag()]);

  // Ionic tells which overlay this page stands in.
  modal?: HTMLIonModalElement;
  popover?: HTMLIonPopoverElement;

  protected closeModal(result?: unknown): void {
    void (this.modal ?? this.popover)?.dismiss(result);
  }
}
