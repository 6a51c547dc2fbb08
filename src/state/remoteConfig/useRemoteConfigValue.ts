import {
  type FeatureFlagKey,
  getRemoteConfigBoolean,
  getRemoteConfigNumber,
  getRemoteConfigString,
  type RemoteNumberKey,
  type RemoteStringKey,
} from '@/services/remoteConfig';
import { useRemoteConfigContext } from './remoteConfigContext';

// Values change without React's knowledge, so these hooks must read anew at each drawing: the
// compiler would keep the first value. The context draws their users again after each fetch.

export function useRemoteConfigBoolean(key: FeatureFlagKey): boolean {
  'use no memo';
  useRemoteConfigContext();
  return getRemoteConfigBoolean(key);
}

export function useRemoteConfigNumber(key: RemoteNumberKey): number {
  'use no memo';
  useRemoteConfigContext();
  return getRemoteConfigNumber(key);
}

export function useRemoteConfigString(key: RemoteStringKey): string {
  'use no memo';
  useRemoteConfigContext();
  return getRemoteConfigString(key);
}
