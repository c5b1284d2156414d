import { Component, inject } from '@angular/core';
import { NewStudent } from './new-student';
import { StudentDegree } from './student-degree';
import { StudentDetailsForm } from './student-details';
import { StudentSchool } from './student-school';

/** How far a finger must move sideways to count as a swipe, in pixels. */
const swipe = 80;

/** Registers a student: the person, then each degree from the present one down, then the school. */
@Component({
  selector: 'app-student-form',
  template: `
    @for (turn of [student.turned()]; track turn) {
      @switch (student.slide) {
        @case ('details') {
          <app-student-details class="view" />
        }
        @case ('degree') {
          <app-student-degree class="view" />
        }
        @case ('school') {
          <app-student-school class="view" />
        }
      }
    }
  `,
  imports: [StudentDegree, StudentDetailsForm, StudentSchool],
  host: { '(touchstart)': 'begin($event)', '(touchend)': 'end($event)' },
})
export class StudentForm {
  protected readonly student = inject(NewStudent);

  private start?: Touch;

  /** Ignores swipes in a text field, because they move the text there. */
  protected begin({ touches, target }: TouchEvent): void {
    const inField = (target as Element).closest('ion-input');
    this.start = touches.length === 1 && !inField ? touches[0] : undefined;
  }

  /** A swipe to the right brings the first slide back. */
  protected end({ changedTouches: [end] }: TouchEvent): void {
    const { start } = this;
    if (!start || !this.student.canGoBack) return;
    const across = end.clientX - start.clientX;
    if (across > swipe && Math.abs(end.clientY - start.clientY) < across / 2) this.student.show('details');
  }
}
