import { Injectable, inject } from '@angular/core';
import type { Digit } from '../../api/common';
import { ScriptProvider } from '../services/script.provider';
import type { Ability } from '../shared/college/ability';
import type { AbilityField } from '../shared/college/ability-field';
import type { CollegeChoice } from '../shared/college/college-choice';
import type { PickField } from '../shared/fields/pick-field';
import { type Add, additions } from './additions';
import { CmmnpstsPage } from './cmmnpsts.page';

/** Asks for a name that a pick-list lacks. */
@Injectable({ providedIn: 'root' })
export class AskAddition {
  private readonly scrpt = inject(ScriptProvider);

  /** Gives the name, or undefined if the user cancels. `rows` are the list's rows, which must not have the name yet. */
  async ask(flag: Digit, rows?: readonly object[]): Promise<string | undefined> {
    const add = await this.scrpt.presentPopover<Add>(CmmnpstsPage, { flag: String(flag), chkdata: rows });
    return add?.[additions[flag]!.member];
  }

  /** Adds a name to the list of a field, and chooses it. */
  async addName<Member extends string>(flag: Digit, field: PickField<Member>): Promise<string | undefined> {
    const name = await this.ask(flag, field.list().rows());
    if (name) field.take(name);
    return name;
  }

  /** Adds a university or a college to its list, and closes the list. Gives false if the user cancels. */
  async addCollege(
    choice: CollegeChoice,
    step: 'unvrstynm' | 'clgnm',
    list: { close(): void },
  ): Promise<boolean> {
    const name = await this.ask(step === 'unvrstynm' ? 1 : 2, choice.list(step).rows());
    if (!name) return false;
    choice.add(step, name);
    list.close();
    return true;
  }

  /**
   * Adds a language, a skill or a course, and chooses it beside the others. `list` is the open list, if it should close
   * then.
   */
  async addAbility<Row extends object>(
    ability: Ability<Row>,
    field: AbilityField<Row>,
    list?: { close(): void },
  ): Promise<void> {
    const name = await this.ask(ability.flag, ability.list.rows());
    if (!name) return;
    field.choose([...ability.chosen, ability.add(name)]);
    list?.close();
  }
}
