/** Links come from pages, chats and pushes too: any other scheme could run code or reach into the device. */
const OPENABLE = ['http', 'https', 'tel', 'sms', 'mailto'];

/** The scheme as browsers read it, past leading control characters and any tab or line break. */
export const schemeOf = (url: string) =>
  /^[^!-\uffff]*([a-z][a-z\d+.-]*):/i.exec(url.replace(/[\t\n\r]/g, ''))?.[1]?.toLowerCase();

export function requireOpenable(url: string) {
  // Without the address, which may hold a secret.
  if (!OPENABLE.includes(schemeOf(url) ?? '')) throw new Error('The app opens no such links.');
}
