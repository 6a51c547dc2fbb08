import { escapeText, escapeUTF8 } from 'entities/escape';
import { Parser } from 'htmlparser2';
import { ALLOWED_LINK, ALLOWED_TAGS, LINE_TAGS } from './allowedMarkup';

/** Their content is code, not text. */
const CODE_TAGS = ['script', 'style'];

const BLOCK_TAGS = ['li', 'ol', 'p', 'ul'];
const BREAK = '<br />';

interface Writer {
  open?: (tag: string, attributes: Record<string, string>) => string;
  close?: (tag: string) => string;
  text: (text: string) => string;
}

/** Parses markup and writes it anew: nothing of the input passes but through the writer. */
function rewrite(html: string, { open, close, text }: Writer) {
  let output = '';
  let codeDepth = 0;
  const write = (piece = '') => {
    if (codeDepth === 0) output += piece;
  };
  // The parser also closes a tag that was cut off before it could open.
  const openTags: string[] = [];
  new Parser({
    onopentag(tag, attributes) {
      openTags.push(tag);
      if (CODE_TAGS.includes(tag)) codeDepth += 1;
      write(open?.(tag, attributes));
    },
    onclosetag(tag) {
      if (openTags.at(-1) !== tag) return;
      openTags.pop();
      if (CODE_TAGS.includes(tag)) codeDepth -= 1;
      write(close?.(tag));
    },
    ontext: piece => write(text(piece)),
  }).end(html);
  return output;
}

function linkAttributes(attributes: Record<string, string>) {
  return Object.entries(attributes)
    .filter(([name, value]) => name === 'target' || (name === 'href' && ALLOWED_LINK.test(value)))
    .map(([name, value]) => ` ${name}="${escapeUTF8(value)}"`)
    .join('');
}

function keepAllowed(html: string) {
  // A line that ended with a removed block is parted from the next one once there is a next one.
  let line: 'empty' | 'begun' | 'ended' = 'empty';

  function part() {
    if (line !== 'ended') return '';
    line = 'empty';
    return BREAK;
  }

  function passBlock(tag: string) {
    if (BLOCK_TAGS.includes(tag)) line = 'empty';
    else if (LINE_TAGS.test(tag) && line === 'begun') line = 'ended';
  }

  return rewrite(html, {
    open(tag, attributes) {
      passBlock(tag);
      if (!ALLOWED_TAGS.includes(tag)) return '';
      const parting = part();
      if (tag === 'a') return `${parting}<a${linkAttributes(attributes)}>`;
      if (tag !== 'br') return `${parting}<${tag}>`;
      line = 'empty';
      return parting + BREAK;
    },
    close(tag) {
      passBlock(tag);
      return ALLOWED_TAGS.includes(tag) && tag !== 'br' ? `</${tag}>` : '';
    },
    text(text) {
      if (/^[ \t\r\n]*$/.test(text)) return text;
      const parting = part();
      line = 'begun';
      return parting + escapeText(text);
    },
  });
}

/**
 * Keeps the markup that the directory's pages may show. Of other elements only the text stays, in
 * the lines that it had: the editor wraps some of them in elements that can't be saved.
 * Removing one can leave a paragraph inside another: the second pass parts them, or the saved text
 * would count as changed when it is next opened.
 */
export const sanitizeRichTextForWebUse = (html: string) => keepAllowed(keepAllowed(html));

export const getTextCountExcludingHTML = (html: string) =>
  rewrite(html, { text: text => text }).length;
