/*
 * Makes the `joined` function usable in templates as a pipe.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import { joined } from '../../rules/texts';

@Pipe({ name: 'joined' })
export class Joined implements PipeTransform {
  readonly transform = joined;
}
