/*
 * Provides the bottom sheet for the quote's forms and the scrolling body that goes inside it. The
 * sheet adds a fixed height and its own colours to EditorSheet, which looks after the draft and
 * the closing. The body is separate, so that a header placed before it stays put while the fields
 * scroll.
 */
import { SheetBackdrop } from '@bwk/kit/overlay';
import { createTessalStyles, spacing } from '@bwk/style';
import { type BottomSheetBackdropProps, BottomSheetScrollView } from '@gorhom/bottom-sheet';
import type { ReactNode } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IS_WEB } from '@/config';
import { EditorSheet } from './EditorSheet';

interface FormSheetProps {
  visible: boolean;
  /**
   * Becomes the only snap point passed to the sheet.
   */
  height: `${number}%`;
  onDismiss: () => void;
  children: ReactNode;
}

/** A sheet in which the member edits one part of the quote. Its content starts afresh each time. */
export const FormSheet = ({ height, ...sheet }: FormSheetProps) => (
  <EditorSheet
    {...sheet}
    sheetProps={{
      snapPoints: [height],
      backdropComponent: WhiteBackdrop,
      backgroundStyle: styles.sheet,
      handleIndicatorStyle: styles.handle,
    }}
  />
);

/**
 * Defined outside FormSheet, so it stays the same component between renders and isn't mounted
 * anew.
 */
const WhiteBackdrop = (props: BottomSheetBackdropProps) => (
  <SheetBackdrop {...props} opacity={0.8} style={[props.style, styles.backdrop]} />
);

/**
 * Chosen once on loading. In the app, the library's own scroll view lets scrolling and dragging
 * the sheet work together.
 */
const Scroll = IS_WEB ? ScrollView : BottomSheetScrollView;

/** What scrolls below a sheet's header. */
export function SheetBody({
  children,
  contentContainerStyle,
  testID,
}: Pick<ScrollViewProps, 'children' | 'contentContainerStyle' | 'testID'>) {
  // The caller's style comes after this padding, so a paddingBottom given there would replace it.
  const { bottom } = useSafeAreaInsets();

  return (
    <Scroll
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[{ paddingBottom: bottom + spacing(3) }, contentContainerStyle]}
      testID={testID}
    >
      {children}
    </Scroll>
  );
}

const styles = createTessalStyles(({ palette: { tessal } }) => ({
  sheet: { boxShadow: `0 -2px 16px ${tessal.tokenColorLightGrey}` },
  handle: { backgroundColor: tessal.tokenColorLightGrey },
  backdrop: { backgroundColor: tessal.tokenColorPrimaryWhite },
}));
