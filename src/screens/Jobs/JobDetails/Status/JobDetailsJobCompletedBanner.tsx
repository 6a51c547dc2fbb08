/*
 * Shows a tinted banner on a completed job and nothing on others, so a parent can place it without
 * checking the status itself.
 */
import { Typography } from '@bwk/kit';
import { alpha, createTessalStyles, createTestIds } from '@bwk/style';
import { View } from 'react-native';
import type { Lead } from '@/schemas';
import { isJobCompleted } from '../../rules/leadStatus';
import { JOBS_STATUS_PROGRESS } from '../../texts';

export const JobDetailsJobCompletedBanner = ({ job }: { job: Lead }) =>
  isJobCompleted(job) ? (
    <View style={styles.banner} testID={JobDetailsJobCompletedBanner.testIds.ROOT}>
      <Typography isCentred style={styles.text}>
        {JOBS_STATUS_PROGRESS.COMPLETED_BANNER_TEXT}
      </Typography>
    </View>
  ) : null;

// No ids of its own are named here: the ROOT used above comes from createTestIds.
JobDetailsJobCompletedBanner.testIds = createTestIds('job-details-completed-banner', {});

const styles = createTessalStyles(({ palette: { tessalV3 }, spacing }) => ({
  banner: { padding: spacing(2), backgroundColor: alpha(tessalV3.tokenSuccess500, 0.1) },
  text: { color: tessalV3.tokenSuccess600 },
}));
