import type { Page } from '@playwright/test';

/** Runs in the page, or in a frame of it: replaces each text node that is there or comes. */
export function translate() {
  const fail = (text: string | null) => reportError(new Error(`A replaced text became "${text}"`));
  const late = new MutationObserver(changes => {
    for (const { target } of changes) fail(target.nodeValue);
  });
  const translator = new MutationObserver(changes => {
    for (const { target, addedNodes } of changes) {
      for (const node of target.nodeType === Node.TEXT_NODE ? [target] : addedNodes) replace(node);
    }
  });
  function replace(node: Node) {
    const { parentElement: parent } = node;
    if (node.nodeType !== Node.TEXT_NODE) return node.childNodes.forEach(replace);
    if (!node.nodeValue?.trim() || !parent || parent.closest('font, head, script, style')) return;
    if (parent.closest('[translate=no]')) return;
    const font = document.createElement('font');
    font.append(document.createElement('font'));
    font.firstElementChild!.append(node.nodeValue);
    parent.replaceChild(font, node);
    late.observe(node, { characterData: true });
  }
  replace(document);
  translator.observe(document, { childList: true, characterData: true, subtree: true });
}

/**
 * Translates the page as a browser does, from its next load on, in the same words. What the app does
 * to a replaced node is an error of the page: nobody sees that text. A frame is translated by itself,
 * once it has loaded.
 */
export async function translatePage(page: Page) {
  const problems: string[] = [];
  page.on('pageerror', error => problems.push(String(error)));
  await page.addInitScript(`if (self === top) (${translate})()`);
  return problems;
}
