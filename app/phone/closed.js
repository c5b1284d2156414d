// Stands in the app's place once the user has closed it, where the browser keeps the window open.

const start = () => location.replace('/');

document.querySelector('button').addEventListener('click', start);
document.addEventListener('visibilitychange', () => {
  if (document.visibilityState === 'visible') start();
});
// A phone that needed the memory loads the page anew when it is shown again.
if (performance.getEntriesByType('navigation').some(({ type }) => type !== 'navigate')) start();
