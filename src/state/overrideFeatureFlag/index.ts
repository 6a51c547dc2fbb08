export {
  derivedOverrideStatusAtom,
  getOverrideConfigAtom,
  setOverrideStatusAtom,
} from './overrideAtoms';
export type { OverrideConfig, OverrideEntry, OverrideStatus } from './overrideConfig';
