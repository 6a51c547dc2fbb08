import { atom } from 'jotai';
import type { ChatChannel } from '@/services/chat';

/** The chat that the channel screen shows. */
export const activeChannelAtom = atom<ChatChannel | null>(null);
