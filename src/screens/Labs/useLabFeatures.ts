/*
 * Pairs the lab configs with the setter that toggles one of them.
 */
import { useAtomValue, useSetAtom } from 'jotai';
import { getLabConfigsAtom, labToggleAtom } from '@/state';

export const useLabFeatures = () => ({
  labFeatureConfigs: useAtomValue(getLabConfigsAtom),
  toggleLabFeatureConfig: useSetAtom(labToggleAtom),
});
