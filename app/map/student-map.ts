/*
 * Searches for the posts of one chosen day around the pin and marks each on the map. The search
 * reads the map's circle, the chosen day and the filter's category at the moment it asks, so the
 * filter only has to change these and choose the same day again. A tapped post leads to the
 * request page, but only through the map's gate, which runs the email check.
 */
import { Component } from '@angular/core';
import type { Post } from '../../api/college';
import type { Digit } from '../../api/common';
import { same } from '../rules/codes';
import { timeText } from '../rules/dates';
import { storedUser } from '../services/sign-in';
import { DaySearch } from './day-search';
import { MapCard } from './map-card';
import { Strip } from './strip';
import { MapView } from './strip-search';

/** What companies and colleges around the pin have for students. */
@Component({
  selector: 'app-student-map',
  templateUrl: './student-map.html',
  styleUrl: './view.css',
  imports: [MapCard, Strip],
  providers: [{ provide: MapView, useExisting: StudentMap }],
})
export class StudentMap extends DaySearch<Post> implements MapView {
  /** 1 all posts, 2 events only, 3 careers only. Empty, for all posts, if the filter was closed without a choice. */
  private filterctg: Digit = 1;

  /** Read anew each time: the user may have changed the number since. */
  private get mgsphn(): string {
    // Throws if no student is stored, so the search and the request both need a signed-in student.
    return storedUser('student')!.mgsphn;
  }

  protected async ask(): Promise<Post[]> {
    const now = this.scrpt.newdate();
    // One reading of the clock serves both curday and time, so the two describe the same instant.
    const search = {
      ...this.map.circle,
      curday: now.toISOString(),
      day: this.chosen ?? '',
      mgsphn: this.mgsphn,
      filterctg: this.filterctg,
      time: timeText(now),
    };
    // A reply without locations counts as an empty list. A failed request is not caught here and
    // goes on to the caller.
    return (await this.authSevice.mgspostData(search, 'itvwdate')).locations ?? [];
  }

  protected mark(post: Post, index: number): void {
    const { intrvwlat, intrvwlng, crpname, ctg, intrvwdt: date, startdt: start, enddt: end } = post;
    this.maps.itvwdate(index, intrvwlat, intrvwlng, crpname, ctg, { date, start, end });
  }

  protected tellEmpty(tapped: boolean): void {
    // The missing date comes first, because the messages below all speak of a selected date. An
    // empty category matches neither 2 nor 3 and gets the message for all posts.
    if (!this.chosen) this.scrpt.presentToast('Select Any One Date');
    else if (same(this.filterctg, 2)) {
      this.map.tellNone('No  Events Schedule Posted for the selected Date and Radius');
    } else if (same(this.filterctg, 3)) {
      this.map.tellNone(
        tapped
          ? 'No Interview Schedule Posted for the selected Date and Radius'
          : 'No Interview  Schedule Posted for the selected Date and Radius',
      );
    } else {
      this.map.tellNone('No Interview or Events Schedule Posted for the selected Date and Radius');
    }
  }

  protected sendreqcrp(): void {
    // Read before the check starts, so tapping another marker meanwhile can't change which post is
    // opened.
    const { ctg, pstrid } = this.picked;
    const student = { pstrid: '', mgsid: '', mgsphn: this.mgsphn, ctg: '', day: this.chosen ?? '' } as const;
    const check = () => this.authSevice.mgspostData(student, 'emailvalidatestd');
    void this.map.gate(check, 'Please Verify your Email', () => {
      this.pages.open('/requ', { ctg, pstrid });
    });
  }

  async filter(): Promise<void> {
    if (!this.map.online()) return;
    if (!this.chosen) {
      this.scrpt.presentToast('Please Select Any One Date');
      return;
    }
    const fltr = { srchkms: String(this.map.srchkm), ctg: this.filterctg };
    const reply = await this.map.askFilter({ fltrdate: this.chosen, fltr });
    // Without a reply the category and the radius stay as they were, and the day isn't chosen
    // again.
    if (!reply) return;
    // Must come before the day is chosen again, since ask reads the category from this field.
    this.filterctg = reply.fltr.ctg;
    this.map.takeRadius(reply.fltr.srchkms);
    this.choose(this.chosen);
  }
}
