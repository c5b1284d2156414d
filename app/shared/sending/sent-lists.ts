/*
 * Prepares what a form needs when a request it sent gets no answer: a function that searches the
 * user's own list on the server for the request, and a dialog that leads to that list. The public
 * methods read the stored identity at once, but ask the server only when the form runs the
 * returned look. Requests to shops and professionals are recognised by their end time, the others
 * by the values the user entered. Both ways end in the private trace, which pairs the search with
 * its dialog.
 */
import { Injectable, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import type { NewBloodRequest } from '../../../api/blood-requests';
import type { NewBroadcast } from '../../../api/broadcasts';
import type { CompanyRequestRecord, EventKind } from '../../../api/college';
import type { Digit } from '../../../api/common';
import type { CompanyRequestKind } from '../../../api/company-requests';
import type { NewEvent } from '../../../api/organisers';
import { isOneOf } from '../../rules/codes';
import { isCancelled } from '../../rules/event-terms';
import { listed } from '../../rules/listed';
import { endOf } from '../../rules/order-states';
import { holds } from '../../rules/stored';
import { AuthServiceProvider } from '../../services/auth-service.provider';
import { storedIdentity, storedOfficer } from '../../services/sign-in';
import type { Form } from './send-form';

/**
 * Picked from Form, so that a change to these two members there shows up here as a type error.
 */
type Trace = Pick<Form, 'look' | 'unknown'>;

/** Where the app lists what users have sent. A form that gets no answer looks there, and else leads the user there. */
@Injectable({ providedIn: 'root' })
export class SentLists {
  private readonly server = inject(AuthServiceProvider);
  private readonly nav = inject(NavController);

  /** A request to any of these shops. Its end tells it from earlier ones. */
  toShops(shops: readonly Digit[], sent: Ending): Trace {
    // Read before look is built, so the search asks for the user who sent the request even if the
    // sign-in changes meanwhile.
    const { id: userid, phone: cusphone } = storedIdentity('shopper');
    return this.trace('Status', '/status', async () => {
      const { reqsentData } = await this.server.postData({ userid, cusphone }, 'requestsent');
      // One matching row is enough: a request to three shops counts as arrived when the list shows
      // it for one of them.
      return listed(reqsentData).some((row) => isOneOf(row.mapid, shops) && endsWith(row, sent));
    });
  }

  /**
   * Works as toShops does, but with the identity of the service customer, another server call, and
   * srvcid in place of mapid to tell the recipients.
   */
  toProfessionals(professionals: readonly Digit[], sent: Ending): Trace {
    const { id: userid, phone: cusphone } = storedIdentity('serviceCustomer');
    return this.trace('Status', '/status', async () => {
      const { reqsentData } = await this.server.srvcpostData({ userid, cusphone }, 'requestsent');
      return listed(reqsentData).some((row) => isOneOf(row.srvcid, professionals) && endsWith(row, sent));
    });
  }

  toCompanies(phones: readonly string[], sent: CompanyRequestRecord): Trace {
    const { plcphn, plcmntfcrid } = storedOfficer();
    const { nosts, vntdt, starttm } = sent;
    const question = { plcphn, plcmntfcrid, ctg: sent.ctgtxt as CompanyRequestKind };
    return this.trace('To Company', '/status', async () => {
      const { requestStatus } = await this.server.mgspostData(question, 'plcreqstt');
      // Rows of other companies are dropped first, since a request to them may have the same date
      // and time as this one.
      const asked = listed(requestStatus).filter(({ crpphone }) => isOneOf(crpphone, phones));
      return isAmong(asked, { nosts, vntdt, starttm });
    });
  }

  broadcast({ ctg, jbid, rows }: NewBroadcast): Trace {
    const { plcphn, plcmntfcrid } = storedOfficer();
    const question = { plcphn, plcmntfcrid, ctg: ctg as EventKind, clgid: '' } as const;
    // Only the first row is looked for, so a broadcast over several dates counts as arrived once
    // its first date is listed. The entered strtdt1 is renamed to startdt, the field name that the
    // listed posts are compared by.
    const [{ vntdt, strtdt1: startdt }] = rows;
    return this.trace('To Colleges Students', '/evntstts', async () => {
      const { deliveryitemsData } = await this.server.mgspostData(question, 'vntstatus');
      return isAmong(deliveryitemsData, { jbid, vntdt, startdt });
    });
  }

  event({ vntname, vntsid, ctg, rows }: NewEvent): Trace {
    const { id: vntcusid, phone: vntcusphn } = storedIdentity('eventUser');
    const question = { vntcusid, vntcusphn, reqdt: '', vntcusmail: '', vntcusnm: '' } as const;
    const [{ vntdt, strtdt1: startdt }] = rows;
    return this.trace('Created Events', '/evntstts', async () => {
      const { requestStatus } = await this.server.vntpostData(question, 'vntsttus');
      // The name, vntsid and kind must match along with the first row's date and start, all in the
      // same post. Two events on one date thus stay apart.
      return isAmong(requestStatus, { vntname, vntsid, ctg, vntdt, startdt });
    });
  }

  bloodRequest({ bldpnm, bldgrup, nounts, rows }: NewBloodRequest): Trace {
    const { id: bldcusid, phone: bldcusphn } = storedIdentity('bloodUser');
    const question = { bldcusid, bldcusphn, reqdt: '', bldcusmail: '', bldcusnm: '' } as const;
    const [{ blddt, strtdt1: startdt }] = rows;
    return this.trace('Created Blood Requests', '/evntstts', async () => {
      const { requestStatus } = await this.server.bldpostData(question, 'bldsttus');
      // The renaming of strtdt1 matters here too: the object's keys are the names looked up in the
      // listed posts.
      return isAmong(requestStatus, { bldpnm, bldgrup, nounts, blddt, startdt });
    });
  }

  /**
   * Passes look on without running it. The list's name goes into the message, so it has to be the
   * title under which the user finds the page at url.
   */
  private trace(list: string, url: string, look: Trace['look']): Trace {
    const message =
      `Your request may have arrived all the same. Please look under "${list}" before you send it again. ` +
      'What you have filled in stays here.';
    // Navigates forward instead of replacing the page, so the filled-in form stays below the list.
    // With void the handler returns undefined, not the promise of the navigation.
    const goThere = { text: 'Look', handler: () => void this.nav.navigateForward(url) };
    return { look, unknown: { header: 'No Answer', message, buttons: [goThere, 'OK'] } };
  }
}

/**
 * Whatever endOf accepts, so that a listed row and the request just sent can be compared by the
 * same function.
 */
type Ending = Parameters<typeof endOf>[0];

/** The server may round to whole seconds in a way of its own. */
function endsWith(row: Ending, sent: Ending): boolean {
  // The order of the two does not matter: ends of 100 and 101 match, 100 and 102 do not. If an end
  // is not a number, the comparison is false and the row does not match.
  return Math.abs(endOf(row) - endOf(sent)) < 2;
}

/** What the user tells of a post, and its time, tell it from all others that are not cancelled. */
function isAmong(posts: readonly { active: Digit }[] | undefined, told: object): boolean {
  // Cancelled posts are passed over, or an earlier cancelled one with the same values would pass
  // for the new one. With no posts the answer is false.
  return listed(posts).some((post) => !isCancelled(post) && holds(post, told));
}
