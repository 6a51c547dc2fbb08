import { Typography } from '@bwk/kit';
import { Pressable } from '@bwk/kit/Pressable';
import { createTessalStyles, createTestIds, palette, typography } from '@bwk/style';
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { REVIEWS_REVIEWING_REPLY } from '@/config';
import { TradeReplyStatus } from '@/schemas';
import { InfoBox } from './InfoBox';

const NUMBER_OF_LINES = 2;
const LINE_HEIGHT = typography.tokenTypographyBodySmallLineHeight.number;

const testIds = createTestIds('right-of-reply', {
  FULL: 'reply-text-full',
  TRUNCATED: 'reply-text-truncated',
  WRAPPER: 'reply-text-wrapper',
});

export function ReviewReply({ text, status }: { text: string; status?: TradeReplyStatus }) {
  const { fontScale } = useWindowDimensions();
  const [wholeHeight, setWholeHeight] = useState(0);
  const [isExpanded, setIsExpanded] = useState(false);

  if (status !== TradeReplyStatus.PUBLISHED) {
    return (
      <InfoBox message={REVIEWS_REVIEWING_REPLY} iconColor={palette.tessal.tokenColorPrimaryBlue} />
    );
  }

  const isTruncatable = Math.round(wholeHeight / (LINE_HEIGHT * fontScale)) > NUMBER_OF_LINES;

  return (
    <Pressable
      role="button"
      disabled={!isTruncatable}
      aria-expanded={isTruncatable ? isExpanded : undefined}
      onPress={() => setIsExpanded(!isExpanded)}
      style={styles.box}
      testID={testIds.ROOT}
    >
      <View style={styles.title}>
        <Svg width={12} height={11} viewBox="0 0 12 11">
          <Path
            d="M4.7 0 0 4.7l4.7 4.7V6.6C8 6.6 10.3 7.8 12 11c-.6-4-2.7-7.6-7.3-8.3z"
            fill={palette.tessal.tokenColorBlueGrey}
          />
        </Svg>
        <Typography use="caption" style={styles.titleText}>
          Your reply
        </Typography>
      </View>
      <View testID={testIds.WRAPPER}>
        {/* An unseen whole copy is measured: the cut text would always seem to fit, and unfold. */}
        <View
          aria-hidden
          style={styles.gauge}
          onLayout={({ nativeEvent }) => setWholeHeight(nativeEvent.layout.height)}
        >
          <Typography use="bodySmall">{text}</Typography>
        </View>
        <Typography
          use="bodySmall"
          numberOfLines={isTruncatable && isExpanded ? undefined : NUMBER_OF_LINES}
          testID={isTruncatable && !isExpanded ? testIds.TRUNCATED : testIds.FULL}
        >
          {text}
        </Typography>
      </View>
      {isTruncatable && (
        <Typography use="textLinkSmallBold" isBranded style={styles.toggle}>
          {isExpanded ? 'See less' : 'See more'}
        </Typography>
      )}
    </Pressable>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  box: {
    overflow: 'hidden',
    marginTop: spacing(1),
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(1.5),
    borderRadius: spacing(1),
    backgroundColor: tessal.tokenColorLightBlue,
  },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1),
    marginBottom: spacing(0.5),
  },
  titleText: { color: tessal.tokenColorBlueGrey },
  gauge: { position: 'absolute', top: 0, left: 0, right: 0, opacity: 0, pointerEvents: 'none' },
  toggle: { alignSelf: 'flex-end' },
}));
