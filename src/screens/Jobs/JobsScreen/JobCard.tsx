import { Typography } from '@bwk/kit';
import { Person, Timer } from '@bwk/kit/iconography';
import { createTessalStyles, palette } from '@bwk/style';
import { memo } from 'react';
import { View } from 'react-native';
import { CardButton } from '@/components';
import type { Lead } from '@/schemas';
import { useToday } from '@/services/clock';
import { JobCardContent } from '../parts/JobCardContent';
import { JobTagPills } from '../parts/JobTagPills';
import { isJobClosedUnanswered } from '../rules/leadStatus';
import { formatRelativeDate } from '../rules/relativeDates';
import { JobCardIconWithLabel } from './JobCardIconWithLabel';
import { JobStatusBadge } from './JobStatusBadge';

interface JobCardProps {
  job: Lead;
  onPress: (job: Lead) => void;
  testID?: string;
}

/** A job in a list. */
export const JobCard = memo(function JobCard({ job, onPress, testID = 'job-card' }: JobCardProps) {
  const now = useToday();
  const { title, description, consumerName, preferredStart, dateDisplayOrder } = job;
  const isClosed = !!job.closed;
  const isMuted = isJobClosedUnanswered(job);

  return (
    <CardButton
      label="Job card"
      summary={[title, consumerName, description]}
      onPress={() => onPress(job)}
      style={styles.card}
      testID={testID}
    >
      <View style={styles.top}>
        <View style={styles.pills}>
          <JobStatusBadge
            status={job.status}
            acceptedStatus={job.acceptedStatus}
            jobClosed={isClosed}
            jobSource={job.source}
          />
          <JobTagPills tags={job.tags} />
        </View>
        {dateDisplayOrder && (
          <Typography use="caption" style={styles.date}>
            {formatRelativeDate(dateDisplayOrder, now)}
          </Typography>
        )}
      </View>
      <JobCardContent
        title={title}
        description={description}
        numberOfLines={2}
        markAsUnread={job.viewed === false}
        textColor={isMuted ? palette.tessal.tokenColorMediumGrey : undefined}
        small
        testID={testID}
      />
      <View style={styles.details}>
        <JobCardIconWithLabel icon={Person} label={consumerName} muted={isMuted} />
        {preferredStart && (
          <JobCardIconWithLabel
            icon={Timer}
            iconOverrides={{ size: 18 }}
            label={preferredStart.label}
            muted={isClosed}
          />
        )}
      </View>
    </CardButton>
  );
});

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  card: {
    marginBottom: spacing(1),
    paddingVertical: spacing(2),
    paddingHorizontal: spacing(3),
    gap: spacing(1),
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  top: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing(1) },
  pills: { flexDirection: 'row', flexWrap: 'wrap', flexShrink: 1, gap: spacing(1) },
  // As high as the pills beside it.
  date: { lineHeight: spacing(3) },
  details: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing(2), rowGap: spacing(0.5) },
}));
