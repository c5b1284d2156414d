/**
 * The classes of an Ionic field with something wrong in it: red, and told as such to screen readers. Ionic draws by
 * its own two, and renews them from Angular's after each letter.
 */
export const invalid = 'ion-touched ion-invalid ng-touched ng-invalid';
