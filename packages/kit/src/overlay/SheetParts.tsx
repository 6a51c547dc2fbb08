import { createTessalStyles } from '@bwk/style';
import {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  type BottomSheetBackgroundProps,
  BottomSheetHandle,
  type BottomSheetHandleProps,
} from '@gorhom/bottom-sheet';
import { useWindowDimensions, View } from 'react-native';

/**
 * The library announces a sheet, its handle and its background as one "slider" each, which hides
 * what is in the sheet from screen readers.
 */
export const silentSheet = {
  accessible: false,
  accessibilityRole: null,
  accessibilityLabel: null,
} as const;

export const SheetHandle = (props: BottomSheetHandleProps) => (
  <BottomSheetHandle {...props} {...silentSheet} accessibilityHint={null} />
);

export const SheetBackground = ({ style, pointerEvents }: BottomSheetBackgroundProps) => (
  <View pointerEvents={pointerEvents} style={[styles.background, style]} />
);

/** Takes every touch beside the sheet, and closes it. */
export const SheetBackdrop = (props: BottomSheetBackdropProps & { opacity?: number }) => (
  <BottomSheetBackdrop
    {...props}
    appearsOnIndex={0}
    disappearsOnIndex={-1}
    accessibilityLabel="Close"
    accessibilityHint=""
  />
);

const MAX_WIDTH = 640;

/** The margin at both sides that keeps a sheet readable on wide windows. */
export function useSheetMargin(least = 0) {
  const { width } = useWindowDimensions();
  return Math.max(least, (width - MAX_WIDTH) / 2);
}

const styles = createTessalStyles(({ palette, spacing }) => ({
  background: {
    borderRadius: spacing(2),
    backgroundColor: palette.tessal.tokenColorPrimaryWhite,
  },
}));
