import { useAtomValue } from 'jotai';
import { useMemo } from 'react';
import type { FeatureFlagKey } from '@/services/remoteConfig';
import { derivedOverrideStatusAtom, type OverrideStatus } from '../overrideFeatureFlag';
import { useIsTestUser } from './useIsTestUser';

/** The choice that a test user made for the flag on this device; null when there is none. */
export function useOverrideFlagStatus(key: FeatureFlagKey): OverrideStatus {
  const statusAtom = useMemo(() => derivedOverrideStatusAtom(key), [key]);
  const status = useAtomValue(statusAtom);
  return useIsTestUser() ? status : null;
}
