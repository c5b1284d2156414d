export const updateWords = {
  loader: 'Updating...',
  thanks: 'Updated Sucessfully',
  failure: { header: 'Updation Failed', subHeader: 'Oh no! Updation is failed' },
};
