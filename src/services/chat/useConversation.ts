import { useAtomValue } from 'jotai';
import { useEffect, useState, useSyncExternalStore } from 'react';
import type { ChatChannel } from './channels';
import { createConversation } from './conversation';
import type { ChatMessage } from './messages';
import { outboxAtom } from './outbox';

function withOutbox(history: ChatMessage[], outbox: ChatMessage[] = []) {
  // A message can be in both lists: its first text arrived unnoticed, its new text hasn't yet.
  const known = history.map(message => outbox.find(({ id }) => id === message.id) ?? message);
  return [...known, ...outbox.filter(message => !known.includes(message))];
}

/** The messages of the channel that the caller first shows, oldest first; unsent ones come last. */
export function useConversation(channel: ChatChannel) {
  const [conversation] = useState(() => createConversation(channel));
  const { history, ...state } = useSyncExternalStore(conversation.subscribe, conversation.getState);
  const messages = withOutbox(history, useAtomValue(outboxAtom)[channel.cid]);
  useEffect(() => conversation.start(), [conversation]);
  return { conversation, messages, ...state };
}
