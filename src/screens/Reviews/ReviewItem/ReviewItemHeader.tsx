import { Icon, RatingBreakdown, Typography } from '@bwk/kit';
import { Pressable } from '@bwk/kit/Pressable';
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { useState } from 'react';
import { View } from 'react-native';
import { applyAlpha } from '@/components';
import { type Review, ReviewWorkStatusType } from '@/schemas';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { formatRating, mapRatingToRatingStats } from '../rules/ratings';

export interface ReviewItemProps {
  review: Review;
  onMenuPress: (review: Review) => void;
}

const testIds = createTestIds('reviews-item-header', { MENU_ICON: 'menu-icon' });

export function ReviewItemHeader({ review, onMenuPress }: ReviewItemProps) {
  const { id, rating, type } = review;
  const [isExpanded, setIsExpanded] = useState(false);
  const hasBreakdown = type === ReviewWorkStatusType.WORK_CARRIED_OUT;
  const stats = rating && typeof rating === 'object' ? mapRatingToRatingStats(rating) : [];

  function toggle() {
    const { REVIEWS_HIDE_BREAKDOWN, REVIEWS_SHOW_BREAKDOWN } = EVENT_TYPE;
    logEvent(isExpanded ? REVIEWS_HIDE_BREAKDOWN : REVIEWS_SHOW_BREAKDOWN, { review_id: id });
    setIsExpanded(!isExpanded);
  }

  return (
    <View style={styles.header} testID={`${testIds.ROOT}-${id}`}>
      <View style={styles.row}>
        <View style={styles.chip}>
          <Typography useVariant="header" isBranded style={styles.score}>
            {rating ? formatRating(rating) : 'N/A'}
          </Typography>
        </View>
        {hasBreakdown && <BreakdownToggle isExpanded={isExpanded} onPress={toggle} />}
        <Pressable
          role="button"
          aria-label="Review options"
          onPress={() => onMenuPress(review)}
          style={styles.menu}
          testID={testIds.MENU_ICON}
        >
          <Icon name="ellipsis" size={24} />
        </Pressable>
      </View>
      {hasBreakdown && isExpanded && <RatingBreakdown ratingComponents={stats} />}
    </View>
  );
}

function BreakdownToggle({ isExpanded, onPress }: { isExpanded: boolean; onPress: () => void }) {
  const label = isExpanded ? 'Hide breakdown' : 'See breakdown';

  return (
    <Pressable role="button" aria-label={label} onPress={onPress} style={styles.toggle}>
      <Typography use="textLinkSmallBold" isBranded style={styles.toggleText}>
        {label}
      </Typography>
      <Icon
        name={isExpanded ? 'chevron-up' : 'chevron-down'}
        size={18}
        color={palette.tessal.tokenColorPrimaryBlue}
      />
    </Pressable>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  header: { gap: spacing(1) },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing(1.5) },
  chip: {
    paddingHorizontal: spacing(1.5),
    paddingVertical: spacing(0.5),
    borderRadius: spacing(1),
    backgroundColor: applyAlpha(tessal.tokenColorPrimaryBlue, 0.05),
  },
  score: { fontSize: 22 },
  toggle: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(0.5),
    paddingVertical: spacing(1),
  },
  toggleText: { flexShrink: 1 },
  menu: { marginLeft: 'auto', marginRight: -spacing(1), padding: spacing(1) },
}));
