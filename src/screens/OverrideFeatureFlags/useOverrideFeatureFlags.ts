import { useAtomValue, useSetAtom } from 'jotai';
import { getOverrideConfigAtom, setOverrideStatusAtom } from '@/state';

export const useOverrideFeatureFlags = () => ({
  /** Absent while the stored choices are being read. */
  overrideConfigs: useAtomValue(getOverrideConfigAtom),
  setOverride: useSetAtom(setOverrideStatusAtom),
});
