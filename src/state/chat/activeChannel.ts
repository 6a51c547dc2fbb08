import { atom } from 'jotai';
import type { useJobRelatedChannel } from './useJobRelatedChannel';

/** The chat that the channel screen shows. */
export const activeChannelAtom = atom<ReturnType<typeof useJobRelatedChannel> | null>(null);
