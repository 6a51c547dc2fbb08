/*
 * Draws one page of the guide, a picture above and texts beneath. The page is as large as the
 * window, which matches the width by which `Guide` scrolls. The texts scroll within their own
 * part, and the padding under them keeps them out from behind the bar that `Guide` lays over the
 * page.
 */
import { createTessalStyles, spacing } from '@bwk/style';
import type { ReactNode } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Typography } from '../Typography/Typography';
import { TEST_IDS } from './constants';

/** Kept free of text for the guide's button. */
const BOTTOM_BAR = spacing(10);
/** By this the bar grows with each doubling of the system's font size. */
const BUTTON_LINE = spacing(3);

export type GuidePage = {
  header?: string;
  title?: string;
  text: string;
  /**
   * Without it the upper part stays empty but keeps its room.
   */
  renderImage?: () => ReactNode;
  /**
   * Read by `Guide` for its button, not drawn here.
   */
  buttonLabel?: string;
};

export function GuideItem({ item }: { item: GuidePage }) {
  const { width, height, fontScale } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  // A font scale of 1.5 adds half of `BUTTON_LINE`; a scale below 1 takes nothing away. The inset
  // is added because the bar stands above it.
  const bottomBar = BOTTOM_BAR + BUTTON_LINE * Math.max(0, fontScale - 1) + bottom;

  return (
    <View style={{ width, height }} testID={TEST_IDS.ITEM}>
      <View style={[styles.picture, { paddingTop: top }]}>{item.renderImage?.()}</View>
      <View style={[styles.details, { paddingBottom: bottomBar }]}>
        <ScrollView contentContainerStyle={styles.texts}>
          {item.header ? (
            <Typography useVariant="headingLGBold" style={styles.heading}>
              {item.header}
            </Typography>
          ) : null}
          {item.title ? (
            <Typography useVariant="headingSMSemiBold" style={styles.heading}>
              {item.title}
            </Typography>
          ) : null}
          <Typography useVariant="bodySMRegular" ellipsizeMode="tail" style={styles.text}>
            {item.text}
          </Typography>
        </ScrollView>
      </View>
    </View>
  );
}

GuideItem.displayName = 'GuideItem';
GuideItem.testIds = TEST_IDS;

/**
 * The two least heights bound the split: in a window 800 high the texts' part gets at least about
 * 286, and at most 600, since the picture keeps 200.
 */
const styles = createTessalStyles(({ palette: { tessal } }) => ({
  picture: {
    flex: 1,
    minHeight: '25%',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    paddingHorizontal: spacing(3),
  },
  // Large texts take room from the picture, and scroll where that isn't enough.
  details: {
    flexShrink: 1,
    minHeight: `${(5 / 14) * 100}%`,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  texts: {
    alignItems: 'flex-start',
    paddingTop: spacing(3) - 2,
    paddingHorizontal: spacing(3),
  },
  heading: { marginBottom: spacing(2), color: tessal.tokenColorBlack },
  text: { color: tessal.tokenColorBlack },
}));
