import type { ChatMessage } from '@/services/chat';

export type MessageAction =
  'retry' | 'quotedReply' | 'edit' | 'copy' | 'flag' | 'pin' | 'unpin' | 'blockUser' | 'delete';

/** What the member may do with a message, in the menu's order. */
export function messageActions(message: ChatMessage, capabilities: readonly string[]) {
  const { isOwn, isPinned, isDeleted, delivery, text } = message;
  if (isDeleted || delivery === 'sending') return [];
  const hasFailed = delivery === 'failed';
  const can = (capability: string) => capabilities.includes(capability);
  // The service doesn't know a failed message, so it couldn't pin it.
  const canPin = can('pin-message') && !hasFailed;

  const isOffered: Record<MessageAction, boolean> = {
    retry: hasFailed && isOwn,
    quotedReply: can('quote-message') && !hasFailed,
    edit: can(isOwn ? 'update-own-message' : 'update-any-message'),
    copy: text !== '' && !hasFailed,
    flag: !isOwn && can('flag-message'),
    pin: canPin && !isPinned,
    unpin: canPin && Boolean(isPinned),
    blockUser: !isOwn && can('ban-channel-members'),
    delete: can(isOwn ? 'delete-own-message' : 'delete-any-message'),
  };
  return (Object.keys(isOffered) as MessageAction[]).filter(action => isOffered[action]);
}
