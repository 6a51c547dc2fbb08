// Apart from the parser, which the editor's script must not share.
export const ALLOWED_TAGS = ['a', 'b', 'br', 'em', 'i', 'li', 'ol', 'p', 'strong', 'ul'];
export const ALLOWED_LINK = /^(https?|mailto|tel):/i;
/** These can't stay, but their text keeps its own lines. */
export const LINE_TAGS =
  /^(div|h[1-6]|tr|pre|blockquote|section|article|aside|main|nav|header|footer|fig(ure|caption)|address|d[dt])$/;
