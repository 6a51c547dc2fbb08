import type { Draft } from '@/services/chat';
import { memberAtom } from '@/services/sessionEnd';

/** The navigation header opens the sheet, the screen below it draws it. */
export const leaveChatBottomSheetVisibleAtom = memberAtom(false);

/** By channel, what the member was writing there: it waits for them. */
export const draftsAtom = memberAtom<Record<string, Draft>>({});
