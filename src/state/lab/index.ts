export {
  derivedOverrideStatusAtom,
  getLabConfigsAtom,
  labToggleAtom,
  updateLabsConfigAtom,
} from './labAtoms';
export type { LabFeatureConfig, StoredLabConfigs } from './labConfigs';
