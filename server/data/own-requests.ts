/*
 * Turns the form of a blood request into the record that the server keeps, and applies later
 * changes to such a record. Both ways go through need, so the same fields are converted alike.
 */
import type { ChangedBloodRequest, NewBloodRequest } from '../../api/blood-requests';
import type { KeptBloodRequest } from './blood-requests';
import type { Ground } from './ground';

/** Each day of a new request is a request of its own. */
export function createdRequest(
  sent: NewBloodRequest,
  { blddt, strtdt1, enddt1 }: NewBloodRequest['rows'][number],
  ground: Ground,
): KeptBloodRequest {
  return {
    ...need(sent),
    bldid: ground.id(),
    ctg: 'bld',
    active: '1',
    blddt,
    startdt: strtdt1,
    enddt: enddt1,
    bldlt: Number(sent.bldlt),
    bldlng: Number(sent.bldlng),
    bldmplctn: sent.bldmplctn,
    pydt: null,
    reqdt: new Date(sent.reqdt).toISOString(),
    bldprsnnm: sent.bldprsnnm,
    bldcusphn: sent.bldcusphn,
    bldcrpphn: null,
    bldcusid: sent.bldcusid,
    usractive: '1',
  };
}

/**
 * Overwrites only what need returns, so the id, day, place and contact stay as they were. A field
 * that `sent` lacks arrives as undefined and replaces the kept value.
 */
export function changeRequest(request: KeptBloodRequest, sent: ChangedBloodRequest): void {
  Object.assign(request, need(sent));
}

/**
 * The groups are joined into one text: "O+" and "O-" give "O+,O-", and an empty list gives an
 * empty text.
 */
function need(sent: NewBloodRequest | ChangedBloodRequest) {
  const { bldpnm, bldgrup, nounts, reqcontent, wllpay, bldperunt, srchkms } = sent;
  const { ntapplcbl, brkfst, lnch, dnnr, cffsncks } = sent;
  const { qust1, qust2, qust3, qust4, qust5 } = sent;
  return {
    ...{ bldpnm, bldgrup, nounts, reqcontent, wllpay, bldperunt, srchkms },
    ...{ ntapplcbl, brkfst, lnch, dnnr, cffsncks },
    ...{ qust1, qust2, qust3, qust4, qust5 },
    elbldgrup: [...sent.elbldgrup].join(','),
  };
}
