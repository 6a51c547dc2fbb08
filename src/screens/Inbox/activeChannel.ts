import { atom } from 'jotai';
import type { useJobRelatedChannel } from '@/services/chat';

/** The chat that the channel screen shows. */
export const activeChannelAtom = atom<ReturnType<typeof useJobRelatedChannel> | null>(null);
