/*
 * Shows a banner, opening with the homeowner's first name, on a job that closed unanswered. It
 * uses the same rule as the dated closed line, so both apply to the same jobs.
 */
import { Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { View } from 'react-native';
import type { Lead } from '@/schemas';
import { getFirstName } from '../../rules/getFirstName';
import { isJobClosedUnanswered } from '../../rules/leadStatus';
import { JOB_CLOSED } from '../../texts';

/**
 * The shared text completes a sentence, so it must read well after a name as well as after "The
 * homeowner".
 */
export const JobDetailsNoMoreQuotesBanner = ({ job }: { job: Lead }) =>
  isJobClosedUnanswered(job) ? (
    <View style={styles.banner} testID={JobDetailsNoMoreQuotesBanner.testIds.ROOT}>
      <Typography use="bodySmall" isCentred>
        {getFirstName(job.consumerName) || 'The homeowner'} {JOB_CLOSED.BANNER_TEXT}
      </Typography>
    </View>
  ) : null;

JobDetailsNoMoreQuotesBanner.testIds = createTestIds('no-more-quote-banner', {});

const styles = createTessalStyles(({ palette, spacing }) => ({
  banner: {
    paddingVertical: spacing(1),
    paddingHorizontal: spacing(3),
    backgroundColor: palette.tessal.tokenColorLighterGrey,
  },
}));
