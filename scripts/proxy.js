const target = `http://localhost:${process.env.SERVER_PORT}`;

/** What the local server answers while `npm run dev` serves the app. */
export default {
  '/dezodivo': { target },
  '/maps': { target },
  '/phone': { target },
  '/push': { target },
  // An empty list of files, so that the service worker caches none and each change shows.
  '/files.json': { target, bypass: (_request, response) => response.end('{}') },
};
