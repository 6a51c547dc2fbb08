/*
 * Draws one centred event with its date, if there is one, above the label. The answer, closed and
 * history lines share it, so a change of spacing or type here shows in all three.
 */
import { Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { View } from 'react-native';
import { useToday } from '@/services/clock';
import { formatSingleJobRelativeDate } from '../../rules/relativeDates';

interface JobDetailsTimestampedEventProps {
  label: string;
  timestamp?: Date | null;
}

/** Something that happened to the job, under its date. */
export function JobDetailsTimestampedEvent({ label, timestamp }: JobDetailsTimestampedEventProps) {
  // The date is worded relative to this day, so the wording depends on both values.
  const now = useToday();
  return (
    <View style={styles.event}>
      {timestamp && (
        <Typography use="caption" isMuted isCentred selectable>
          {formatSingleJobRelativeDate(timestamp, now)}
        </Typography>
      )}
      <Typography use="labelRegular" isMuted isCentred selectable>
        {label}
      </Typography>
    </View>
  );
}

const styles = createTessalStyles(({ spacing }) => ({
  event: { alignItems: 'center', paddingHorizontal: spacing(3), paddingVertical: spacing(1) },
}));
