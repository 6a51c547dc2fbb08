export {
  derivedOverrideStatusAtom,
  getLabConfigsAtom,
  labsAtom,
  labToggleAtom,
  STORAGE_KEY_LAB_FEATURE_CONFIGS,
  updateLabsConfigAtom,
} from './labAtoms';
export type { LabFeatureConfig, StoredLabConfigs } from './labConfigs';
