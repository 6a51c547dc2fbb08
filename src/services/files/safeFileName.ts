/** File systems allow 255 bytes, and a character takes up to four. */
const MAX_LENGTH = 60;

/** A name that stays inside its folder on every file system, with its extension intact. */
export function safeFileName(name: string) {
  const clean = name
    .replace(/\s+/g, ' ')
    // The file library leaves square brackets unescaped in an address, which Android then refuses.
    .replaceAll('[', '(')
    .replaceAll(']', ')')
    .replace(/[/\\:*?"<>|\p{Cc}]+/gu, '-');
  const [, stem = '', extension = ''] = /^(.*?)(\.\w{1,8})?$/.exec(clean) ?? [];
  const short = [...stem.replace(/^[. ]+/, '')].slice(0, MAX_LENGTH).join('');
  return (short.trim() || 'file') + extension;
}
