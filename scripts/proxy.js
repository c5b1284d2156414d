const target = `http://localhost:${process.env.PORT}`;

/** What the local server answers while `npm run dev` serves the app. */
export default {
  '/dezodivo': { target },
  '/maps': { target },
  '/phone': { target },
  // The service worker keeps the files that this list names: none, so that each change shows.
  '/files.json': { target, bypass: (_request, response) => response.end('{}') },
};
