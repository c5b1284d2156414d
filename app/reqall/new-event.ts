/*
 * Builds the blank record that an event post starts from. The organiser's id and phone come from
 * the stored sign-in, several groups of members come from helpers that are spread in, and the rest
 * are literals. Each call of `newEvent` returns a new object, so a form may change its own copy
 * freely.
 */
import type { EventDraft } from '../../api/organisers';
import { storedIdentity } from '../services/sign-in';
import { noFood } from '../shared/post-form/food-fields';
import { noLinks } from '../shared/post-form/link-fields';
import { noQuestions } from '../shared/post-form/question-fields';
import { ofNoClass } from '../shared/post-form/terms';

/**
 * Renames the general `id` and `phone` of the stored identity to the names that the event record
 * uses. The identity is read at each call, not once at start-up.
 */
export function storedOrganiser(): Pick<EventDraft, 'vntcusid' | 'vntcusphn'> {
  const { id: vntcusid, phone: vntcusphn } = storedIdentity('eventUser');
  return { vntcusid, vntcusphn };
}

/** An empty event. It has members that only other posts use, because the server expects them. */
export function newEvent(): EventDraft {
  const { vntcusid, vntcusphn } = storedOrganiser();
  // The literal members are strings, so a choice not yet made is '' or '0', not undefined or a
  // boolean.
  return {
    vntcusid,
    vntprsnnm: '',
    vntprsnml: '',
    ctg: '',
    vntname: '',
    vntsid: '',
    vntcusphn,
    avatar: '',
    avatar1: '',
    avatar2: '',
    reqcontent: '',
    prcclss: '',
    vntdt: '',
    startdt: '',
    enddt: '',
    vntmplctn: '',
    vntlt: '',
    vntlng: '',
    reqdt: '',
    vntthrghfr: '',
    vntsbthrghfr: '',
    vntadmnstrtvr: '',
    vntctryNm: '',
    vntlclty: '',
    vntsbAdmnstrtvr: '',
    vntsbLclty: '',
    vntpstlCd: '',
    addrdif: '',
    ...ofNoClass('stamt'),
    ...ofNoClass('tcktnm'),
    ...ofNoClass('nosts'),
    ovrllnosts: '',
    ovralladded: '',
    ...ofNoClass('totalvalue'),
    pdvnt: '0',
    autoapprv: '0',
    ...noFood(),
    erlybrdffr: '0',
    ffrtyp: '',
    erlybrdst: '',
    erlybrddt: '',
    dscnttyp: '',
    dscntprcntg: '',
    dscntprz: '',
    payment_id: '',
    ...noLinks(),
    vnttyp: '',
    elgblagestrt: '',
    elgblagend: '',
    elgblgndr: '',
    elgblccptn: '',
    elgblspclnds: '',
    pymntmdnw: '0',
    pymntmdnwaap: '0',
    pymntmdvnt: '0',
    pymntmd: '0',
    prrgs: '',
    prrdt: '',
    ...noQuestions(),
    vntgglpyupi: '',
    vntgglpynmbr: '',
    vntpytmupi: '',
    vntpytmnmbr: '',
    vntphnpeupi: '',
    vntphnpenmbr: '',
    pydt: '',
  };
}
