/*
 * Checks that marking a conversation as read holds even when a page of messages, asked for
 * earlier, arrives afterwards with its old count.
 */
import type { ChatChannel } from './channels';
import { createConversation } from './conversation';

/**
 * A timer fires after the promise callbacks already waiting, so these have run by then.
 */
const settle = () => new Promise(resolve => setTimeout(resolve));

test('a slow page of messages does not bring back the unread count', async () => {
  let unread = 3;
  // Replaced once watch is called, so the test decides when the page arrives.
  let answer = () => {};
  const channel = {
    state: { read: {}, latestMessages: [] },
    getClient: () => ({ on: () => ({ unsubscribe() {} }) }),
    countUnread: () => unread,
    async markRead() {
      unread = 0;
    },
    // As the library does it: the count of the moment of asking is taken over on arrival.
    async watch() {
      const countAsAsked = unread;
      await new Promise<void>(resolve => {
        answer = resolve;
      });
      unread = countAsAsked;
      return { messages: [] };
    },
  };
  const conversation = createConversation(channel as unknown as ChatChannel);

  // The page is still on its way when markRead sets the count to 0. Its arrival could put the 3
  // back, and the conversation has to end at 0 all the same.
  conversation.start();
  conversation.markRead();
  await settle();
  answer();
  await settle();

  expect(unread).toBe(0);
});
