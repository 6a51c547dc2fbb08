export { Overlay } from './Overlay';
export { OverlayHost } from './OverlayHost';
export {
  SheetBackdrop,
  SheetBackground,
  SheetHandle,
  silentSheet,
  useSheetMargin,
} from './SheetParts';
export { useBackAction } from './useBackAction';
export { useInert } from './useInert';
