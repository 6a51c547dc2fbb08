/*
 * Builds the HTML shell that the pages share, and the lists of entries inside it. A caller makes
 * its content first, often with `entries`, and hands it to `page`, which adds the style and the
 * script and wraps all of it in a `Reply`. Titles and entry fields are escaped here, but `content`
 * goes in as it is, so its caller has to escape any plain text in it.
 */
import { escapeHtml } from '../html';
import { Reply } from '../http';
import { PAGE_SCRIPT } from './pageScript';

const STYLE = `
  * { box-sizing: border-box }
  body { margin: 0; background: #fff; color: #15253a; font: 16px/1.5 "Open Sans", system-ui, sans-serif }
  main { max-width: 800px; margin: 0 auto; padding: 24px 24px 48px }
  h1 { margin: 0 0 8px; font-size: 20px; font-weight: 600; line-height: 1.4 }
  h2 { margin: 32px 0 8px; font-size: 18px }
  p { margin: 0 0 16px }
  a { color: #145aa0 }
  ul { margin: 0; padding: 0; list-style: none }
  li { padding: 16px 0; border-top: 1px solid #d9e1ea }
  li p { margin: 4px 0 0; color: #55657a }
  label { display: block; margin-top: 16px; font-weight: 600 }
  input, textarea { display: block; width: 100%; margin-top: 6px; padding: 12px; font: inherit; font-weight: 400;
    border: 1px solid #8a9bb0; border-radius: 6px }
  button { width: 100%; min-height: 48px; margin-top: 24px; padding: 0 32px; font: inherit; font-weight: 600;
    color: #fff; background: #145aa0; border: 0; border-radius: 4px }
`;

/** `content` is HTML. */
export const page = (title: string, content: string, status = 200) =>
  new Reply(
    status,
    `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)}</title>
<link rel="icon" href="data:,">
<style>${STYLE}</style>
<main><h1>${escapeHtml(title)}</h1>
${content}
</main>
<script>${PAGE_SCRIPT}</script>
</html>`,
    { 'Content-Type': 'text/html; charset=utf-8' },
  );

export interface Entry {
  title: string;
  text: string;
  href?: string;
}

/**
 * Fields are plain text and are escaped here; an entry without `href` shows its title as bold text
 * instead of a link. An empty list still gives an empty `<ul>`.
 */
export function entries(list: Entry[]) {
  const items = list.map(({ title, text, href }) => {
    const name = escapeHtml(title);
    return `<li><b>${href ? `<a href="${escapeHtml(href)}">${name}</a>` : name}</b><p>${escapeHtml(text)}</p></li>`;
  });
  return `<ul>${items.join('')}</ul>`;
}
