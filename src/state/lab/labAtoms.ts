import { atom } from 'jotai';
import { unwrap } from 'jotai/utils';
import { atomWithAsyncStorage } from '../atomWithAsyncStorage';
import { getLabFeatureConfigs, mergeLabConfigs, type StoredLabConfigs } from './labConfigs';

const STORAGE_KEY_LAB_FEATURE_CONFIGS = '@BWK_LAB_FEATURE_CONFIG';

/** Empty until the stored labs have been read. */
const labsAtom = unwrap(
  atomWithAsyncStorage<StoredLabConfigs>(STORAGE_KEY_LAB_FEATURE_CONFIGS, {}, { getOnInit: true }),
  (): StoredLabConfigs => ({}),
);

export const getLabConfigsAtom = atom(get => get(labsAtom));

/** Whether the lab is on offer and the member has switched it on. */
export const derivedOverrideStatusAtom = (key: string) =>
  atom(get => {
    const lab = get(labsAtom)[key];
    return lab?.optInStatus === true && lab.visible === true;
  });

export const updateLabsConfigAtom = atom(null, (_get, set) =>
  set(labsAtom, stored => mergeLabConfigs(getLabFeatureConfigs(), stored)),
);

export const labToggleAtom = atom(null, (_get, set, key: string) =>
  set(labsAtom, labs => ({
    ...labs,
    [key]: { ...labs[key], optInStatus: !labs[key]?.optInStatus },
  })),
);
