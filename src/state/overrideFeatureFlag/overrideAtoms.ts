import { atom } from 'jotai';
import { unwrap } from 'jotai/utils';
import { atomWithAsyncStorage } from '../atomWithAsyncStorage';
import { mergeOverrideConfig, type OverrideConfig, type OverrideStatus } from './overrideConfig';

const STORAGE_KEY_OVERRIDE_FEATURES_CONFIG = '@BWK_OVERRIDE_FEATURES_CONFIG';

/** Absent until the stored choices have been read. */
const overrideFeatureFlagsAtom = unwrap(
  atomWithAsyncStorage<OverrideConfig>(
    STORAGE_KEY_OVERRIDE_FEATURES_CONFIG,
    {},
    { getOnInit: true, merge: mergeOverrideConfig },
  ),
);

export const getOverrideConfigAtom = atom(get => get(overrideFeatureFlagsAtom));

export const derivedOverrideStatusAtom = (key: string) =>
  atom(get => get(overrideFeatureFlagsAtom)?.[key]?.overrideStatus ?? null);

export const setOverrideStatusAtom = atom(
  null,
  (_get, set, key: string, overrideStatus: OverrideStatus) =>
    set(overrideFeatureFlagsAtom, config => ({
      ...config,
      [key]: { ...config[key], overrideStatus },
    })),
);
