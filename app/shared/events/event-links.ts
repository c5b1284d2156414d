/*
 * Turns six address members of a post into labelled links, two each for photos, videos and
 * websites. The page supplies the link texts for videos and websites; the one for photos is fixed
 * here.
 */
import { Component, computed, input } from '@angular/core';
import type { PostLinks } from '../../../api/posts';
import { Fact } from '../page/fact';
import { TypedLink } from '../page/typed-link';

/** The web pages that an organiser names for an event. */
@Component({
  selector: 'app-event-links',
  template: `
    @for (link of links(); track $index) {
      <app-fact [label]="link.label">
        <app-typed-link [address]="link.address">{{ link.text }}</app-typed-link>
      </app-fact>
    }
  `,
  styles: ':host { display: block; }',
  imports: [Fact, TypedLink],
})
export class EventLinks {
  readonly post = input.required<PostLinks>();
  /** The texts of the links to a video and to the event's own page. */
  readonly video = input.required<string>();
  readonly website = input.required<string>();

  protected readonly links = computed(() => {
    const { vntphtlnk, vntphtlnk1, vntvdlnk, vntvdlnk1, vntwbstlnk, vntwbstlnk1 } = this.post();
    const photos = { label: 'Photo drive Link :', text: 'Click Here for Photos' };
    const videos = { label: 'Video drive Link :', text: this.video() };
    const websites = { label: 'Website Link :', text: this.website() };
    // This order is the order on screen. The filter drops null, undefined and '', so a post with
    // only vntwbstlnk and vntphtlnk1 gives two links, photos first. Both links of a pair share
    // label and text and may even share the address, so the template tracks them by position.
    return [
      { ...photos, address: vntphtlnk },
      { ...photos, address: vntphtlnk1 },
      { ...videos, address: vntvdlnk },
      { ...videos, address: vntvdlnk1 },
      { ...websites, address: vntwbstlnk },
      { ...websites, address: vntwbstlnk1 },
    ].filter(({ address }) => address);
  });
}
