import { Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, palette, useDesktopMediaQuery } from '@bwk/style';
import { View } from 'react-native';
import type { Review } from '@/schemas';
import { formatReviewDate, formatReviewerName } from '../rules/reviewers';
import { InfoBox } from './InfoBox';
import { ReviewItemHeader, type ReviewItemProps } from './ReviewItemHeader';
import { ReviewReply } from './ReviewReply';

const testIds = createTestIds('reviews-item', { FOOTER: 'footer' });

export function ReviewItem({ review, onMenuPress }: ReviewItemProps) {
  const isWide = useDesktopMediaQuery();
  const { id, title, tradeReply, tradeReplyStatus, processingReport } = review;

  return (
    <View style={[styles.card, isWide && styles.wideCard]} testID={`${testIds.ROOT}-${id}`}>
      <ReviewItemHeader review={review} onMenuPress={onMenuPress} />
      {title ? <Typography use="subHeader">{title}</Typography> : null}
      {review.review ? <Typography use="bodySmall">{review.review}</Typography> : null}
      <ReviewItemFooter review={review} />
      {tradeReply ? <ReviewReply text={tradeReply} status={tradeReplyStatus} /> : null}
      {processingReport && (
        <InfoBox
          message="We're processing your report"
          iconColor={palette.tessal.tokenColorSystemOrange}
        />
      )}
    </View>
  );
}

function ReviewItemFooter({ review: { reviewer, dateCreated } }: { review: Review }) {
  const name = formatReviewerName(reviewer?.firstName, reviewer?.lastName);
  const place = reviewer?.postcode ? ` in ${reviewer.postcode}` : '';

  return (
    <View style={styles.footer} testID={testIds.FOOTER}>
      <Typography use="labelRegular" style={styles.footerText}>
        {`By ${name}${place}`}
      </Typography>
      <Typography use="labelRegular" style={styles.footerText}>
        {formatReviewDate(dateCreated)}
      </Typography>
    </View>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  card: {
    gap: spacing(1),
    marginTop: spacing(1),
    paddingHorizontal: spacing(3),
    paddingVertical: spacing(2),
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  wideCard: {
    marginTop: 0,
    marginBottom: spacing(2),
    paddingVertical: spacing(3),
    borderWidth: 1,
    borderRadius: spacing(1.5),
  },
  footer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: spacing(2),
  },
  footerText: { flexShrink: 1, color: tessal.tokenColorBlueGrey },
}));
