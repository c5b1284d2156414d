import { type Renderer2, RendererFactory2, inject } from '@angular/core';

/** An element that shows the text of the text node before it. */
type Words = HTMLElement & { said: string };

const name = 'app-words';
const words = new WeakMap<Node, Words>();
/** The nodes that Angular has inserted and not removed. If one of them disappears, the browser has removed it. */
const ownNodes = new WeakSet<Node>();

/**
 * Keeps the page up to date while the browser translates it. A browser replaces each text node by a translation, but
 * Angular goes on updating the old node, which nobody sees. So from the first translation on, the text nodes stay in
 * the page, but empty, and an element after each shows its text. The browser may translate that element. When Angular
 * changes the text, a new element replaces it.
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

/**
 * Puts back the text nodes that the browser has replaced, and removes its translations: `<font>` elements, or in Safari
 * other text nodes. False if there were none.
 */
function takeBack(changes: MutationRecord[]): boolean {
  const parents = new Set(changes.filter(isTaking).map(({ target }) => target));
  const translations = changes.flatMap(({ target, addedNodes }) =>
    [...addedNodes].filter(
      (node): node is ChildNode =>
        node.nodeName === 'FONT' || (parents.has(target) && node instanceof Text && !ownNodes.has(node)),
    ),
  );
  // The browser may remove the text and insert the translation in two separate steps.
  if (!translations.length && !parents.size) return false;
  // Starts with the last change, so that the node after a text is already back when the text is.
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
      // Ionic's overlays aren't rendered by Angular. But Ionic removes no single texts there, so it was the browser.
      (ownNodes.has(node) || elementOf(target)!.closest('ion-alert, ion-action-sheet, ion-loading')),
  );
}

/** Shows again what the app has changed, with the rest of the line, which belongs to the same translation. */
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

/** Shows the text in a new element each time, because a translation of the one before may still arrive. */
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

/** The element around a line of text, which the browser may translate as a whole. */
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
