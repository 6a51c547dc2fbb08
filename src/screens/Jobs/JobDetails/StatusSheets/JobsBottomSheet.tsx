/*
 * Holds a two-button question in the form that suits the platform: a segment within the page on
 * the web, a fixed bottom sheet elsewhere. The sheet measures its content and reports the height
 * to its owner, and reports 0 once it is hidden or removed. The question itself is drawn by the
 * content component, which takes the remaining props.
 */
import { TapShield } from '@bwk/kit/overlay';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useEffect } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ContentSegment, ContentSheet } from '@/components';
import { IS_WEB } from '@/config';
import { JobsBottomSheetContent, type JobsBottomSheetContentProps } from './JobsBottomSheetContent';

interface JobsBottomSheetProps extends JobsBottomSheetContentProps {
  isVisible: boolean;
  onHeightChange: (height: number) => void;
}

/** A question that stays at the bottom of the screen until it is answered. */
export function JobsBottomSheet({ isVisible, onHeightChange, ...content }: JobsBottomSheetProps) {
  const { bottom } = useSafeAreaInsets();

  // The cleanup also runs when onHeightChange changes identity. Pass a stable function, or the
  // reported height drops to 0 while the sheet is still open.
  useEffect(() => {
    if (isVisible) return () => onHeightChange(0);
  }, [isVisible, onHeightChange]);

  // The choice of platform comes after the hooks, so they run in the same order either way.
  if (IS_WEB) {
    return isVisible ? (
      <ContentSegment testID={JobsBottomSheet.testIds.WEB} style={styles.segment}>
        <JobsBottomSheetContent {...content} />
        <TapShield />
      </ContentSegment>
    ) : null;
  }

  return (
    <ContentSheet visible={isVisible} sheetProps={FIXED_SHEET}>
      <View
        style={{ paddingBottom: bottom }}
        onLayout={({ nativeEvent }) => onHeightChange(nativeEvent.layout.height)}
        testID={content.testID}
      >
        <JobsBottomSheetContent {...content} />
      </View>
    </ContentSheet>
  );
}

JobsBottomSheet.testIds = createTestIds('jobs-bottom-sheet', { WEB: 'web' });

/**
 * Must stay above FIXED_SHEET, which reads styles.sheet as soon as the module loads.
 */
const styles = createTessalStyles(({ palette: { tessal } }) => ({
  segment: { alignItems: 'center' },
  sheet: {
    borderTopWidth: 1,
    borderRadius: 0,
    borderColor: tessal.tokenColorLightGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
}));

/** The job behind the sheet stays in reach, and only an answer closes the sheet. */
const FIXED_SHEET = {
  enablePanDownToClose: false,
  enableContentPanningGesture: false,
  enableHandlePanningGesture: false,
  handleComponent: null,
  backdropComponent: null as never,
  backgroundStyle: styles.sheet,
};
