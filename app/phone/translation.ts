import { type Renderer2, RendererFactory2, inject } from '@angular/core';

/** Stands beside a text and says it in its place. */
type Words = HTMLElement & { said: string };

const name = 'app-words';
const words = new WeakMap<Node, Words>();
/** What Angular has put into the page and not taken out again: a text that goes without it was taken by the browser. */
const ownNodes = new WeakSet<Node>();

/**
 * A browser that translates the page takes each text out and leaves its own words there, while the app goes on writing into
 * the text that nobody sees. So from the first translation on the app's texts stay where they are, but empty, and beside
 * each stands an element that says the same. In there the browser may do what it likes, until the app changes the line.
 */
export function keepTranslationsTrue(): void {
  noteOwnNodes();
  const whole = { childList: true, subtree: true };
  const first = new MutationObserver((changes) => {
    if (!takeBack(changes)) return;
    first.disconnect();
    textsIn(document.body).forEach(say);
    const next = new MutationObserver((changes) => {
      const outside = changes.filter(({ target }) => !elementOf(target)?.closest(name));
      takeBack(outside);
      follow(outside);
      next.takeRecords();
    });
    next.observe(document.body, { ...whole, characterData: true });
  });
  first.observe(document.body, whole);
}

function noteOwnNodes(): void {
  // The renderers of all components inherit from this one.
  const renderer: Renderer2 = Object.getPrototypeOf(inject(RendererFactory2).createRenderer(null, null));
  const { appendChild, insertBefore, removeChild } = renderer;
  renderer.appendChild = function (parent, node) {
    ownNodes.add(node);
    appendChild.call(this, parent, node);
  };
  renderer.insertBefore = function (parent, node, next, isMove) {
    ownNodes.add(node);
    insertBefore.call(this, parent, node, next, isMove);
  };
  renderer.removeChild = function (parent, node, isHost) {
    ownNodes.delete(node);
    removeChild.call(this, parent, node, isHost);
  };
}

/** Puts back the texts that the browser has taken out of the page itself. Whether it had begun to. */
function takeBack(changes: MutationRecord[]): boolean {
  const translations = changes.flatMap(({ addedNodes }) =>
    [...addedNodes].filter((node): node is Element => node.nodeName === 'FONT'),
  );
  // The two steps may come one by one.
  if (!translations.length && !changes.some(isTaking)) return false;
  // Backwards: then what stood behind a text is there again.
  for (const { target, removedNodes, nextSibling } of [...changes].reverse()) {
    for (const node of removedNodes) if (node instanceof Text) target.insertBefore(node, nextSibling);
  }
  for (const translation of translations) translation.remove();
  return true;
}

function isTaking({ target, removedNodes }: MutationRecord): boolean {
  return [...removedNodes].some(
    (node) =>
      node instanceof Text &&
      !node.isConnected &&
      // Ionic takes no single text out of its own windows.
      (ownNodes.has(node) || elementOf(target)!.closest('ion-alert, ion-action-sheet, ion-loading')),
  );
}

/** What the app has changed is said anew, with all that stands in the same line. */
function follow(changes: MutationRecord[]): void {
  const texts = new Set<Text>();
  const lines = new Set<Element>();
  for (const { target, addedNodes, removedNodes } of changes) {
    if (target instanceof Text) {
      words.get(target)?.remove();
      words.delete(target);
    }
    for (const node of removedNodes) words.get(node)?.remove();
    for (const text of [...addedNodes].flatMap((node) => textsIn(node))) if (text.data) texts.add(text);
    if (target.isConnected) lines.add(lineOf(target));
  }
  for (const line of lines) for (const text of textsIn(line, isInline)) texts.add(text);
  texts.forEach(say);
}

/** Says it in a new element each time: a translation for the one before may still be on its way. */
function say(text: Text): void {
  const said = text.data || words.get(text)?.said;
  // What no browser translates stays as it is.
  const apart = 'textarea, script, style, svg, [translate=no]';
  if (!said?.trim() || !text.isConnected || text.parentElement!.closest(apart)) return;
  const element = Object.assign(document.createElement(name) as Words, { said });
  element.append(said);
  words.get(text)?.remove();
  words.set(text, element);
  text.data = '';
  text.after(element);
}

function textsIn(node: Node, isPart = (_: Element) => true): Text[] {
  if (node instanceof Text) return [node];
  return [...node.childNodes].flatMap((child) =>
    child instanceof Element && (child.localName === name || !isPart(child)) ? [] : textsIn(child, isPart),
  );
}

/** What the browser may translate as one. */
function lineOf(node: Node): Element {
  const element = elementOf(node)!;
  return isInline(element) ? lineOf(element.parentElement!) : element;
}

function isInline(element: Element): boolean {
  return /^(inline|contents)$/.test(getComputedStyle(element).display);
}

function elementOf(node: Node): Element | null {
  return node instanceof Element ? node : node.parentElement;
}
