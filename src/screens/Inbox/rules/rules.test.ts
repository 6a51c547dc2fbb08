/*
 * Checks the rules of the chat screens with tables of inputs and expected results: dates, names
 * and initials, Markdown, links and message actions. Channels and messages are partial objects
 * cast to their types. Links are tested through parseMarkdown, so the parser and toChatLink are
 * covered together.
 */
import { config } from '@/config';
import { type ChatChannel, type ChatMessage, getChannelName } from '@/services/chat';
import { formatLastSeenDate, formatMessageDay, formatPreviewDate } from './chatDates';
import { getNameInitials } from './getNameInitials';
import { parseMarkdown } from './markdown';
import { messageActions } from './messageActions';

describe('dates, on Friday 15 March 2024 at noon', () => {
  // Without an offset this is local time, like the dates in the table, so the results don't depend
  // on the machine's time zone.
  const now = new Date('2024-03-15T12:00');

  // Each row gives the time, then the preview, last-seen and day-heading texts. The two times on 9
  // March lie on either side of the six-day limit.
  it.each([
    ['2024-03-15T09:05', '09:05', 'Last seen at 09:05', 'Today'],
    ['2024-03-14T23:59', 'Thu', 'Last seen on Thursday', 'Yesterday'],
    ['2024-03-09T12:00', 'Sat', 'Last seen on Saturday', 'Saturday'],
    ['2024-03-09T11:00', '9 Mar', 'Last seen on 9th March', '9 March'],
    ['2023-12-31T23:00', '31 Dec 2023', 'Last seen on 31st December 2023', '31 December 2023'],
    ['2024-03-16T08:00', '16 Mar 2024', 'Last seen on 16th March 2024', '16 March 2024'],
    ['no date', '', '', ''],
  ])('%s', (date, ...texts) => {
    // Same order as the columns of the table. An unreadable date parses to NaN, which becomes 0
    // and gives empty texts.
    const formats = [formatPreviewDate, formatLastSeenDate, formatMessageDay];
    expect(formats.map(format => format(Date.parse(date) || 0, now))).toEqual(texts);
  });
});

it.each([
  ['mary  ann \t Jones', 'mary ann Jones', 'MAJ'],
  ['', 'No name available', 'NNA'],
])('names the homeowner "%s"', (name, shown, initials) => {
  // The homeowner is the member of type CONSUMER; the other member has a name too, which must not
  // be picked.
  const members = { 1: { user: { name: 'Hartley' } }, h: { user: { type: 'CONSUMER', name } } };
  expect(getChannelName({ state: { members } } as unknown as ChatChannel)).toBe(shown);
  expect(getNameInitials(shown)).toBe(initials);
});

describe('Markdown', () => {
  // The spans are joined again, so the words count here and not the looks. Stars such as those in
  // 600*300 and 3*4 must survive, and a lone "#" falls back to the text as typed.
  it.each([
    ['One\ntwo\n\nthree', 'One\ntwo\n\nthree'],
    ['Bring:\n- a **tap**\n- tape', 'Bring:\n\n• a tap\n• tape'],
    ['3. May\n10. May', '3. May\n10. May'],
    ['Tom & Jo\'s <b>"room"</b> is 2*3*4', 'Tom & Jo\'s <b>"room"</b> is 2*3*4'],
    ['2.5*3.5*2.4 m', '2.5*3.5*2.4 m'],
    ['600*300, the floor is 3*4', '600*300, the floor is 3*4'],
    ['£50\n+ VAT', '£50\n+ VAT'],
    ['**c*d** is `a*b`', 'c*d is a*b'],
    ['~£1,300/~£1,400', '~£1,300/~£1,400'],
    ['#', '#'],
  ])('keeps the words of %j', (text, shown) => {
    const spans = parseMarkdown(text);
    expect(spans.map(span => span.text).join('')).toBe(shown);
  });

  it('combines looks', () => {
    expect(parseMarkdown('**_now_**')).toEqual([{ text: 'now', isBold: true, isItalic: true }]);
  });

  // An expected undefined means that the text stays but opens nothing, as for schemes other than
  // http, https, mailto and tel.
  it.each([
    ['[here](https://a.example/x?a=1&b=2)', 'https://a.example/x?a=1&b=2'],
    ['www.a.example', 'http://www.a.example'],
    ['https://a.example/x*y', 'https://a.example/x*y'],
    ['jo@a.example', 'mailto:jo@a.example'],
    ['[here](javascript:alert(1))', undefined],
    ['<file:///etc/hosts>', undefined],
    ['https://a.example/~jo?action=edit#a', 'https://a.example/~jo?action=edit#a'],
  ])('links %s to %s', (text, url) => {
    expect(parseMarkdown(text)[0]?.url).toBe(url);
  });

  // Different spellings of an address in the app. The expected pattern ends right after the job
  // number, so a query or fragment left behind would fail the test.
  it.each([
    'bwktraderapp://jobs/1?action=accept',
    `${config.webAppUrl}/jobs/1?action=accept`,
    'HTTPS://TRADER.Brindlewick.example/jobs/1?%61ction=accept',
    'http://trader.brindlewick.example:443/jobs/1?action=accept&action=accept#here',
    'https://me@trader.brindlewick.example./jobs/1?#action=accept',
    'https://trader。brindlewick.ｅxample/jobs/1?action=accept',
  ])('shows a job by %s, but does not answer it', text => {
    const { url } = parseMarkdown(`[here](${text})`)[0]!;
    expect(url).toMatch(/\/jobs\/1$/);
  });
});

describe('message actions', () => {
  const MEMBER = [
    'quote-message',
    'flag-message',
    'pin-message',
    'ban-channel-members',
    'update-own-message',
    'delete-own-message',
  ];

  // Expected actions stand in the menu's order. The fields override a sent text message from
  // someone else, which is why 'theirs' needs none. Copying depends on no capability, so it
  // remains even with an empty list.
  it.each<[string, Partial<ChatMessage>, string[], string]>([
    ['own', { isOwn: true }, MEMBER, 'quotedReply edit copy pin delete'],
    ['theirs', {}, MEMBER, 'quotedReply copy flag pin blockUser'],
    ['failed', { isOwn: true, delivery: 'failed' }, MEMBER, 'retry edit delete'],
    ['a pinned picture', { isPinned: true, text: '' }, MEMBER, 'quotedReply flag unpin blockUser'],
    [
      'theirs, for a moderator',
      {},
      ['update-any-message', 'delete-any-message'],
      'edit copy delete',
    ],
    ['own, without rights', { isOwn: true }, [], 'copy'],
    ['deleted', { isOwn: true, isDeleted: true }, MEMBER, ''],
  ])('%s', (_, fields, capabilities, actions) => {
    const message = { text: 'Hello', isOwn: false, delivery: 'sent', ...fields } as ChatMessage;
    expect(messageActions(message, capabilities).join(' ')).toBe(actions);
  });
});
