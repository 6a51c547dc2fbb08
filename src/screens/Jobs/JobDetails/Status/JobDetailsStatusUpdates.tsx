/*
 * Lists the recorded status changes of a job as dated lines, sorted by when they were made.
 * Entries without a status are left out.
 */
import { createTessalStyles } from '@bwk/style';
import { compareAsc } from 'date-fns/compareAsc';
import { View } from 'react-native';
import type { Lead } from '@/schemas';
import { CONFIRM_STATUS_TEXT } from '../../texts';
import { JobDetailsTimestampedEvent } from './JobDetailsTimestampedEvent';

/** How the job has come along, oldest step first. */
export function JobDetailsStatusUpdates({ job: { acceptStatusHistory = [] } }: { job: Lead }) {
  // Returning here keeps an empty container from adding its bottom margin to the page.
  if (acceptStatusHistory.length === 0) return null;
  // sort works in place, so it gets a copy: otherwise drawing would reorder the array inside the
  // job.
  const history = [...acceptStatusHistory].sort((one, other) =>
    compareAsc(one.dateUpdated, other.dateUpdated),
  );

  return (
    <View style={styles.history}>
      {history.map(
        ({ status, dateUpdated }, index) =>
          status && (
            <JobDetailsTimestampedEvent
              key={index}
              timestamp={dateUpdated}
              label={CONFIRM_STATUS_TEXT[status]}
            />
          ),
      )}
    </View>
  );
}

const styles = createTessalStyles(({ spacing }) => ({
  history: { marginBottom: spacing(2) },
}));
