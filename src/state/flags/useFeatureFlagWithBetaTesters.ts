import type { FeatureFlagKey, RemoteStringKey } from '@/services/remoteConfig';
import { type FlagOptions, useFeatureFlag } from './useFeatureFlag';
import { useIsBetaTester } from './useIsBetaTester';

interface FlagWithPool extends FlagOptions {
  featureFlagName: FeatureFlagKey;
  betaTesterPoolName: RemoteStringKey;
}

/** A company of the pool has the feature whatever the flag says. */
export function useFeatureFlagWithBetaTesters({
  featureFlagName,
  betaTesterPoolName,
  ...options
}: FlagWithPool): boolean {
  const isBetaTester = useIsBetaTester(betaTesterPoolName);
  const isOn = useFeatureFlag(featureFlagName, options);
  return isBetaTester || isOn;
}
