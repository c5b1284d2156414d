import { Component, computed, inject, input } from '@angular/core';
import type { DegreeRow } from '../../api/college-profile';
import type { Digit } from '../../api/common';
import { same } from '../rules/codes';
import { told } from '../rules/texts';
import { type PageParameters, Pages } from '../services/pages';
import { ScriptProvider } from '../services/script.provider';
import { storedIdentity } from '../services/sign-in';
import { ChoiceField } from '../shared/fields/choice-field';
import { TickLine } from '../shared/fields/tick-line';
import type { ListLoad } from '../shared/lists/list-load';
import { Fact } from '../shared/page/fact';
import { Unbroken } from '../shared/page/unbroken';
import { EditHeading } from '../shared/profile/edit-heading';
import { Confirm } from '../shared/sending/confirm';
import { degreeHeading, hasSecond, heldLevels, newLevels, reachedIn } from './degree-rows';

/** The degrees of a student. Each is changed on a page of its own, and so are those that the student adds. */
@Component({
  selector: 'app-student-degrees',
  templateUrl: './student-degrees.html',
  styles: `
    h3 {
      margin: 14px 0 2px;
      font-size: 0.9375rem;
      font-weight: 600;
    }

    /* Two columns, each with its label above. */
    dl {
      display: grid;
      grid-template-rows: auto auto;
      grid-auto-flow: column;
      justify-content: start;
      gap: 0 16px;
      margin: 0;
    }

    dt {
      color: var(--ink-soft);
      font-size: 0.875rem;
    }

    dd {
      margin: 0;
    }
  `,
  imports: [ChoiceField, EditHeading, Fact, TickLine, Unbroken],
})
export class StudentDegrees {
  readonly list = input.required<ListLoad<DegreeRow>>();
  readonly rows = input.required<readonly DegreeRow[]>();
  /** The level that the student is at. */
  readonly level = input.required<string>();

  private readonly confirm = inject(Confirm);
  private readonly pages = inject(Pages);
  private readonly scrpt = inject(ScriptProvider);

  protected readonly addable = computed(() =>
    newLevels(this.rows()).map((level) => ({ text: level, value: level })),
  );
  protected readonly degreeHeading = degreeHeading;
  protected readonly hasSecond = hasSecond;
  protected readonly reachedIn = reachedIn;

  protected dgraddflg = false;
  /** The degree for which the app is asking whether to add another one of the same level. */
  protected asked?: Digit;

  /** Loads the degree again before it is edited, because an old one would undo the latest save. */
  protected async mgseditingqfln({ stdqlftndtlsid: id }: DegreeRow): Promise<void> {
    const row = await this.list().freshRow(({ stdqlftndtlsid }) => same(stdqlftndtlsid, id));
    if (row) this.open(row, { dgrgrdt: this.level(), adddgrflg: 'edtdgrflg' });
  }

  protected async addanthrdgrcnf(row: DegreeRow): Promise<void> {
    this.asked = row.stdqlftndtlsid;
    const message = told`Do you want to Add Another ${row.dgrgrdt} Degree?`;
    const isWanted = await this.confirm.ask({ header: 'Please Confirm', message });
    this.asked = undefined;
    if (isWanted) await this.addanthrdgr(row, row.dgrgrdt);
  }

  /**
   * Opens an empty form for a new degree. Only ids are taken from `row`, another degree of the student. A first degree has
   * no `row`.
   */
  protected async addanthrdgr(row: DegreeRow | undefined, dgrgrdt: string): Promise<void> {
    this.dgraddflg = false;
    const { length } = this.rows();
    const rows = await this.list().fresh();
    if (!rows) return;
    // The degree may have been added already. Nobody can delete one that was added twice.
    if (rows.length !== length)
      return this.scrpt.presentToast('There is another degree by now. Please check.');
    const first = { stdqlftndtlsid: '', mgsid: storedIdentity('student').id, active: '1' };
    this.open(row ?? first, { dgrgrdt, adddgrflg: 'adddgrflg', stddgr: heldLevels(rows).join() });
  }

  private open(row: Partial<DegreeRow>, parameters: Omit<PageParameters['/prfdt'], 'stdvluqlfndt'>): void {
    this.pages.open('/prfdt', { stdvluqlfndt: JSON.stringify([row]), ...parameters });
  }
}
