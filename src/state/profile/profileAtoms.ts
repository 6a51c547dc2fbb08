import { unwrap } from 'jotai/utils';
import { STORAGE_KEY_PROFILE_PICTURE_HINT_SHOWN_CONFIG } from '@/config';
import { atomWithAsyncStorage } from '../atomWithAsyncStorage';

/** Whether the profile's drag-and-drop hint was seen on this device; undefined until that is read. */
export const profilePictureHintShownAtom = unwrap(
  atomWithAsyncStorage(STORAGE_KEY_PROFILE_PICTURE_HINT_SHOWN_CONFIG, false, { getOnInit: true }),
);
