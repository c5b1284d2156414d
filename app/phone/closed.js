// Shows in place of the app when the user has closed it, but the browser keeps the window open.

const start = () => location.replace('/');

document.querySelector('button').addEventListener('click', start);
document.addEventListener('visibilitychange', () => {
  if (document.visibilityState === 'visible') start();
});
// The phone may drop this page, and load it again when the user comes back. That starts the app, too.
if (performance.getEntriesByType('navigation').some(({ type }) => type !== 'navigate')) start();
