import { button, expect, signIn, test } from './fixture';

const habits = {
  'removes the text before it adds the translation': (text: Text, translation: Element) => {
    const { parentNode, nextSibling } = text;
    text.remove();
    setTimeout(
      () =>
        parentNode!.insertBefore(translation, nextSibling?.parentNode === parentNode ? nextSibling : null),
      50,
    );
  },
  'adds the translation before it removes the text': (text: Text, translation: Element) => {
    text.before(translation);
    setTimeout(() => text.remove(), 50);
  },
  'swaps both at once': (text: Text, translation: Element) => text.replaceWith(translation),
};

/**
 * Gives a script that translates everything on a page as browsers do: late, and with something else in place of the texts. A
 * translation stands in «quotes». A sentence is translated as a whole, in the place of its first text.
 */
function translator(replace: (text: Text, translation: Element) => void): string {
  const translate = () => {
    const { replaceText } = globalThis as unknown as { replaceText: typeof replace };
    const asked = new WeakSet<Text>();
    const lineOf = ({ parentElement: element }: Node): Element =>
      /^(inline|contents)$/.test(getComputedStyle(element!).display) ? lineOf(element!) : element!;
    const ask = () => {
      const lines = new Map<Element, Text[]>();
      const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
      while (texts.nextNode()) {
        const text = texts.currentNode as Text;
        const apart = text.parentElement!.closest('font, style, script, textarea, [translate=no]');
        if (!text.data.trim() || text.data.startsWith('«') || asked.has(text) || apart) continue;
        asked.add(text);
        lines.set(lineOf(text), [...(lines.get(lineOf(text)) ?? []), text]);
      }
      for (const line of lines.values()) {
        const words = line.map(({ data }) => data.trim()).join(' ');
        setTimeout(() => {
          line.forEach((text, place) => {
            if (!text.parentNode) return;
            const translation = document.createElement('font');
            translation.append(place ? '' : `«${words}»`);
            replaceText(text, translation);
          });
        }, 700);
      }
    };
    setInterval(() => document.body && ask(), 50);
  };
  return `globalThis.replaceText = ${replace}; (${translate})();`;
}

for (const [habit, replace] of Object.entries(habits)) {
  test(`a translated page still shows each change if the browser ${habit}`, async ({ page, world }) => {
    await page.addInitScript(translator(replace));
    await signIn(page, world, 'shopper', '/requ;id=102;shopid=2');
    const sums = page.locator('app-order-bar');
    await expect(button(page, '«Checkout»')).toBeVisible();
    // Phone numbers are not translated.
    await expect(page.getByRole('link', { name: /^\d{10}$/ })).toBeVisible();

    // Each tap comes while the sum before is still being translated.
    for (const sum of ['32', '64', '96']) {
      await button(page, 'More Tomato').click();
      await expect(sums).toContainText(`₹ ${sum}/-`);
    }
    await expect(sums).toContainText('«₹ 96/-»');
    await expect(sums).not.toContainText('32');
    await expect(sums).not.toContainText('64');

    await button(page, '«Checkout»').click();
    await expect(button(page, '«View List»')).toBeVisible();
    await expect(sums).not.toContainText('Checkout');
  });
}

test('a page that Safari translates shows each sum once', async ({ page, world }) => {
  await signIn(page, world, 'shopper', '/requ;id=102;shopid=2');
  const sums = page.locator('app-order-bar');
  await button(page, 'More Tomato').click();
  await expect(sums).toContainText('₹ 32/-');
  // People ask for a translation when they see the page. Safari replaces each text by another one, without an element.
  await page.evaluate(translator((text, translation) => text.replaceWith(translation.textContent!)));
  await expect(button(page, '«Checkout»')).toBeVisible();
  await button(page, 'More Tomato').click();
  await expect(sums).toContainText('«₹ 64/-»');
  await expect(sums).not.toContainText('32');
});
