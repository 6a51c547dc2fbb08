export { emulateBackKey } from './emulateBackKey';
export { Overlay } from './Overlay';
export { CountOverlay, OverlayHost } from './OverlayHost';
export { Sheet, type SheetProps } from './Sheet';
export {
  SheetBackdrop,
  SheetBackground,
  SheetHandle,
  silentSheet,
  useSheetMargin,
} from './SheetParts';
export { shieldDialog } from './shieldDialog';
export { DOUBLE_TAP_MS, TapShield } from './TapShield';
export { useBackAction } from './useBackAction';
export { useInert } from './useInert';
export { useInertBackground } from './useInertBackground';
