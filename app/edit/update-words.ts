/*
 * Holds the messages that the three edit forms add to their errands.
 */
import { saveAgain } from '../shared/sending/errand';

export const updateWords = {
  loader: 'Updating...',
  long: true,
  thanks: 'Updated Sucessfully',
  unknown: saveAgain,
  failure: { header: 'Updation Failed', subHeader: 'Oh no! Updation is failed' },
};
