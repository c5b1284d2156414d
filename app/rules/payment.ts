import type { PayeeAccounts } from '../../api/common';

/** How a payment was made. Cash is taken at the venue only. */
export type PaymentMode = 'gglpy' | 'phnpe' | 'pytm' | 'imps' | 'neft' | 'cash';

export const modeNames: Record<PaymentMode, string> = {
  gglpy: 'Google Pay',
  phnpe: 'PhonePe',
  pytm: 'Paytm',
  imps: 'IMPS',
  neft: 'NEFT',
  cash: 'CASH',
};

/** The name and the picture of a mode; nothing for a code that is none. */
export function modeLogo(code: string): { name: string; picture: string } | undefined {
  const name = modeNames[code as PaymentMode] as string | undefined;
  return name ? { name, picture: `assets/imgs/${code === 'cash' ? 'cashp' : code}.png` } : undefined;
}

/** Who is paid, and then looks at the proof. */
export type Payee = 'shop' | 'professional' | 'organizer';

/** A payment that the payer says to have made, with a picture that shows it. */
export interface PaymentProof {
  ctg: PaymentMode;
  image: string;
}

/** How an application carries the proof. */
export function proofMembers({ ctg, image }: PaymentProof) {
  return { paysts: '2' as const, pymtmd: ctg, scrnsht: image };
}

/** The modes that the payee's accounts allow, in the order in which they are offered. */
export function offeredModes(accounts: Partial<PayeeAccounts>): PaymentMode[] {
  const bank = accounts.vntaccno && accounts.vntifsc;
  const modes: [PaymentMode, unknown][] = [
    ['gglpy', accounts.vntgglpyupi || accounts.vntgglpynmbr],
    ['phnpe', accounts.vntphnpeupi || accounts.vntphnpenmbr],
    ['pytm', accounts.vntpytmupi || accounts.vntpytmnmbr],
    ['imps', bank],
    ['neft', bank],
  ];
  return modes.filter(([, given]) => given).map(([mode]) => mode);
}

/** The mode that needs no choice, because it is the only one. */
export function preselectedMode(accounts: Partial<PayeeAccounts>): PaymentMode | '' {
  const modes = offeredModes(accounts);
  return modes.length === 1 ? modes[0] : '';
}

/** The payee accounts of a post, apart from everything else in it. */
export function accountsOf(post: PayeeAccounts): PayeeAccounts {
  const { vntgglpyupi, vntgglpynmbr, vntpytmupi, vntpytmnmbr } = post;
  const { vntphnpeupi, vntphnpenmbr, vntaccno, vntifsc } = post;
  return {
    vntgglpyupi,
    vntgglpynmbr,
    vntpytmupi,
    vntpytmnmbr,
    vntphnpeupi,
    vntphnpenmbr,
    vntaccno,
    vntifsc,
  };
}
