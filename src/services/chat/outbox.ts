import { getDefaultStore, useAtomValue } from 'jotai';
import { memberAtom } from '@/services/sessionEnd';
import type { ChatMessage } from './messages';

/**
 * By channel, the messages that the service hasn't taken yet. They outlast the screen and the
 * connection, which ends whenever the device goes offline.
 */
export const outboxAtom = memberAtom<Record<string, ChatMessage[]>>({});

export function changeOutbox(cid: string, change: (unsent: ChatMessage[]) => ChatMessage[]) {
  getDefaultStore().set(outboxAtom, outbox => ({ ...outbox, [cid]: change(outbox[cid] ?? []) }));
}

/** The latest message that the member must send again. */
export const useFailedMessage = (cid: string) =>
  useAtomValue(outboxAtom)[cid]?.findLast(({ delivery }) => delivery === 'failed');
