import type { ChatChannel } from '@/services/chat';
import { memberAtom } from '@/services/sessionEnd';

/** The chat that the channel screen shows. */
export const activeChannelAtom = memberAtom<ChatChannel | null>(null);
