/** What stands beside a text and says it in its place. */
type Words = HTMLElement & { said: string };

const name = 'app-words';
const words = new WeakMap<Node, Words>();

/**
 * A browser that translates the page takes each text out and leaves its own words there, while the app goes on writing into
 * the text that nobody sees. So from the first translation on the app's texts stay where they are, but empty, and beside
 * each stands an element that says the same. In there the browser may do what it likes, until the app changes the sentence.
 */
export function keepTranslationsTrue(): void {
  const whole = { childList: true, subtree: true };
  const first = new MutationObserver((changes) => {
    if (!changes.some(({ addedNodes }) => [...addedNodes].some(({ nodeName }) => nodeName === 'FONT')))
      return;
    first.disconnect();
    takeBack(changes);
    textsIn(document.body).forEach(say);
    const next = new MutationObserver((changes) => {
      follow(changes.filter(({ target }) => !elementOf(target)?.closest(name)));
      next.takeRecords();
    });
    next.observe(document.body, { ...whole, characterData: true });
  });
  first.observe(document.body, whole);
}

/** Puts each text back for which a translation stands in the page itself. */
function takeBack(changes: MutationRecord[]): void {
  const translations = document.querySelectorAll(`font:not(${name} *)`);
  if (!translations.length) return;
  // Backwards: then what stood behind a text is there again.
  for (const { target, removedNodes, nextSibling } of [...changes].reverse()) {
    for (const node of removedNodes) if (node instanceof Text) target.insertBefore(node, nextSibling);
  }
  for (const translation of translations) translation.remove();
}

function follow(changes: MutationRecord[]): void {
  takeBack(changes);
  const changed = new Set<Node>();
  const sentences = new Set<Element>();
  for (const { type, target, addedNodes, removedNodes } of changes) {
    if (type === 'characterData') changed.add(target);
    for (const node of removedNodes) if (!node.isConnected) words.get(node)?.remove();
    for (const text of [...addedNodes].flatMap(textsIn)) {
      // A text that has moved takes its words along.
      if (words.has(text)) text.after(words.get(text)!);
      else changed.add(text);
    }
    if ([...target.childNodes].some((node) => words.has(node))) sentences.add(sentenceOf(target));
  }
  for (const text of changed) {
    say(text as Text);
    if (text.isConnected) sentences.add(sentenceOf(text));
  }
  // In new texts, for which no translation is on its way.
  for (const sentence of sentences) {
    for (const part of sentence.querySelectorAll<Words>(name)) part.replaceChildren(part.said);
  }
}

function say(text: Text): void {
  // What no browser translates stays as it is.
  if (!words.has(text) && text.parentElement?.closest('textarea, script, style, svg, [translate=no]')) return;
  const said = text.data;
  const element = words.get(text) ?? (document.createElement(name) as Words);
  words.set(text, Object.assign(element, { said }));
  text.data = '';
  element.replaceChildren(said);
  if (said) text.after(element);
  else element.remove();
}

function textsIn(node: Node): Text[] {
  const texts = document.createNodeIterator(node, NodeFilter.SHOW_TEXT);
  const found: Text[] = [];
  for (let text = texts.nextNode(); text; text = texts.nextNode()) {
    if (!elementOf(text)?.closest(name)) found.push(text as Text);
  }
  return found;
}

/** What the browser may translate as one: a text with all that stands in the same line. */
function sentenceOf(node: Node): Element {
  let element = elementOf(node)!;
  while (/^(inline|contents)$/.test(getComputedStyle(element).display)) element = element.parentElement!;
  return element;
}

function elementOf(node: Node): Element | null {
  return node instanceof Element ? node : node.parentElement;
}
