/*
 * Asks for the reason once a job has been recorded as lost, and sends the answer as a telemetry
 * event. Submit and Close log different events but leave in the same way: the survey closes, a
 * toast is shown and the app goes to the jobs list. Nothing here changes the job itself.
 */
import { Button, Modal, RadioGroup, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDeviceMediaQuery, useLogEffect } from '@/components';
import { JOBS_SCREEN } from '@/config';
import { AcceptedStatus } from '@/schemas';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { useJobMovedToast } from '../../parts/useJobMovedToast';
import { lostQuestionnaireOptions } from '../../texts';

/**
 * Used both as the heading and as the label of the modal for screen readers.
 */
const TITLE = 'Lead archived. Please tell us more';

/** Asks why a job was lost. The answer goes into the statistics only. */
export function LostSurvey({ jobId, onClose }: { jobId: string; onClose: () => void }) {
  const navigation = useNavigation();
  const showJobMoved = useJobMovedToast(jobId);
  const { top, bottom } = useSafeAreaInsets();
  const cardStyle = useDeviceMediaQuery<ViewStyle>({
    mobile: styles.phoneCard,
    desktop: styles.desktopCard,
  });
  // Lives in this component only, so a reason that was picked but not submitted is gone once the
  // survey closes.
  const [reason, setReason] = useState('');
  // Logs the opening once for a job, not again when a choice rerenders the survey.
  useLogEffect(EVENT_TYPE.JOBS_JOB_LOST_OPEN, { job_id: jobId }, [jobId]);

  function submit() {
    // Without a choice the press has no effect: no event is logged and the survey stays open.
    if (!reason) return;
    logEvent(EVENT_TYPE.JOBS_JOB_LOST_SUBMIT, { job_id: jobId, option: reason });
    leave();
  }

  // Leaves without an answer; a reason already picked is not part of the event.
  function close() {
    logEvent(EVENT_TYPE.JOBS_JOB_LOST_CLOSE, { job_id: jobId });
    leave();
  }

  function leave() {
    // The survey closes first: a member with unsaved notes may stay on this screen.
    onClose();
    showJobMoved(AcceptedStatus.Lost);
    navigation.navigate(JOBS_SCREEN);
  }

  // The modal gets no close handler, so the two buttons are the ways out that this component
  // provides, and both log an event before leaving.
  return (
    <Modal
      visible
      label={TITLE}
      allowNonInteractiveDismissal={false}
      containerStyle={[styles.backdrop, { paddingTop: top, paddingBottom: bottom }]}
      style={cardStyle}
      testID={LostSurvey.testIds.MODAL}
    >
      <View style={styles.content}>
        <Typography use="subHeader" isCentred>
          {TITLE}
        </Typography>
        <RadioGroup
          accessibilityLabel="Lost Survey"
          options={lostQuestionnaireOptions}
          value={reason}
          onChange={setReason}
        />
        <Button
          label="Submit"
          variant="secondary"
          size="small"
          block
          onPress={submit}
          testID={LostSurvey.testIds.SUBMIT_BUTTON}
        />
        <Button
          label="Close"
          variant="tertiary"
          size="small"
          block
          onPress={close}
          testID={LostSurvey.testIds.CANCEL_BUTTON}
        />
      </View>
    </Modal>
  );
}

LostSurvey.testIds = createTestIds('jobs-lost-survey', {
  MODAL: 'modal',
  SUBMIT_BUTTON: 'submit-button',
  CANCEL_BUTTON: 'cancel-button',
});

/**
 * The card sits at the bottom on both layouts; the phone one keeps a margin, the desktop one a
 * fixed width.
 */
const styles = createTessalStyles(({ spacing }) => ({
  backdrop: { justifyContent: 'flex-end' },
  phoneCard: { margin: spacing(1) },
  desktopCard: { width: 480 },
  content: { alignSelf: 'stretch', gap: spacing(2) },
}));
