import { Lexer, type MarkedToken, type Token, type Tokens } from 'marked';
import { toChatLink } from './toChatLink';

/** A run of text with one look. */
export interface Span {
  text: string;
  isBold?: boolean;
  isItalic?: boolean;
  isStruck?: boolean;
  isCode?: boolean;
  isQuote?: boolean;
  url?: string;
}

type Look = Omit<Span, 'text'>;

/** Stand in, during the parsing, for typed signs that the parser would take for mark-up. */
const STAR = '\uE000';
const PLUS = '\uE001';
const TILDE = '\uE002';

/** "2.5*3.5*2.4 m" is a measurement, "+ VAT" no list, and "~£1,300/~£1,400" not crossed out. */
const hidePlainSigns = (text: string) =>
  text
    .replace(/(?<=[\p{L}\p{N}])\*(?=[\p{L}\p{N}])/gu, STAR)
    .replace(/^([ \t]*)\+(?=\s)/gm, `$1${PLUS}`)
    .replace(/(?<!~)~(?!~)/g, TILDE);

const showPlainSigns = (text: string) =>
  text.replaceAll(STAR, '*').replaceAll(PLUS, '+').replaceAll(TILDE, '~');

const inline = (tokens: Token[], look: Look) => tokens.flatMap(token => spansOf(token, look));

function blocks(tokens: Token[], look: Look, gap = '\n\n'): Span[] {
  return tokens
    .filter(({ type }) => type !== 'space')
    .flatMap((token, index) => [...(index ? [{ text: gap }] : []), ...spansOf(token, look)]);
}

function listSpans({ items, ordered }: Tokens.List, look: Look): Span[] {
  return items.flatMap(({ raw, tokens }, index) => [
    // The writer's own numbers: "3. May" and "10. May" must not become 3 and 4.
    { ...look, text: `${index ? '\n' : ''}${ordered ? raw.trim().split(/\s/)[0] : '•'} ` },
    ...blocks(tokens, look, '\n'),
  ]);
}

function spansOf(anyToken: Token, look: Look): Span[] {
  const token = anyToken as MarkedToken;
  switch (token.type) {
    case 'paragraph':
      return inline(token.tokens, look);
    case 'heading':
    case 'strong':
      return inline(token.tokens, { ...look, isBold: true });
    case 'em':
      return inline(token.tokens, { ...look, isItalic: true });
    case 'del':
      return inline(token.tokens, { ...look, isStruck: true });
    case 'code':
    case 'codespan':
      return [{ ...look, isCode: true, text: token.text }];
    case 'blockquote':
      return blocks(token.tokens, { ...look, isQuote: true });
    case 'list':
      return listSpans(token, look);
    case 'link':
      return inline(token.tokens, { ...look, url: token.href });
    case 'br':
      return [{ text: '\n' }];
    case 'escape':
      return [{ ...look, text: token.text }];
    case 'text':
      return token.tokens ? inline(token.tokens, look) : [{ ...look, text: token.text }];
    default:
      // HTML, tables and embedded pictures stay as they were typed.
      return [{ ...look, text: token.raw.trimEnd() }];
  }
}

export function parseMarkdown(text: string): Span[] {
  try {
    const tokens = Lexer.lex(hidePlainSigns(text), { gfm: true, breaks: true });
    const spans = blocks(tokens, {}).map(span => ({
      ...span,
      text: showPlainSigns(span.text),
      ...(span.url && { url: toChatLink(showPlainSigns(span.url)) }),
    }));
    // A lone "#" or ">" is all mark-up.
    return spans.some(span => span.text.trim()) ? spans : [{ text }];
  } catch {
    // Nested too deeply for the parser.
    return [{ text }];
  }
}
