/*
 * Asks a question with two buttons and sends the chosen answer as the job's new status. Two
 * sources lock the bar: the held flag of useSingleAction for an answer given here, and
 * useAnswerUnderWay, which tells which status is on its way for this job. The first just disables
 * the buttons, while the second also picks the one that shows as loading. An answer that goes
 * through is logged, and one that fails ends in a toast.
 */
import { Button, Typography } from '@bwk/kit';
import { TapShield } from '@bwk/kit/overlay';
import { createTessalStyles } from '@bwk/style';
import { StyleSheet, View } from 'react-native';
import { showFailureToast, useSingleAction } from '@/components';
import { LeadStatus } from '@/schemas';
import { useAnswerUnderWay, useLeadUpdates } from '@/screens/Jobs';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { INTERESTED_BUTTON, INTERESTED_IN_JOB_TITLE, NOT_INTERESTED_BUTTON } from '../../texts';

const { TentativelyAccepted, TentativelyDeclined } = LeadStatus;

/** Asks for the answer to a job that is still on offer. */
export function InterestedInJobCTA({ jobId }: { jobId: string }) {
  const { updateJobStatus } = useLeadUpdates();
  const underWay = useAnswerUnderWay(jobId);

  // Both buttons go through this one action, so isHeld covers the pair and not just the button
  // that was pressed.
  const [answer, isHeld] = useSingleAction(async (status: LeadStatus, event: string) => {
    try {
      // Awaited before the event is logged, so an answer that fails leaves no event behind.
      await updateJobStatus(jobId, status);
      logEvent(event, { job_id: jobId });
    } catch (error) {
      showFailureToast(error);
    }
  });

  // While TentativelyDeclined is under way, the first button loads and the second is disabled.
  // When isHeld is true but underWay is still empty, both are disabled and neither loads.
  const isTaken = isHeld || !!underWay;

  return (
    <View style={styles.bar} testID="interested-in-job-cta">
      <Typography use="bodyBold">{INTERESTED_IN_JOB_TITLE}</Typography>
      <View style={styles.buttons}>
        <View>
          <Button
            label={NOT_INTERESTED_BUTTON}
            variant="outlineSecondary"
            size="small"
            isLoading={underWay === TentativelyDeclined}
            isDisabled={isTaken && underWay !== TentativelyDeclined}
            onPress={() => answer(TentativelyDeclined, EVENT_TYPE.INBOX_JOB_NOT_INTERESTED)}
          />
        </View>
        <View style={styles.rest}>
          <Button
            label={INTERESTED_BUTTON}
            variant="outlineSecondary"
            size="small"
            block
            isLoading={underWay === TentativelyAccepted}
            isDisabled={isTaken && underWay !== TentativelyAccepted}
            onPress={() => answer(TentativelyAccepted, EVENT_TYPE.INBOX_JOB_INTERESTED)}
          />
        </View>
      </View>
      {/* As the keyboard closes, these buttons come back under the finger. */}
      <TapShield />
    </View>
  );
}

const styles = createTessalStyles(({ palette: { tessalV3 }, spacing }) => ({
  bar: {
    gap: spacing(1),
    paddingVertical: spacing(1.5),
    paddingHorizontal: spacing(2),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: tessalV3.tokenNeutral400,
    backgroundColor: tessalV3.tokenNeutral0,
  },
  buttons: { flexDirection: 'row', gap: spacing(1) },
  rest: { flex: 1 },
}));
