/*
 * Shows pages side by side in an overlay, each as wide as the window. The scroll position decides
 * which page is on show: the button only asks the list to scroll, the scroll events are rounded to
 * the nearest page, and from that follow the dots, the button's label and action, and the call of
 * `onView`. Skipping and finishing only call the caller's functions; the guide closes when the
 * caller unmounts it.
 */
import { createTessalStyles, spacing } from '@bwk/style';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  FlatList,
  type FlatListProps,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Pressable,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '../Button/Button';
import { Overlay } from '../overlay';
import { PaginationDots } from '../PaginationDots';
import { Typography } from '../Typography/Typography';
import { DEFAULT_CTA_BUTTON_TEXT, SKIP_BUTTON_TEXT, TEST_IDS } from './constants';
import { GuideItem, type GuidePage } from './GuideItem';

/**
 * The list's other props are spread last and win over those set here: an `onScroll` from the
 * caller replaces the one that follows the page. `style` is merged instead.
 */
export type GuideProps = Omit<Partial<FlatListProps<GuidePage>>, 'data'> & {
  data: GuidePage[];
  /** Called with the page on show, at first and after every change. */
  onView?: (page: number) => void;
  /**
   * Called by the button on the last page, where there is nothing left to scroll to.
   */
  onFinish?: () => void;
  /**
   * Gets the index of the page on show, counted from 0.
   */
  onSkip?: (page: number) => void;
};

/** A full-screen walkthrough, open for as long as it is mounted. */
export function Guide(props: GuideProps) {
  return (
    <Overlay label="Guide">
      <Pages {...props} />
    </Overlay>
  );
}

function Pages({ data, onView, onFinish, onSkip, style, ...list }: GuideProps) {
  const listRef = useRef<FlatList<GuidePage>>(null);
  const { width } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const [page, setPage] = useState(0);
  const lastPage = data.length - 1;

  // An effect event calls the latest `onView` without being a dependency of the effect, so a
  // caller's new function doesn't report the same page again.
  const announce = useEffectEvent((shown: number) => onView?.(shown));
  useEffect(() => {
    announce(page);
  }, [page]);

  // `getItemLayout` lets the list find pages it hasn't drawn yet: in a window 400 wide, page 2
  // starts at 800. If the list still reports a failure, the same scroll is tried again after half
  // a second.
  const scrollTo = (index: number) => listRef.current?.scrollToIndex({ index, animated: true });

  const followScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // Without a width the division could give NaN, which `Math.min` and `Math.max` would pass on
    // into `page`.
    if (nativeEvent.layoutMeasurement.width === 0) return;
    const scrolledTo = Math.round(
      nativeEvent.contentOffset.x / nativeEvent.layoutMeasurement.width,
    );
    // Pulling the list beyond an end gives offsets outside the pages: -250 in a width of 400
    // rounds to -1 and is held at 0.
    setPage(Math.min(Math.max(scrolledTo, 0), lastPage));
  };

  // The dots leave out the first page: three pages have two dots, and page 1 lights the dot at
  // index 0.
  return (
    <View style={styles.guide}>
      <FlatList
        ref={listRef}
        data={data}
        renderItem={({ item }) => <GuideItem item={item} />}
        keyExtractor={(_, index) => String(index)}
        horizontal
        pagingEnabled
        tabIndex={0}
        snapToInterval={width}
        snapToAlignment="center"
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        getItemLayout={(_, index) => ({ index, length: width, offset: width * index })}
        onScroll={followScroll}
        scrollEventThrottle={16}
        onScrollToIndexFailed={({ index }) => setTimeout(() => scrollTo(index), 500)}
        style={[styles.pages, style]}
        testID={TEST_IDS.ROOT}
        {...list}
      />
      <Pressable style={[styles.skip, { top }]} onPress={() => onSkip?.(page)} role="button">
        <Typography
          useVariant="textLinkSMSemiBold"
          style={styles.skipText}
          testID={TEST_IDS.SKIP_BUTTON}
        >
          {SKIP_BUTTON_TEXT}
        </Typography>
      </Pressable>
      <View style={[styles.bottomBar, { bottom }]}>
        {page > 0 ? (
          <View style={styles.half}>
            <PaginationDots count={lastPage} activeIndex={page - 1} />
          </View>
        ) : null}
        <View style={styles.half}>
          <Button
            block
            size="small"
            variant="secondary"
            label={data[page]?.buttonLabel || DEFAULT_CTA_BUTTON_TEXT}
            onPress={() => (page < lastPage ? scrollTo(page + 1) : onFinish?.())}
            testID={TEST_IDS.NEXT_BUTTON}
          />
        </View>
      </View>
    </View>
  );
}

Guide.displayName = 'Guide';
Guide.testIds = TEST_IDS;

/**
 * The skip button and the bottom bar float over the list and take no room from it. `GuideItem`
 * keeps its texts clear of the bar by a padding of its own, so a taller bar needs a change there
 * too.
 */
const styles = createTessalStyles(({ palette: { tessal } }) => ({
  guide: { flex: 1 },
  pages: { flex: 1, backgroundColor: tessal.tokenColorLightBlue },
  skip: { position: 'absolute', right: spacing(3), paddingVertical: spacing(2) },
  skipText: { color: tessal.tokenColorSystemLinkBlue },
  bottomBar: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    padding: spacing(3),
  },
  half: { flex: 1 },
}));
