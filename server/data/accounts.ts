import type { ShopAccounts } from '../../api/common';
import { accounts } from '../../app/rules/payment';

const nothing = accounts('shp', () => '');

/** The payment accounts of the owner of a phone number: all kinds, one wallet only, or the bank only. */
export function accountsOf(phone: string, index: number): ShopAccounts {
  const bank = { shpaccno: `50100${phone}`, shpifsc: 'KELU0000412' };
  if (index % 3 === 1) return { ...nothing, shpphnpenmbr: phone };
  if (index % 3 === 2) return { ...nothing, ...bank };
  return { ...nothing, ...bank, shpgglpyupi: `${phone}@kelupay`, shpgglpynmbr: phone, shppytmnmbr: phone };
}
