/*
 * Builds a complete HTML page in which a rich text editor runs, and types the messages that come
 * back from it. Styles, body and script are put together once, when the module loads; editorPage
 * adds the starting text and the markup rules, which the script reads as START, ALLOWED_TAGS,
 * ALLOWED_LINK and LINE_TAGS. Inside the page, clean rewrites incoming markup, Squire does the
 * editing, and say reports to the host: through the web view's bridge if there is one, otherwise
 * to the parent window.
 */
import { tessal } from '@bwk/style';
import { ALLOWED_LINK, ALLOWED_TAGS, LINE_TAGS } from '../allowedMarkup';
import library from './editorLibrary.json';

/**
 * The phone's bridge carries these as JSON text, the browser's frame as objects. Focus and blur
 * tell of the page as a whole: going from the text to the link's address sends neither, as
 * focusout then names the element that gains the focus. A change holds the full markup, and is
 * left out if it equals the last one reported. Once the text is back to how it began, html is the
 * very string that the page was made with, so a plain comparison finds it unchanged.
 */
export type EditorMessage = { type: 'focus' | 'blur' } | { type: 'change'; html: string };

export interface EditorFrameProps {
  page: string;
  isFocused: boolean;
  /**
   * Takes an object, so what the phone's bridge delivers has to be parsed before it is passed on.
   */
  onMessage: (message: EditorMessage) => void;
  /** A phone that is short of memory has ended the page, as it may while a photo is picked. */
  onLost: () => void;
}

/**
 * Lies over the text in an element of its own, so it never becomes part of the markup that is
 * reported. An empty list item or a second paragraph hides it as well as text does, or the words
 * would cover a bullet. Zero-width spaces don't count as text.
 */
const PLACEHOLDER = 'Add description';

/** The tag that a button applies, its name and its picture. */
const TOOLBAR = [
  ['B', 'Bold', 'M7 5h6a3.5 3.5 0 0 1 0 7H7zM7 12h7a3.5 3.5 0 0 1 0 7H7z'],
  ['I', 'Italic', 'M10 5h8M6 19h8M14 5l-4 14'],
  ['UL', 'Bullet list', 'M9 6h11M9 12h11M9 18h11M4 6h.5M4 12h.5M4 18h.5'],
  ['OL', 'Numbered list', 'M11 6h9M11 12h9M11 18h9M4 5l2-1v6M4 15c1-2 4-1 3 1l-3 4h3'],
  ['A', 'Link', 'M9 15l6-6M11 6l1-1a4.95 4.95 0 0 1 7 7l-1 1M13 18l-1 1a4.95 4.95 0 0 1-7-7l1-1'],
];

/**
 * The toolbar and the link bar take turns at the same 40px height, so the text doesn't jump when
 * they swap. The placeholder's top of 52px is that height plus the text's padding of 12px: change
 * one and the other must follow. Hiding needs !important, because the display that the bars get by
 * their ids would outweigh the hidden attribute.
 */
const STYLE = `
  * { box-sizing: border-box }
  html, body { height: 100%; margin: 0 }
  body { display: flex; flex-direction: column; font: 16px/24px sans-serif;
    color: ${tessal.tokenColorNavyBlue}; background: ${tessal.tokenColorPrimaryWhite} }
  #toolbar, #link { display: flex; flex: none; height: 40px; background: ${tessal.tokenColorLightBlue} }
  [hidden] { display: none !important }
  button { min-width: 44px; padding: 0 10px; border: 0; background: none; font: inherit;
    color: ${tessal.tokenColorDarkGrey}; cursor: pointer }
  button[aria-pressed=true] { background: ${tessal.tokenColorBlueEight} }
  button[aria-pressed=true], #apply, a { color: ${tessal.tokenColorSystemLinkBlue} }
  svg { display: block; width: 20px; margin: auto; fill: none; stroke: currentColor; stroke-width: 2;
    stroke-linecap: round; stroke-linejoin: round }
  input { flex: 1; min-width: 0; padding: 0 12px; border: 0; outline: 0; background: none; font: inherit }
  input[aria-invalid=true] { color: ${tessal.tokenColorPrimaryRed} }
  #text { flex: 1; padding: 12px; outline: 0; overflow-y: auto; overflow-wrap: anywhere }
  #placeholder { position: absolute; top: 52px; left: 12px; pointer-events: none;
    color: ${tessal.tokenColorBlueGrey} }
  p, ul, ol { margin: 0 0 8px }
  ul, ol { padding-left: 28px }
`;

/**
 * The tag in data-tag is the key to the button's entry in the script's commands and to the
 * library's test for a format. A tag without such an entry would throw while the buttons are wired
 * up, and the rest of the script would not run. Values go in as they stand, so a name or picture
 * must hold no double quote.
 */
const toolbarButton = ([tag, name, picture]: string[]) =>
  `<button data-tag="${tag}" aria-label="${name}" title="${name}" aria-pressed="false">` +
  `<svg viewBox="0 0 24 24" aria-hidden="true"><path d="${picture}"/></svg></button>`;

const BODY = `
  <div id="toolbar" role="toolbar" aria-label="Formatting">${TOOLBAR.map(toolbarButton).join('')}</div>
  <div id="link" hidden>
    <input id="address" inputmode="url" autocapitalize="off" aria-label="Link address" placeholder="Link address">
    <button id="apply">Add link</button><button id="cancel">Cancel</button>
  </div>
  <div id="placeholder" aria-hidden="true">${PLACEHOLDER}</div>
  <div id="text" role="textbox" aria-multiline="true" aria-label="Profile description"
    translate="no"></div>
`;

// A text, because a phone's engine keeps no source of functions.
const SCRIPT = String.raw`
  const byId = id => document.getElementById(id);
  const [toolbar, link, address, text] = ['toolbar', 'link', 'address', 'text'].map(byId);

  function say(message) {
    if (window.ReactNativeWebView) ReactNativeWebView.postMessage(JSON.stringify(message));
    else parent.postMessage(message, '*');
  }

  // What is pasted looks as it will once it is saved.
  function clean(html) {
    const { body } = new DOMParser().parseFromString(html, 'text/html');
    body.querySelectorAll('script, style').forEach(element => element.remove());
    // From the inside out, so that a block knows whether it holds paragraphs already.
    for (const element of [...body.querySelectorAll('*')].reverse()) {
      const tag = LINE_TAGS.test(element.localName) ? 'p' : element.localName;
      const isWrapper = tag === 'p' ? element.querySelector('p, ul, ol')
        : tag === 'b' && element.style.fontWeight === 'normal';
      const isKept = ALLOWED_TAGS.includes(tag) && !isWrapper;
      if (/^t[dh]$/.test(tag) && element.nextSibling) element.append(' ');
      const copy = isKept ? document.createElement(tag) : document.createDocumentFragment();
      if (tag === 'a') {
        for (const { name, value } of element.attributes) {
          if (name === 'target' || (name === 'href' && ALLOWED_LINK.test(value))) copy.setAttribute(name, value);
        }
      }
      copy.append(...element.childNodes);
      element.replaceWith(copy);
    }
    const fragment = document.createDocumentFragment();
    fragment.append(...body.childNodes);
    return fragment;
  }

  const editor = new Squire(text, { blockTag: 'P', sanitizeToDOMFragment: clean });
  // The library's short cuts for formats that can't be saved.
  for (const key of ['u', 'd', ']', 'Shift-5', 'Shift-6', 'Shift-7']) {
    for (const modifier of ['Ctrl-', 'Meta-']) editor.setKeyHandler(modifier + key, (_, event) => event.preventDefault());
  }
  editor.setHTML(START);
  const untouched = editor.getHTML();
  let reported = untouched;

  function showState() {
    byId('placeholder').hidden = Boolean(text.textContent.replace(/\u200B/g, '') || text.querySelector('li, p + p'));
    for (const button of toolbar.children) button.setAttribute('aria-pressed', editor.hasFormat(button.dataset.tag));
  }
  showState();
  editor.addEventListener('pathChange', showState);
  editor.addEventListener('input', () => {
    showState();
    const html = editor.getHTML();
    if (html === reported) return;
    reported = html;
    // The library spells markup its own way: a text that is as it began must not count as changed.
    say({ type: 'change', html: html === untouched ? START : html });
  });

  let isFocused = false;
  function reportFocus(now) {
    if (now !== isFocused) say({ type: now ? 'focus' : 'blur' });
    isFocused = now;
  }
  addEventListener('focusin', () => reportFocus(true));
  addEventListener('focusout', event => event.relatedTarget || reportFocus(false));

  function showLinkBar(isShown) {
    link.hidden = !isShown;
    address.value = '';
    address.setAttribute('aria-invalid', false);
    (isShown ? address : editor).focus();
    toolbar.hidden = isShown;
  }
  function addLink() {
    const typed = address.value.trim();
    const url = ALLOWED_LINK.test(typed) ? typed
      : /^[^\s:@/]+@[^\s:@/]+$/.test(typed) ? 'mailto:' + typed
      : /^\+?[\d ]{7,}$/.test(typed) ? 'tel:' + typed.replace(/ /g, '')
      : /^[\w-]+\.\S+$/.test(typed) && 'https://' + typed;
    if (!url) return address.setAttribute('aria-invalid', true);
    showLinkBar(false);
    editor.makeLink(url, { target: '_blank' });
    // The library leaves the link selected: the next letter would replace it.
    const range = editor.getSelection();
    range.collapse();
    editor.setSelection(range);
  }
  byId('apply').onclick = addLink;
  byId('cancel').onclick = () => showLinkBar(false);
  address.onkeydown = event => {
    if (event.key !== 'Enter') return;
    event.preventDefault();
    addLink();
  };

  function removeLink() {
    const range = editor.getSelection();
    const whole = range.collapsed && range.startContainer.parentElement.closest('a');
    if (whole) {
      range.selectNodeContents(whole);
      editor.setSelection(range);
    }
    editor.removeLink();
  }
  const commands = {
    B: [() => editor.bold(), () => editor.removeBold()],
    I: [() => editor.italic(), () => editor.removeItalic()],
    UL: [() => editor.makeUnorderedList(), () => editor.removeList()],
    OL: [() => editor.makeOrderedList(), () => editor.removeList()],
    A: [() => showLinkBar(true), removeLink],
  };
  for (const button of toolbar.children) {
    const [apply, remove] = commands[button.dataset.tag];
    button.onclick = () => (editor.hasFormat(button.dataset.tag) ? remove() : apply());
  }
  // A button that took the focus would close the keyboard and lose the selection.
  addEventListener('mousedown', event => event.target.closest('button') && event.preventDefault());

  // Following a link would lead the page away, and the text with it.
  for (const name of ['click', 'auxclick']) {
    addEventListener(name, event => event.target.closest('a') && event.preventDefault(), true);
  }
`;

/** The whole editor as one page that loads nothing, for a phone's web view and a browser's frame alike. */
export function editorPage(sanitizedText: string) {
  // JSON makes a string literal that the script reads back as the same text. The less-than signs
  // are escaped because the HTML parser ends a script at the first closing script tag, even one
  // within quotes. JavaScript turns the escape back, so START equals sanitizedText.
  const start = JSON.stringify(sanitizedText).replaceAll('<', '\\u003c');
  // The order counts: the elements come first, then the library, then the script that looks up the
  // elements and creates a Squire at once. The policy admits only inline scripts and styles, so an
  // image, font or outside script added here would not load. A regular expression put into a
  // template becomes its own literal, flags included, so the page tests links and lines by the
  // same rules as the sanitiser. The braces keep the script's constants out of the library's
  // scope.
  return `<!doctype html><html lang="en"><meta charset="utf-8"><title>Profile description</title>
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <meta http-equiv="Content-Security-Policy"
      content="default-src 'none'; script-src 'unsafe-inline'; style-src 'unsafe-inline'">
    <style>${STYLE}</style>${BODY}<script>/* ${library.license} */${library.source}</script>
    <script>{
      const START = ${start};
      const ALLOWED_TAGS = ${JSON.stringify(ALLOWED_TAGS)};
      const ALLOWED_LINK = ${ALLOWED_LINK};
      const LINE_TAGS = ${LINE_TAGS};
      ${SCRIPT}
    }</script>`;
}
