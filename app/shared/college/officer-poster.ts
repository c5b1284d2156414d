/*
 * Lays out one career post as interview details, criteria and company details, with the projected
 * buttons below the contact. The texts and pictures that need rules are computed from `post`,
 * while the template reads the simpler fields directly. Nothing is stored or sent here, so what
 * the buttons do is up to the parent.
 */
import { Component, computed, inject, input } from '@angular/core';
import type { CareerPost } from '../../../api/college';
import { postedAs, salaryOffer } from '../../rules/careers';
import { careerCriteria } from '../../rules/criteria';
import { ScriptProvider } from '../../services/script.provider';
import { Contact } from '../page/contact';
import { Fact } from '../page/fact';
import { Joined } from '../page/joined.pipe';
import { When } from '../page/when';
import { Pictures } from '../pictures/pictures';
import { posterPictures } from '../pictures/posters';
import { Criteria } from './criteria';

/** A company's poster as placement officers see it. Projected content: the buttons. */
@Component({
  selector: 'app-officer-poster',
  template: `
    @let post = this.post();
    <section class="card">
      <h2>Interview Details</h2>
      <app-fact label="ID :">{{ [post.pstrid, post.jbid] | joined: ' / ' }}</app-fact>
      <app-fact label="Posted As :">{{ postedAs() }}</app-fact>
      <app-fact label="Interview Date :">
        <app-when [day]="post.intrvwdt" [start]="post.startdt" [end]="post.enddt" />
      </app-fact>
      <app-fact label="Salary :">{{ salary() }}</app-fact>
      <app-fact label="Duration :">{{
        post.drtn === 'NA' ? 'N/A' : [post.drtn, post.durmnthrwk].join(' ')
      }}</app-fact>
      <app-pictures [sources]="pictures()" />
    </section>
    <app-criteria [rows]="criteria()" />
    <section class="card">
      <h2>Company Details</h2>
      <app-contact company [name]="post.crpname" [phones]="[post.crpphone]" [address]="post.ntrvwvnu" />
      <ng-content />
    </section>
  `,
  styles: `
    :host {
      display: block;
    }
  `,
  imports: [Contact, Criteria, Fact, Joined, Pictures, When],
})
export class OfficerPoster {
  protected readonly scrpt = inject(ScriptProvider);

  /**
   * The computed values below read this lazily, when the template first needs them, and by then
   * the required input is set.
   */
  readonly post = input.required<CareerPost>();

  /**
   * Inside the arrow function the bare name is the imported function; the field of the same name
   * is reached only through `this`.
   */
  protected readonly postedAs = computed(() => postedAs(this.post()));
  /**
   * Like its neighbours, this is worked out again only when `post` gets another object. A change
   * within the same object goes unnoticed.
   */
  protected readonly salary = computed(() => salaryOffer(this.post()));
  protected readonly criteria = computed(() => careerCriteria(this.post()));
  /**
   * The prefix and the poster's id are joined with nothing between them.
   */
  protected readonly pictures = computed(() =>
    posterPictures(this.scrpt.stdpstr_clg + this.post().pstrid, this.post()),
  );
}
