import { useSyncExternalStore } from 'react';
import type { ChatChannel } from './channels';
import { streamManager } from './streamManager';

/** Whether the company is out of the channel, or the channel itself is deleted. */
export const useIsChannelGone = (channel: ChatChannel | null) =>
  useSyncExternalStore(streamManager.subscribe, () => channel?.disconnected ?? false);
