/*
 * Lets the member pick a reason for declining a job, with a text field for a reason of their own,
 * and submits it. The hook holds the answers and sends them; the component only draws them and
 * logs that the survey was shown.
 */
import { Button, RadioGroup, TextArea } from '@bwk/kit';
import { useLogEffect } from '@/components';
import { DeclineReason, type Lead } from '@/schemas';
import { EVENT_TYPE } from '@/services/telemetry';
import { JobDetailsSegment } from '../../parts/JobDetailsSegment';
import { DECLINE_REASON_MAP } from '../../texts';
import { useDeclineSurvey } from './useDeclineSurvey';

/** Asks why the member declined a job. */
export function DeclineSurvey({ job, testID }: { job: Lead; testID: string }) {
  const { reason, chooseReason, otherReason, typeOtherReason, submit, isSubmitting } =
    useDeclineSurvey(job);
  // The dependency is the job's id and not the job, as a refreshed job can be a new object with
  // the same id.
  useLogEffect(EVENT_TYPE.JOBS_DECLINE_SURVEY_SHOW, { job_id: job.jobId }, [job.jobId]);

  // The text field shows only while Other is chosen. Submitting needs a reason, but an empty text
  // field doesn't disable the button. The cast on the chosen value isn't checked at run time, so
  // the options must hold DeclineReason values.
  return (
    <JobDetailsSegment title="Let us know why this job isn't a good suit for you" testID={testID}>
      <RadioGroup
        accessibilityLabel="Decline survey"
        options={DECLINE_REASON_MAP}
        value={reason}
        onChange={value => chooseReason(value as DeclineReason)}
      />
      {reason === DeclineReason.Other && (
        <TextArea
          label="Other reason"
          hideLabel
          placeholder="Tell us why..."
          value={otherReason}
          onChangeText={typeOtherReason}
          testID={`${testID}-other-reason-text`}
        />
      )}
      <Button
        label="Submit"
        variant="secondary"
        size="small"
        block
        isDisabled={!reason}
        isLoading={isSubmitting}
        onPress={submit}
      />
    </JobDetailsSegment>
  );
}
