import type { ChatMessage, Draft } from '@/services/chat';
import { memberAtom } from '@/services/sessionEnd';

/** The navigation header opens the sheet, the screen below it draws it. */
export const leaveChatBottomSheetVisibleAtom = memberAtom(false);

export interface ChatDraft extends Draft {
  /** An old message with its new text. The new message waits meanwhile. */
  edited?: ChatMessage;
}

/** By channel, what the member was writing there: it waits for them. */
export const draftsAtom = memberAtom<Record<string, ChatDraft>>({});
