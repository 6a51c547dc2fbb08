import type { ReactNode } from 'react';
import type { FeatureFlagKey } from '@/services/remoteConfig';
import { type FlagOptions, useFeatureFlag } from './useFeatureFlag';

interface FeatureFlagProps extends FlagOptions {
  remoteConfigKey: FeatureFlagKey;
  /** Shown while the flag is on; a function decides for both cases. */
  children: ReactNode | ((isOn: boolean) => ReactNode);
}

export function FeatureFlag({ remoteConfigKey, children, ...options }: FeatureFlagProps) {
  const isOn = useFeatureFlag(remoteConfigKey, options);
  if (typeof children === 'function') return children(isOn);
  return isOn ? children : null;
}
