export {
  derivedOverrideStatusAtom,
  getOverrideConfigAtom,
  overrideFeatureFlagsAtom,
  STORAGE_KEY_OVERRIDE_FEATURES_CONFIG,
  setOverrideStatusAtom,
} from './overrideAtoms';
export type { OverrideConfig, OverrideEntry, OverrideStatus } from './overrideConfig';
