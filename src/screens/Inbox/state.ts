import { atom } from 'jotai';

/** The navigation header opens the sheet, the screen below it draws it. */
export const leaveChatBottomSheetVisibleAtom = atom(false);
