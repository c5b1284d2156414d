/*
 * Searches for events within the map's circle on the chosen day and puts a marker on each row of
 * the reply. The search type and the criteria are the state that ask, isFiltered and filter share;
 * narrow replaces both at once when the user applies a filter. The server does the narrowing, so
 * mark leaves nothing out. The remaining methods open the pages for joining or creating an event,
 * after a check of the user's email or profile.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import type { Digit } from '../../api/common';
import type { EventRow, EventSearch } from '../../api/events';
import type { FilterCriteria } from '../filter/filter.records';
import { same } from '../rules/codes';
import { storedUser } from '../services/sign-in';
import { CompleteProfile } from '../shared/sending/complete-profile';
import { DaySearch } from './day-search';
import { daytime } from './days';
import { MapCard } from './map-card';
import { Strip } from './strip';
import { MapView } from './strip-search';

type Criteria = Pick<
  EventSearch,
  'filterctg' | 'ccptn' | 'phychl' | 'gndr' | 'agelmt1' | 'dly' | 'stdntgrdt'
>;

/** Events around the pin, for those who go to them and those who hold them. */
@Component({
  selector: 'app-event-map',
  templateUrl: './event-map.html',
  styleUrl: './view.css',
  imports: [IonButton, MapCard, Strip],
  providers: [{ provide: MapView, useExisting: EventMap }],
})
export class EventMap extends DaySearch<EventRow> implements MapView {
  private readonly completeProfile = inject(CompleteProfile);

  private vntsrctyp: Digit = '0';
  /**
   * The filter before the user changes it. '1' and '0' stand for no choice in their fields, so
   * isFiltered must not take them for one.
   */
  private criteria: Criteria = {
    filterctg: '1',
    ccptn: '',
    phychl: '0',
    gndr: '',
    agelmt1: '',
    dly: '',
    stdntgrdt: '',
  };

  /** Read anew each time: the user may have changed the number since. */
  private get userDetails() {
    // The `!` presumes that an event user is stored whenever this view is in use.
    return storedUser('eventUser')!;
  }

  private get vntData() {
    const { vntcusid, cusphone } = this.userDetails;
    return { vntcusid, cusphone };
  }

  protected override isFiltered(): boolean {
    const { dly, stdntgrdt, gndr, ccptn, agelmt1, phychl } = this.criteria;
    // A phychl of '0' counts as empty. The initial criteria thus join to an empty text, which
    // means unfiltered, while any other phychl makes the text non-empty. The category is left out.
    const chosen = [dly, stdntgrdt, gndr, ccptn, agelmt1, phychl === '0' ? '' : phychl];
    return same(this.vntsrctyp, 1) || !!chosen.join('');
  }

  protected async ask(): Promise<EventRow[] | undefined> {
    const now = this.scrpt.newdate();
    // With no day chosen, or "All", both day and daytime are sent as empty texts.
    const search = {
      ...this.map.circle,
      ...this.criteria,
      day: this.chosen ?? '',
      curday: now.toISOString(),
      daytime: daytime(this.chosen, now),
    };
    const reply = same(this.vntsrctyp, 1)
      ? this.authSevice.vntpostData({ ...search, ...this.vntData }, 'vntviewelg')
      : this.authSevice.vntpostData(search, 'vntview');
    // A reply without locations is passed on as undefined, not as an empty list.
    return (await reply).locations;
  }

  protected mark(event: EventRow, index: number): void {
    const { vntlt, vntlng, vntname, ctg, vntdt: date, startdt: start, enddt: end } = event;
    this.maps.vntview(index, vntlt, vntlng, vntname, ctg, { date, start, end });
  }

  protected tellEmpty(): void {
    // An empty day means "All" or a day that is over, and undefined means no choice yet. All of
    // them lead to the toast.
    if (this.chosen) {
      const chosen = this.isFiltered() ? 'Date, Radius and Filter' : 'Date and Radius';
      this.map.tellNone(`No  Events Schedule Posted for the selected ${chosen}`);
    } else {
      this.scrpt.presentToast('Select Any One Date');
    }
  }

  protected sendreqvnt(): void {
    // Read before the check, so the event that opens is the one picked at the tap.
    const { ctg, vntid } = this.picked;
    const check = () => this.authSevice.vntpostData(this.userDetails, 'emailvalidatecus');
    void this.map.gate(check, 'Please Verify your Email', () => {
      this.pages.open('/requ', { ctg, vntid });
    });
  }

  async filter(): Promise<void> {
    if (!this.map.online()) return;
    // Unlike the blood map, this one needs a day before it filters. "All" isn't enough, because it
    // is empty.
    if (!this.chosen) {
      this.scrpt.presentToast('Please Select Any One Date');
      return;
    }
    const fltr = { ...this.criteria, vntsrctyp: this.vntsrctyp, srchkms: String(this.map.srchkm) };
    const reply = await this.map.askFilter({ cusphone: this.userDetails.cusphone, fltr });
    if (reply) this.narrow(reply.fltr);
  }

  private narrow(fltr: FilterCriteria): void {
    const { vntsrctyp, ctg, dly, stdntgrdt, stdntg, ccptn, phychl, agelmt1, srchkms } = fltr;
    this.vntsrctyp = vntsrctyp;
    // The form's ctg and stdntg become filterctg and gndr here. String joins a list with commas,
    // so ['1', '3'] is sent as '1,3' and an empty list as ''.
    this.criteria = { filterctg: ctg, dly: String(dly), stdntgrdt, gndr: stdntg, ccptn, phychl, agelmt1 };
    this.map.takeRadius(srchkms);
    // Comes last, so that whatever it starts uses the new criteria and radius.
    this.choose(this.chosen);
  }

  /** Opens the form for an event, if the user's profile is complete. */
  protected async crtvnt(): Promise<void> {
    if (!this.map.online()) return;
    const reply = await this.map.answer(() => this.authSevice.vntpostData(this.vntData, 'evntdetails'));
    if (!reply) return;
    // No reply ends the method quietly above; a reply without details is told as a failure.
    if (!reply.vntDetails) return this.map.tellFailure();
    const { cusname, cusemail, emailvalidator, ...others } = reply.vntDetails;
    const { prtcpntdbh, prtcpntgndr, prtcpntocptn, qulfctn } = others;
    const filled = cusname && prtcpntdbh && prtcpntgndr && prtcpntocptn && qulfctn;
    // The five details must be filled in. An email may be missing, but a given one mustn't have an
    // emailvalidator of 0.
    if (filled && (!cusemail || !same(emailvalidator, 0))) void this.nav.navigateForward('/reqall');
    else {
      this.completeProfile.tell({ subHeader: 'To create Event Please Update Your Profile!!' }, [
        ['Name', cusname],
        ['Email Verification', cusemail && same(emailvalidator, 1)],
        ['Gender', prtcpntgndr],
        ['Date of Birth', prtcpntdbh],
        ['Occupation', prtcpntocptn],
        ['Educational Qualification', qulfctn],
      ]);
    }
  }
}
