import { createTessalStyles, spacing } from '@bwk/style';
import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Typography } from '../Typography/Typography';
import { TEST_IDS } from './constants';

/** Kept free of text for the guide's button. */
const BOTTOM_BAR = spacing(10);

export type GuidePage = {
  header?: string;
  title?: string;
  text: string;
  renderImage?: () => ReactNode;
  buttonLabel?: string;
};

export function GuideItem({ item }: { item: GuidePage }) {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();

  return (
    <View style={{ width, height }} testID={TEST_IDS.ITEM}>
      <View style={[styles.picture, { paddingTop: top }]}>{item.renderImage?.()}</View>
      <View style={[styles.details, { paddingBottom: BOTTOM_BAR + bottom }]}>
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
      </View>
    </View>
  );
}

GuideItem.displayName = 'GuideItem';
GuideItem.testIds = TEST_IDS;

const styles = createTessalStyles(({ palette: { tessal } }) => ({
  picture: {
    flex: 9,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    paddingHorizontal: spacing(3),
  },
  details: {
    flex: 5,
    alignItems: 'flex-start',
    overflow: 'hidden',
    paddingTop: spacing(3) - 2,
    paddingHorizontal: spacing(3),
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  heading: { marginBottom: spacing(2), color: tessal.tokenColorBlack },
  text: { flexShrink: 1, color: tessal.tokenColorBlack },
}));
