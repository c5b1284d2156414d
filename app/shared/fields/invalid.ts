/**
 * The classes that mark an Ionic field as invalid: red, and announced by screen readers. Ionic reads its own two, but
 * replaces them by Angular's two after each letter, so all four are set.
 */
export const invalid = 'ion-touched ion-invalid ng-touched ng-invalid';
