import { createTessalStyles } from '@bwk/style';
import {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  type BottomSheetBackgroundProps,
  BottomSheetHandle,
  type BottomSheetHandleProps,
} from '@gorhom/bottom-sheet';
import { useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSideMenuWidth } from './sideMenu';
import { SlideShield } from './slide';
import { useInertBackground } from './useInertBackground';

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

type SheetBackdropProps = BottomSheetBackdropProps & {
  opacity?: number;
  /** "none" for a sheet that must be answered. */
  pressBehavior?: 'close' | 'none';
};

/** Takes every touch beside the sheet and closes it; keyboard and screen reader stay in the sheet. */
export function SheetBackdrop({ pressBehavior = 'close', ...props }: SheetBackdropProps) {
  const ref = useRef<View>(null);
  useInertBackground(ref);

  return (
    <View ref={ref} tabIndex={-1} style={[StyleSheet.absoluteFill, styles.backdrop]}>
      <BottomSheetBackdrop
        {...props}
        {...(pressBehavior === 'close' ? { accessibilityLabel: 'Close' } : silentSheet)}
        appearsOnIndex={0}
        disappearsOnIndex={-1}
        pressBehavior={pressBehavior}
      />
      <SlideShield />
    </View>
  );
}

const MAX_WIDTH = 640;

/** The margins that keep a sheet readable on wide windows, in the middle of the page. */
export function useSheetMargins(least = 0) {
  const { width } = useWindowDimensions();
  const menuWidth = useSideMenuWidth();
  const margin = Math.max(least, (width - menuWidth - MAX_WIDTH) / 2);
  return { marginLeft: menuWidth + margin, marginRight: margin };
}

const styles = createTessalStyles(({ palette, spacing }) => ({
  backdrop: { pointerEvents: 'box-none', outlineStyle: 'solid', outlineWidth: 0 },
  background: {
    borderRadius: spacing(2),
    backgroundColor: palette.tessal.tokenColorPrimaryWhite,
  },
}));
