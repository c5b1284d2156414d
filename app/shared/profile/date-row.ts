import { Component, computed, input, model, output } from '@angular/core';
import { DateField, type DatePart, datePartText } from '../fields/date-field';
import { ProfileRow } from './profile-row';

/** One line of a profile that is a day, a month or a year. */
@Component({
  selector: 'app-date-row',
  template: `
    <app-profile-row
      [name]="name()"
      [label]="label()"
      [picture]="picture()"
      [icon]="icon()"
      [value]="text()"
      [isBlank]="!day()"
      [refusal]="refusal()"
      (save)="save.emit()"
    >
      <ng-template>
        <app-date-field
          hint="Select"
          [label]="label()"
          [start]="start()"
          [precision]="precision()"
          [(day)]="day"
        />
      </ng-template>
    </app-profile-row>
  `,
  styleUrl: './row.css',
  imports: [DateField, ProfileRow],
})
export class DateRow {
  readonly name = input.required<string>();
  readonly label = input.required<string>();
  /** A picture of assets/img, or else the name of an icon. */
  readonly picture = input<string>();
  readonly icon = input<string>();
  /** Where the wheels stand while no day is chosen. */
  readonly start = input<string>();
  readonly precision = input<DatePart>('day');
  readonly day = model.required<string | null>();
  /** The toast when the row is saved empty. Without it, the row just closes. */
  readonly refusal = input('');
  readonly save = output();

  protected readonly text = computed(() => datePartText(this.day(), this.precision()));
}
