export { atomWithAsyncStorage } from './atomWithAsyncStorage';
export { activeChannelAtom } from './chat/activeChannel';
export { useIsChatUser } from './chat/useIsChatUser';
export { useJobRelatedChannel } from './chat/useJobRelatedChannel';
export { FeatureFlag } from './flags/FeatureFlag';
export { type FlagOptions, useFeatureFlag } from './flags/useFeatureFlag';
export { useFeatureFlagWithBetaTesters } from './flags/useFeatureFlagWithBetaTesters';

export { useIsTestUser } from './flags/useIsTestUser';

export {
  getLabConfigsAtom,
  type LabFeatureConfig,
  labToggleAtom,
  type StoredLabConfigs,
} from './lab';
export {
  getOverrideConfigAtom,
  type OverrideEntry,
  type OverrideStatus,
  setOverrideStatusAtom,
} from './overrideFeatureFlag';
export { profilePictureHintShownAtom } from './profile/profileAtoms';
export { RemoteConfigContextProvider } from './remoteConfig/remoteConfigContext';
export {
  useRemoteConfigBoolean,
  useRemoteConfigNumber,
  useRemoteConfigString,
} from './remoteConfig/useRemoteConfigValue';
