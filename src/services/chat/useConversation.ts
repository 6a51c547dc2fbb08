import { useAtomValue } from 'jotai';
import { useEffect, useState, useSyncExternalStore } from 'react';
import type { ChatChannel } from './channels';
import { createConversation } from './conversation';
import { outboxAtom } from './outbox';

/** The messages of the channel that the caller first shows, oldest first; unsent ones come last. */
export function useConversation(channel: ChatChannel) {
  const [conversation] = useState(() => createConversation(channel));
  const { history, ...state } = useSyncExternalStore(conversation.subscribe, conversation.getState);
  const outbox = useAtomValue(outboxAtom)[channel.cid] ?? [];
  useEffect(() => conversation.start(), [conversation]);

  const unsent = outbox.filter(({ id }) => !history.some(message => message.id === id));
  return { conversation, messages: [...history, ...unsent], ...state };
}
