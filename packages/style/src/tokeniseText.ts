export type TextToken =
  | { type: 'container' | 'bold'; start: number; end: number; children: TextToken[] }
  | { type: 'text'; start: number; end: number; value: string };

const BOLD_SEGMENT = /(\*\*|__)([^*_]+)\1/g;

function textToken(text: string, start: number, end: number): TextToken {
  return { type: 'text', start, end, value: text.slice(start, end) };
}

function tokenise(text: string): TextToken[] {
  const tokens: TextToken[] = [];
  let position = 0;
  for (const segment of text.matchAll(BOLD_SEGMENT)) {
    const start = segment.index;
    const end = start + segment[0].length;
    if (start > position) tokens.push(textToken(text, position, start));
    tokens.push({ type: 'bold', start, end, children: tokenise(segment[2]!) });
    position = end;
  }
  if (position < text.length) tokens.push(textToken(text, position, text.length));
  return tokens;
}

/** Reads a text in which `**` or `__` on both sides mark words as bold. */
export const tokeniseText = (text: string): TextToken => ({
  type: 'container',
  start: 0,
  end: text.length,
  children: tokenise(text),
});

const plainText = (token: TextToken): string =>
  token.type === 'text' ? token.value : token.children.map(plainText).join('');

/** The text without its bold markers, for example as an accessibility label. */
export const stripTokens = (text: string) => plainText(tokeniseText(text));
