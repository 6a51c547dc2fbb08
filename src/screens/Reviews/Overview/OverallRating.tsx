import { RatingBreakdown, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, useDesktopMediaQuery } from '@bwk/style';
import { View } from 'react-native';
import { Separator } from '@/components';
import { useCompanyContext } from '@/session';
import { mapOverallRatingToRatingStats } from '../rules/ratings';
import { RequestReviewSection } from './RequestReviewSection';

const RATING_COPY = { HEADER: 'Overall rating', SUBHEADER: 'in last 12 months' };
const testIds = createTestIds('overall-rating', {});

/** The averages of the last twelve months: above the list on phones, a panel beside it when wide. */
export function OverallRating({ onRequestReviewPress }: { onRequestReviewPress: () => void }) {
  const isWide = useDesktopMediaQuery();
  const yearly = useCompanyContext().companyV2?.metrics?.yearly;
  const average = yearly?.ratingAverage ?? undefined;
  // The average isn't rounded, so it can be too long for the large type.
  const isLong = String(average).length > 10;
  const stats = yearly ? mapOverallRatingToRatingStats(yearly) : [];

  if (isWide) {
    return (
      <View style={styles.panel} testID={testIds.ROOT}>
        <View>
          <Typography use="subHeadingSemiBold">{RATING_COPY.HEADER}</Typography>
          <Typography use="labelSemiBold">{RATING_COPY.SUBHEADER}</Typography>
          <Typography use={isLong ? 'headingMDSemiBold' : 'headingLGBold'} isBranded>
            {average ?? 0}
          </Typography>
        </View>
        <Separator />
        {stats.map(({ name, score }) => (
          <View key={name} style={styles.row}>
            <Typography use="bodySemiBold">{name}</Typography>
            <Typography use="bodySMSemiBold" isBranded>
              {score}
            </Typography>
          </View>
        ))}
        <RequestReviewSection onPress={onRequestReviewPress} />
      </View>
    );
  }

  if (average === undefined || stats.length === 0) return null;
  return (
    <View style={styles.band} testID={testIds.ROOT}>
      <View style={styles.row}>
        <View>
          <Typography use="subHeader">{RATING_COPY.HEADER}</Typography>
          <Typography use="captionSmall">{RATING_COPY.SUBHEADER}</Typography>
        </View>
        <Typography use="headingMDSemiBold" isBranded>
          {average}
        </Typography>
      </View>
      <RatingBreakdown ratingComponents={stats} />
    </View>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  band: {
    gap: spacing(1),
    paddingHorizontal: spacing(3),
    paddingTop: spacing(2),
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  panel: {
    width: 330,
    alignSelf: 'flex-start',
    gap: spacing(1.5),
    marginLeft: spacing(3),
    marginTop: spacing(3),
    padding: spacing(3),
    borderWidth: 1,
    borderRadius: spacing(1.5),
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
}));
