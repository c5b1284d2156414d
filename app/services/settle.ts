import type { Errand, Outcome, Standing } from './errands';

/** After so long nobody answers any more, whatever the browser still waits for. In milliseconds. */
const patience = 5 * 60_000;
/** Whoever sends the same after so long wants it once more, as the same order on another day. */
const memory = 60 * 60_000;

const doneWords = ['success', 'sucess', 'vntconfirm', 'bldconfirm', 'ratinga', 'userData'] as const;

/** Something that was sent: its answer, as long as it may come, and how to find out without one. */
interface Sent {
  since: number;
  answer?: Promise<Outcome | undefined>;
  look?: Errand['look'];
}

/** What was sent from any page, and may have arrived although nobody has heard of it. */
const unheard = new Map<unknown, Sent>();

interface Settled<Reply> {
  reply?: Reply;
  /** Nothing when it can't be known. */
  standing?: Standing;
  /** The same was sent again meanwhile, and whoever did that hears how it ended. */
  overtaken?: boolean;
}

/**
 * Sends something, and finds out how things stand then. What must arrive `once` is looked for before it is sent again,
 * and not sent while the answer to the first time may still come.
 */
export async function settle<Reply extends Outcome>({
  post,
  look,
  once,
}: Pick<Errand, 'look' | 'once'> & { post: () => Promise<Reply> }): Promise<Settled<Reply>> {
  const name = once ? timeless(once) : {};
  const since = Date.now();
  const last = unheard.get(name);
  const earlier = last && since - last.since < memory ? last : undefined;
  const sent: Sent = { ...earlier, since };
  unheard.set(name, sent);
  if (earlier?.look) {
    const standing = await earlier.look(false).catch(() => undefined);
    if (standing) unheard.delete(name);
    if (standing || (standing === undefined && !sent.answer)) return { standing };
  }
  if (!sent.answer) Object.assign(sent, { answer: answerTo(post), look });
  const reply = (await sent.answer) as Reply | undefined;
  if (unheard.get(name) !== sent) return { overtaken: true };
  sent.answer = undefined;
  const standing = isDone(reply) || (await sent.look?.(!!reply).catch(() => undefined));
  if (!once || reply || standing || !sent.look) unheard.delete(name);
  return { reply, standing };
}

/** Whether the same was sent before, and nobody has heard yet how that ended. */
export function isUnheard(request: object): boolean {
  return unheard.has(timeless(request));
}

/** The server refuses who has applied before: then it is done, too. */
function isDone(reply?: Outcome): boolean {
  return doneWords.some((word) => reply?.[word]) || reply?.error?.text === 'applied';
}

function answerTo(post: Errand['post']): Promise<Outcome | undefined> {
  const late = new Promise<undefined>((resolve) => setTimeout(resolve, patience));
  return Promise.race([post().catch(() => undefined), late]);
}

/** Whoever tries again sends the same at another time. */
function timeless(request: object): string {
  const isTime = (name: string) => /req(\w*date|dt)$/.test(name);
  return JSON.stringify(request, (name, value) => (isTime(name) ? undefined : value));
}
