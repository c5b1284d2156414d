import type { Digit, SavedAddresses } from '../../api/common';
import type { Shop } from '../../api/products';
import type { Professional } from '../../api/services';
import { same } from '../rules/codes';

/** A shop or a professional that the search has found, and whether the request goes there. */
export interface Candidate<Row extends Shop | Professional = Shop | Professional> {
  id: Digit;
  phone: string;
  address: string;
  open: boolean;
  selected: boolean;
  /** As the search gave it. */
  row: Row;
}

/** Everybody who is open is selected at first. */
export function candidates<Row extends Shop | Professional>(rows: readonly Row[]): Candidate<Row>[] {
  return rows.map((row) => {
    const open = same(row.active, 1);
    const [id, phone, address] =
      'mapid' in row
        ? [row.mapid, row.shopphone, row.shopaddress]
        : [row.srvcid, row.srvcphone, row.srvcaddress];
    return { id, phone, address, open, selected: open, row };
  });
}

/** The selected candidates, as the request names them. */
export function chosen<Row extends Shop | Professional>(
  all: readonly Candidate<Row>[],
): (Row & { selected: 1 })[] {
  return all.filter(({ selected }) => selected).map(({ row }) => ({ ...row, selected: 1 }));
}

/** The customer's details, with the same members for shops and for professionals. */
export interface Customer extends SavedAddresses {
  cusname: string;
  cusemail: string;
}

/** The times of a request: for two minutes everybody is asked at once, and then it stands for two days. */
export function requestTimes(now: Date) {
  const all = new Date(now.getTime() + 2 * 60_000);
  const end = new Date(all);
  end.setDate(end.getDate() + 2);
  return {
    cusreqsentdate: now,
    cusreqchkdate: now.getTime(),
    cusreqallenddate: all.getTime(),
    cusreqenddate: end.getTime(),
  };
}
