const PRIVATE_DATA: [pattern: RegExp, replacement: string][] = [
  // The query of a member page holds the identity token, that of a stored file its key.
  [/(:\/\/[^\s?#'"]*)[?#][^\s'"]*/g, '$1'],
  [/\b(tel|sms|mailto):[^'"\n]+/g, '$1:'],
  [/\beyJ[\w-]*\.[\w-]+\.[\w-]*/g, '(token)'],
  [/[\w.+-]+@[a-z\d-]+(\.[a-z\d-]+)+/gi, '(e-mail)'],
];

/** Libraries quote what they failed on, such as the link that they could not open. */
export function withoutPrivateData(message: string, stack: string) {
  const safe = PRIVATE_DATA.reduce(
    (text, [pattern, replacement]) => text.replace(pattern, replacement),
    message,
  );
  // A stack begins with the message; its frames name only code.
  return { message: safe, stack: stack.replace(message, () => safe) };
}
