import { config } from '@/config';
import type { FeatureFlagKey } from '@/services/remoteConfig';
import { useRemoteConfigBoolean } from '../remoteConfig/useRemoteConfigValue';
import { useOverrideFlagStatus } from './useOverrideFlagStatus';

export interface FlagOptions {
  disabledInProd?: boolean;
  /** Says what a developer can expect; it changes nothing. */
  enabledInDev?: boolean;
}

/** Whether the flag is on for the signed-in member. */
export function useFeatureFlag(
  key: FeatureFlagKey,
  { disabledInProd = false }: FlagOptions = {},
): boolean {
  const override = useOverrideFlagStatus(key);
  const isOnRemotely = useRemoteConfigBoolean(key);
  if (disabledInProd && config.environmentName === 'production') return false;
  return override ?? isOnRemotely;
}
