/** After so long nobody answers any more, whatever the browser still waits for. In milliseconds. */
const patience = 5 * 60_000;

const underway = new Set<string>();

/** Whether the same was sent before, from whichever page, and its answer may still come. */
export function isUnderway(request: object): boolean {
  return underway.has(timeless(request));
}

/** Sends what must not arrive twice. */
export async function sendOnce<Request extends object, Reply>(
  request: Request,
  post: (request: Request) => Promise<Reply>,
): Promise<Reply> {
  const content = timeless(request);
  const forget = () => underway.delete(content);
  underway.add(content);
  const timer = setTimeout(forget, patience);
  try {
    return await post(request);
  } finally {
    clearTimeout(timer);
    forget();
  }
}

/** Whoever tries again sends the same at another time. */
function timeless(request: object): string {
  const isTime = (name: string) => /req(\w*date|dt)$/.test(name);
  return JSON.stringify(request, (name, value) => (isTime(name) ? undefined : value));
}
