export type {
  RemoteNumberKey,
  RemoteStringKey,
} from './defaultValues';
export { type FeatureFlagKey, featureFlags } from './featureFlags';
export {
  fetchRemoteConfig,
  getAllRemoteConfigValuesAsString,
  getRemoteConfigBoolean,
  getRemoteConfigNumber,
  getRemoteConfigString,
} from './remoteConfig';
