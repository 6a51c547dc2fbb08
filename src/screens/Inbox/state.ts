import { atom, getDefaultStore } from 'jotai';
import type { Draft } from '@/services/chat';
import { onSessionEnd } from '@/services/sessionEnd';

/** The navigation header opens the sheet, the screen below it draws it. */
export const leaveChatBottomSheetVisibleAtom = atom(false);

/** By channel, what the member was writing there: it waits for them. */
export const draftsAtom = atom<Record<string, Draft>>({});
onSessionEnd(() => getDefaultStore().set(draftsAtom, {}));
