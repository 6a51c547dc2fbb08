/*
 * Shows the request itself: tags, title and description, then a column of captioned facts with the
 * start date, the location and the homeowner's answers to further questions. Facts without data
 * are left out, apart from the postcode, which is shown for each job and opens a map when pressed.
 */
import { Typography } from '@bwk/kit';
import { Pressable } from '@bwk/kit/Pressable';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { View } from 'react-native';
import { ContentSegment, openExternalLink } from '@/components';
import type { Lead } from '@/schemas';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { JobCardContent } from '../parts/JobCardContent';
import { JobTagPills } from '../parts/JobTagPills';
import { getMapUrl } from '../rules/getMapUrl';
import { START_DATE_LABELS } from '../texts';

/** What the homeowner asked for. */
export function JobDetailsCard({ job }: { job: Lead }) {
  // The default covers a missing list, so the mapping below simply yields no rows.
  const { jobId, title, description, postcode, requestedStartDate, additionalData = [] } = job;
  // A label that comes with the job wins over the one looked up from the requested date. With
  // neither, or with a date that has no entry in the table, the start date row is dropped.
  const startLabel =
    job.preferredStart?.label ?? (requestedStartDate && START_DATE_LABELS[requestedStartDate]);

  // The event is logged before the link is opened, as that may take the member out of the app.
  function openMap() {
    logEvent(EVENT_TYPE.JOBS_JOB_LOCATION_MAP, { job_id: jobId });
    openExternalLink(getMapUrl(postcode));
  }

  return (
    <ContentSegment style={styles.card} testID={JobDetailsCard.testIds.ROOT}>
      {job.tags.length > 0 && (
        <View style={styles.tags}>
          <JobTagPills tags={job.tags} />
        </View>
      )}
      <JobCardContent
        title={title}
        description={description}
        titleVariant="title"
        testID={JobDetailsCard.testIds.ROOT}
      />
      {startLabel && <Fact caption="Start date" text={startLabel} />}
      <Pressable
        accessibilityRole="link"
        onPress={openMap}
        testID={JobDetailsCard.testIds.POSTCODE}
      >
        <Fact caption="Location" text={postcode} isLink />
      </Pressable>
      {additionalData.map(({ question, answer }, index) => (
        <Fact key={index} caption={question} text={answer} />
      ))}
    </ContentSegment>
  );
}

JobDetailsCard.testIds = createTestIds('job-details-card', { POSTCODE: 'postcode' });

export const Fact = ({
  caption,
  text,
  isLink,
}: {
  caption: string;
  text: string;
  /**
   * Changes the colour only; the press is handled by the element around the fact.
   */
  isLink?: boolean;
}) => (
  <View>
    <Typography use="caption" selectable>
      {caption}
    </Typography>
    <Typography use="bodySmall" selectable style={isLink && styles.link}>
      {text}
    </Typography>
  </View>
);

const styles = createTessalStyles(({ palette, spacing }) => ({
  card: { gap: spacing(2) },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing(1) },
  link: { color: palette.tessal.tokenColorSystemLinkBlue },
}));
