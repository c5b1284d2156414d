import type { Digit } from '../../api/common';
import type { CompanyRequest, CompanyRequestKind } from '../../api/company-requests';
import { type KeptCompany, companies, requestKinds } from './companies';
import type { Ground } from './ground';
import { pictureFlags } from './pick';
import { address } from './places';

/** An officer's request to one company as the server keeps it. */
export interface KeptCompanyRequest extends CompanyRequest {
  plcmntfcrid: Digit;
  crpdtlid: Digit;
}

export const requestPictures = ['pclimg', 'pclimg1', 'pclimg2'] as const;

const texts: Record<CompanyRequestKind, string> = {
  crpiv: 'Forty students of mechanical engineering would like to see your works.',
  crpspch: 'Please tell our final year students how they start well in their first job.',
  crpplc: 'We invite you to a campus drive. 120 students of the final year take part.',
  crpvnt: 'Our technical festival looks for judges and for a company that shows its work.',
  crpspor: 'Your logo on every poster of our culturals, and a stall at the entrance.',
};

/** How far each request has come: the answer, and in how many days the event is. */
const states: (Partial<CompanyRequest> & { ahead: number })[] = [
  { ahead: -20, status: '1', crp_active: '3' },
  { ahead: -3, status: '0' },
  { ahead: 12, status: '2' },
  { ahead: 5, status: '1' },
  { ahead: 9, status: '0' },
];

/** The sample officer's requests: one of each kind in each state. */
export function companyRequests(ground: Ground): KeptCompanyRequest[] {
  const town = companies(ground);
  return requestKinds.flatMap(({ ctgvlu }, kind) =>
    states.map(({ ahead, ...state }, index) => {
      const id = 5001 + kind * states.length + index;
      const sent = new Date(ground.now());
      sent.setDate(sent.getDate() + Math.min(ahead - 14, -1));
      const answered = state.status !== '0' && new Date(sent.getTime() + 26 * 3600_000).toISOString();
      return {
        ...companyRequest(town[(kind * 5 + index) % town.length], ctgvlu as CompanyRequestKind),
        ...pictureFlags(`clg_accets/pclrqst_imgs/${id}`, requestPictures),
        pclrqstid: String(id),
        plcmntfcrid: '1',
        reqcntnt: texts[ctgvlu as CompanyRequestKind],
        nosts: String(40 + 20 * kind),
        vntdt: ground.day(ahead),
        starttm: '10:00',
        endtm: '16:30',
        pclreqsentdate: sent.toISOString(),
        pclacctDate: answered || null,
        deleted_on: state.crp_active === '3' ? ground.day(-2) : null,
        ...(ctgvlu === 'crpiv' ? {} : { address: address(4) }),
        ...state,
      };
    }),
  );
}

/**
 * A new request to a company. It takes place there, as an industrial visit does, unless the caller replaces the
 * address.
 */
export function companyRequest(company: KeptCompany, ctgtxt: CompanyRequestKind) {
  return {
    ctgtxt,
    crpdtlid: company.crpdtlid,
    crpnm: company.crpnm,
    crpphone: company.crpphone,
    crp_active: '1',
    deleted_on: null,
    address: company.address,
    vntlt: company.crplat,
    vntlng: company.crplng,
    active: '1',
    status: '0',
    pclacctDate: null,
  };
}
