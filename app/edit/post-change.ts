/*
 * Builds a new record on each call, over which the edit forms spread their own values, so no form
 * can alter another's defaults.
 */
import type { PostChange } from '../../api/company-requests';
import { noFood } from '../shared/post-form/food-fields';
import { noLinks } from '../shared/post-form/link-fields';
import { noQuestions } from '../shared/post-form/question-fields';
import { noTerms } from '../shared/post-form/terms';

/** The empty record of a changed post. Requests to companies and broadcasts are sent with the same members. */
export function emptyChange(): PostChange {
  // Switches that are off are the text '0', and what is unknown is empty. `reqctg` '2' suits
  // broadcasts; the form for company requests must replace it with '1'.
  return {
    jbid: '',
    reqcontent: '',
    ...noLinks(),
    avatar: '',
    avatar1: '',
    avatar2: '',
    avatarc: '',
    avatar1c: '',
    avatar2c: '',
    ...noFood(),
    ...noTerms(),
    ...noQuestions(),
    sntplc: '0',
    pymntmdnw: '0',
    pymntmdnwaap: '0',
    pymntmdvnt: '0',
    reqctg: '2',
    vntid: '',
    mgsid: '',
    stdpcl: '',
    ctg: '',
    mgsphn: '',
    plcphn: '',
    plcmntfcrid: '',
    plcclgid: '',
    plcclgname: '',
    reqdt: '',
    payment_id: '',
    mgsdsblts: '',
    stdctg: '',
    hgstdgr: '',
  };
}
