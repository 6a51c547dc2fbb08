import { atom, getDefaultStore, useAtomValue } from 'jotai';
import { onSessionEnd } from '@/services/sessionEnd';
import type { ChatMessage } from './messages';

/**
 * By channel, the messages that the service hasn't taken yet. They outlast the screen and the
 * connection, which ends whenever the device goes offline.
 */
export const outboxAtom = atom<Record<string, ChatMessage[]>>({});

const store = getDefaultStore();

export function changeOutbox(cid: string, change: (unsent: ChatMessage[]) => ChatMessage[]) {
  store.set(outboxAtom, outbox => ({ ...outbox, [cid]: change(outbox[cid] ?? []) }));
}

/** The latest message that the member must send again. */
export const useFailedMessage = (cid: string) =>
  useAtomValue(outboxAtom)[cid]?.findLast(({ delivery }) => delivery === 'failed');

onSessionEnd(() => store.set(outboxAtom, {}));
