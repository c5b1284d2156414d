/*
 * Answers an officer's calls about requests to companies, all of them kept in the list
 * world.companyRequests. Both calls that send go through addRequest, which adds a request and
 * leaves a callback that later accepts or denies it. The calls that show, change or cancel a
 * single request find it with ownRequest and change it in place. An empty answer means that
 * nothing was changed.
 */
import type { CollegeApi, CompanyRequestRecord } from '../api/college';
import type { Digit } from '../api/common';
import type { CompanyRequestKind, CompanyRequestsApi } from '../api/company-requests';
import { same } from '../app/rules/codes';
import { momentOf } from '../app/rules/dates';
import { eventCodes, isCancelled } from '../app/rules/event-terms';
import { answerCodes } from '../app/rules/shared-posts';
import { companyRequest } from './data/company-requests';
import type { Handlers } from './handlers';
import type { World } from './world';

export const companyRequests: Handlers<CompanyRequestsApi & Pick<CollegeApi, 'pclrqst' | 'pclrqstall'>> = {
  crpvntdel: ({ plcmntfcrid, pclrqstid, text }, world) => {
    const request = ownRequest(world, plcmntfcrid, pclrqstid);
    if (!request || isCancelled(request) || !text) return {};
    // The request is marked and stays in the list, so crpvntfulldetails still finds it, while
    // plcreqstt leaves it out.
    request.active = String(eventCodes.cancelled);
    world.text(request.crpphone, text);
    return { sucess: '1' };
  },
  crpvntfulldetails: ({ vntid, plcid }, world) => ({
    vntData: ownRequest(world, world.officer(plcid)?.plcmntfcrid, vntid),
  }),
  pclrqst: (sent, world) => {
    // Comes first because its success becomes the id of the request.
    const kept = world.keep('pclrqst', sent);
    addRequest(world, kept.success, sent.crpdtlid, sent);
    return kept;
  },
  pclrqstall: (sent, world) => {
    // Each company gets a request with an id of its own, although what was sent is kept just once.
    for (const { crpdtlid } of sent.crp) addRequest(world, world.id(), crpdtlid, sent);
    return world.keep('pclrqstall', sent);
  },
  pclvntupd: (sent, world) => {
    const request = ownRequest(world, world.officer(sent.plcid)?.plcmntfcrid, sent.vntid);
    // A request can be changed only before it starts: with a start at 10:00, a change at 10:00 is
    // already too late.
    if (!request || isCancelled(request) || momentOf(request.vntdt, request.starttm) <= world.now()) {
      return {};
    }
    request.reqcntnt = sent.reqcontent;
    request.nosts = String(sent.nosts ?? '');
    const { avatar, avatar1, avatar2, avatarc, avatar1c, avatar2c } = sent;
    const added = world.upload(picturesOf(sent.vntid), {
      pclimg: avatar,
      pclimg1: avatar1,
      pclimg2: avatar2,
    });
    // A new picture wins over the one that the caller names as current. With neither, the request
    // has no picture any more.
    request.pclimg = added.pclimg || avatarc;
    request.pclimg1 = added.pclimg1 || avatar1c;
    request.pclimg2 = added.pclimg2 || avatar2c;
    return { sucess: '1' };
  },
  // The last added comes first. The filters make a new array, so reversing it leaves the order of
  // world.companyRequests alone.
  plcreqstt: ({ ctg, plcmntfcrid }, world) => ({
    requestStatus: world.companyRequests
      .filter((request) => request.ctgtxt === ctg && same(request.plcmntfcrid, plcmntfcrid))
      .filter((request) => !isCancelled(request))
      .reverse(),
  }),
};

function ownRequest(world: World, officer: Digit | undefined, id: Digit) {
  return world.companyRequests.find(
    ({ pclrqstid, plcmntfcrid }) => same(pclrqstid, id) && same(officer, plcmntfcrid),
  );
}

function addRequest(world: World, id: string, crpdtlid: Digit, sent: CompanyRequestRecord): void {
  const company = world.company(crpdtlid);
  // For an unknown company nothing is added, yet the callers still answer as usual.
  if (!company) return;
  const { pclimg, pclimg1, pclimg2 } = sent;
  // What was sent comes after the sample values and so replaces them. The address and position are
  // replaced only together, when clgmplctn is sent.
  const request = {
    ...companyRequest(company, sent.ctgtxt as CompanyRequestKind),
    pclrqstid: id,
    plcmntfcrid: sent.plcmntfcrid,
    reqcntnt: sent.reqcntnt,
    nosts: sent.nosts,
    vntdt: sent.vntdt,
    starttm: sent.starttm,
    endtm: sent.endtm,
    pclreqsentdate: String(sent.pclreqsentdate),
    ...world.upload(picturesOf(id), { pclimg, pclimg1, pclimg2 }),
    ...(sent.clgmplctn ? { address: sent.clgmplctn, vntlt: sent.clglt, vntlng: sent.clglng } : {}),
  };
  world.companyRequests.push(request);
  // The callback holds the same object as the list, so it sees a cancellation made in the meantime
  // and then gives no answer.
  world.later(() => {
    if (isCancelled(request) || !same(request.status, answerCodes.waiting)) return;
    // The id decides the answer: 5003 leaves 3 when divided by 4 and is denied, 5004 leaves 0 and
    // is accepted.
    request.status = String(Number(id) % 4 === 3 ? answerCodes.denied : answerCodes.accepted);
    Object.assign(request, { pclacctDate: world.now().toISOString() });
  });
}

function picturesOf(id: Digit): string {
  return `clg_accets/pclrqst_imgs/${id}`;
}
