import { Component, computed, input, output } from '@angular/core';
import { type CollegeStep, rowMembers } from '../../rules/college';
import { Needed } from '../fields/needed';
import { SearchSelect } from '../fields/search-select';
import type { CollegeChoice } from './college-choice';

interface Texts {
  label: string;
  heading: string;
  hint: string;
  needed: string;
  /** Replaces `needed` once the user has tried to go on. */
  missing?: string;
}

const texts: Record<CollegeStep, Texts> = {
  clgstt: {
    label: 'Name of the State',
    heading: 'State',
    hint: 'Select Name of the State',
    needed: 'Name of the State is Required.',
  },
  unvrstynm: {
    label: 'Name of the University/INIs',
    heading: 'University/INIs',
    hint: 'Select Name of the University/INIs',
    needed: 'Name of the University is Required.',
  },
  clgdstrct: {
    label: 'Name of the District',
    heading: 'District',
    hint: 'Select Name of the District',
    needed: 'Name of the District is Required.',
    missing: 'District Name is Required.',
  },
  clgnm: {
    label: 'Name of the College',
    heading: 'College',
    hint: 'Select Name of the College',
    needed: 'Name of the College is Required.',
  },
};

/** The field for one step in the choice of a college. Universities and colleges can be added to their lists. */
@Component({
  selector: 'app-college-step',
  template: `
    <app-needed
      [text]="(tried() && words().missing) || words().needed"
      [filled]="!!choice().record[step()]"
      [tried]="tried()"
    >
      <app-search-select
        #field
        [label]="label() ?? words().label"
        [heading]="heading() ?? words().heading"
        [hint]="hint() ?? words().hint"
        [text]="member()"
        [list]="choice().list(step())"
        [canAdd]="step() === 'unvrstynm' || step() === 'clgnm'"
        [disabled]="disabled()"
        [chosen]="choice().chosen(step())"
        (chosenChange)="choice().choose(step(), $event[0]); changed.emit()"
        (add)="add.emit(field)"
      />
    </app-needed>
  `,
  imports: [Needed, SearchSelect],
})
export class CollegeStepField {
  readonly choice = input.required<CollegeChoice>();
  readonly step = input.required<CollegeStep>();
  // Replace the usual texts.
  readonly label = input<string>();
  readonly heading = input<string>();
  readonly hint = input<string>();
  readonly tried = input.required<boolean>();
  readonly disabled = input(false);
  readonly changed = output();
  /** Emits when the user wants to add an entry that the list lacks. The page calls `close` when that is done. */
  readonly add = output<{ close(): void }>();

  protected readonly words = computed(() => texts[this.step()]);
  protected readonly member = computed(() => rowMembers[this.step()]);
}
