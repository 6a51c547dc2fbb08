/*
 * Checks the pure functions that turn service messages into chat messages and combine them into
 * one history. Small made-up messages go in, and the order, version or object that comes out is
 * compared.
 */
import {
  type ChatMessage,
  mergeMessages,
  type ServiceMessage,
  toChatMessage,
  withChange,
  withLatestPage,
} from './messages';

/**
 * The text spells out creation and update time, so `2@9` shows both a message's place and which
 * version won.
 */
const message = (time: number, updatedAt = time) =>
  ({ id: `m${time}`, text: `${time}@${updatedAt}`, createdAt: time, updatedAt }) as ChatMessage;
const texts = (messages: ChatMessage[]) => messages.map(({ text }) => text).join(' ');

it('holds each message once, in its latest version and in order', () => {
  const known = [message(2, 9), message(3), message(4)];
  const merged = mergeMessages(known, [message(1), message(2), message(3, 8), message(4)]);
  expect(texts(merged)).toBe('1@1 2@9 3@8 4@4');
  // `toBe` compares identity: at equal update times the known object stays, not the arrived copy.
  expect(merged[3]).toBe(known[2]);
});

it('leaves no gap when catching up, and keeps what came meanwhile', () => {
  const known = [message(1), message(2), message(9)];
  // The page ends at 8, so 1 and 2 go, while 9 is later and stays.
  expect(texts(withLatestPage(known, [message(7), message(8)]))).toBe('7@7 8@8 9@9');
});

it('changes quotes too, and does not show a message that lies on an earlier page', () => {
  const changed = withChange([{ ...message(5), quoted: message(1) }], message(1, 6));
  expect(changed).toEqual([{ ...message(5), quoted: message(1, 6) }]);
});

it('takes attachments only from the web', () => {
  const attachments = [
    { image_url: 'https://a.example/1.jpg' },
    { image_url: 'file:///data/private.jpg' },
    { asset_url: 'https://a.example/plan.pdf', title: 'Plan' },
    { asset_url: 'javascript:alert(1)', title: 'Trap' },
  ];
  expect(toChatMessage({ id: 'm', attachments } as ServiceMessage)).toMatchObject({
    pictures: [{ uri: 'https://a.example/1.jpg' }],
    files: [{ name: 'Plan', url: 'https://a.example/plan.pdf' }],
  });
});
