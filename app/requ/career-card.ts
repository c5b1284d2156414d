/*
 * Shows a career post with its pictures and salary. Both are computed from the `post` input, so
 * they follow when the parent passes another post.
 */
import { Component, computed, inject, input } from '@angular/core';
import type { CareerPost } from '../../api/college';
import { salaryText } from '../rules/careers';
import { ScriptProvider } from '../services/script.provider';
import { Contact } from '../shared/page/contact';
import { Fact } from '../shared/page/fact';
import { Joined } from '../shared/page/joined.pipe';
import { Pictures } from '../shared/pictures/pictures';
import { posterPictures } from '../shared/pictures/posters';

/** What a company offers and when it interviews. */
@Component({
  selector: 'app-career-card',
  templateUrl: './career-card.html',
  styleUrl: '../shared/page/post.css',
  imports: [Contact, Fact, Joined, Pictures],
})
export class CareerCard {
  protected readonly scrpt = inject(ScriptProvider);

  /**
   * A required input can't be read while the component is being constructed, so what depends on it
   * must be computed, not set in a plain field.
   */
  readonly post = input.required<CareerPost>();

  /**
   * The address of the pictures starts with the folder followed directly by the poster's id.
   */
  protected readonly pictures = computed(() =>
    posterPictures(this.scrpt.stdpstr_clg + this.post().pstrid, this.post()),
  );
  protected readonly salary = computed(() => salaryText(this.post()));
}
