export { emulateBackKey } from './emulateBackKey';
export { Overlay } from './Overlay';
export { OverlayHost } from './OverlayHost';
export { Sheet, type SheetProps } from './Sheet';
export {
  SheetBackdrop,
  SheetBackground,
  SheetHandle,
  silentSheet,
  useSheetMargins,
} from './SheetParts';
export { shieldDialog } from './shieldDialog';
export { useSideMenuWidth, useTellSideMenuWidth } from './sideMenu';
export { DOUBLE_TAP_MS, TapShield } from './TapShield';
export { useBackAction } from './useBackAction';
export { useInert } from './useInert';
export { useInertBackground } from './useInertBackground';
