/*
 * Draws one job as a pressable card for the lists of both tabs. The last row depends on
 * leadStatus: with one, the card shows that state, and without one, the number of interested
 * trades. Details whose text is missing are left out, and the date is shown relative to the day
 * that useToday gives.
 */
import { Icon, type IconName, Typography } from '@bwk/kit';
import { createTessalStyles, palette } from '@bwk/style';
import { memo } from 'react';
import { View } from 'react-native';
import type { JBJobSummary } from '@/api';
import { CardButton } from '@/components';
import { formatRelativeDate, JobCardContent } from '@/screens/Jobs';
import { useToday } from '@/services/clock';
import { InterestedTradesLabel, LeadStatusLabel } from '../parts/jobLabels';

interface JobCardProps {
  job: JBJobSummary;
  /**
   * Gets the job's id, so one function can serve all the rows of a list. The card is memoised and
   * compares props by identity, so a new function makes it render again.
   */
  onPress: (id: string) => void;
  /**
   * Handed on to the card's content. The live list sets it from the viewed ids, the awaiting list
   * leaves it out.
   */
  isJobUnread?: boolean;
  /** The state of the member's own interest, shown in place of the number of interested trades. */
  leadStatus?: string;
}

/** A job of the board in a list. */
export const JobCard = memo(function JobCard({
  job,
  onPress,
  isJobUnread,
  leadStatus,
}: JobCardProps) {
  const now = useToday();
  const { consumerName, dateCreated, preferredStart } = job;

  return (
    <CardButton
      label="Job card"
      summary={[job.title, consumerName, job.description]}
      onPress={() => onPress(job.id)}
      style={styles.card}
      testID="job-card"
    >
      {dateCreated && (
        <Typography use="caption" isMuted style={styles.date}>
          {formatRelativeDate(dateCreated, now)}
        </Typography>
      )}
      <JobCardContent
        title={job.title}
        description={job.description}
        numberOfLines={2}
        markAsUnread={isJobUnread}
        small
        testID="job-card"
      />
      <View style={styles.details}>
        <Detail icon="person" text={consumerName} />
        <Detail icon="timer" text={preferredStart.label} testID="job-preferred-start" />
      </View>
      {leadStatus ? (
        <LeadStatusLabel leadStatus={leadStatus} />
      ) : (
        <InterestedTradesLabel count={job.interestedTradesCount} showArrowIcon />
      )}
    </CardButton>
  );
});

/**
 * Gives nothing for a missing or empty text, so no icon stands alone in the row. With the testID
 * 'job-preferred-start' the icon gets 'job-preferred-start-icon'; without one, neither has an id.
 */
function Detail({ icon, text, testID }: { icon: IconName; text?: string; testID?: string }) {
  if (!text) return null;
  return (
    <View style={styles.detail} testID={testID}>
      <Icon
        name={icon}
        size={19}
        color={palette.tessal.tokenColorBlueGrey}
        testID={testID && `${testID}-icon`}
      />
      <Typography use="caption" selectable style={styles.detailText}>
        {text}
      </Typography>
    </View>
  );
}

/**
 * The date's negative margin eats into the card's top padding and the gap below it: 2 units become
 * 1.5, and 1 becomes 0.5. The flexShrink on a detail and on its text lets a long name wrap instead
 * of running past the edge.
 */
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
  date: { alignSelf: 'flex-end', marginVertical: -spacing(0.5) },
  details: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing(2), rowGap: spacing(0.5) },
  detail: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: spacing(0.5) },
  detailText: { flexShrink: 1 },
}));
