/*
 * Offers a button that opens the quote screen for a job, provided the navigator has that screen.
 * The job's status is not checked here: JobDetailsAcceptedStatus renders this for accepted jobs.
 */
import { Button } from '@bwk/kit';
import { createTestIds } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { LEAD_QUOTE_SCREEN } from '@/config';
import { useHasScreen } from '@/navigation';
import type { Lead } from '@/schemas';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { JobDetailsSegment } from '../parts/JobDetailsSegment';

export function JobDetailsCreateQuote({ job: { jobId } }: { job: Lead }) {
  const navigation = useNavigation();
  if (!useHasScreen(LEAD_QUOTE_SCREEN)) return null;

  function createQuote() {
    // Logged before navigating, with the same job id that the quote screen receives.
    logEvent(EVENT_TYPE.QUOTE_CREATE_QUOTE, { job_id: jobId });
    navigation.navigate(LEAD_QUOTE_SCREEN, { jobId });
  }

  return (
    <JobDetailsSegment title="Create a quote" description="Send the homeowner a price for this job">
      <Button
        label="Create quote"
        variant="outline"
        size="small"
        block
        onPress={createQuote}
        testID={JobDetailsCreateQuote.testIds.ROOT}
      />
    </JobDetailsSegment>
  );
}

// ROOT needs no entry of its own, as the empty object shows.
JobDetailsCreateQuote.testIds = createTestIds('job-details-create-quote', {});
