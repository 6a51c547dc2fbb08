import { Icon, type IconName, RadioGroup, TextLink, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { PlainInformationModal, useLogEffect } from '@/components';
import type { Lead } from '@/schemas';
import { AcceptedJobStatusOptions, JOBS_STATUS_PROGRESS, type ProgressAnswer } from '../texts';

interface ProgressUpdateModalProps {
  job: Lead;
  isSaving: boolean;
  onConfirm: (answer: ProgressAnswer) => void;
  onClose: () => void;
  onViewJob: () => void;
}

export function ProgressUpdateModal({
  job: { jobId, title, consumerName, postcode },
  isSaving,
  onConfirm,
  onClose,
  onViewJob,
}: ProgressUpdateModalProps) {
  const [answer, setAnswer] = useState<ProgressAnswer>();
  useLogEffect('jobs_job_status_test_modal_opens', { job_id: jobId }, [jobId]);

  return (
    <PlainInformationModal
      modalTitle={JOBS_STATUS_PROGRESS.PROGRESS_UPDATE_MODAL_TITLE}
      sticky="bottom"
      allowNonInteractiveDismissal
      onClose={isSaving ? undefined : onClose}
      buttons={[
        {
          buttonLabel: JOBS_STATUS_PROGRESS.PROGRESS_UPDATE_MODAL_CONFIRM_BUTTON,
          buttonOnPress: () => {
            if (answer !== undefined) onConfirm(answer);
          },
          variant: 'secondary',
          isLoading: isSaving,
          buttonStyle: [styles.button, answer === undefined && styles.unanswered],
          testId: ProgressUpdateModal.testIds.CONFIRM_BUTTON,
        },
        {
          buttonLabel: JOBS_STATUS_PROGRESS.PROGRESS_UPDATE_MODAL_CANCEL_BUTTON,
          buttonOnPress: () => onClose(),
          variant: 'muted',
          isDisabled: isSaving,
          buttonStyle: styles.button,
          testId: ProgressUpdateModal.testIds.CANCEL_BUTTON,
        },
      ]}
    >
      <View style={styles.content}>
        <Typography use="title">{title}</Typography>
        <Fact icon="person">
          <Typography use="bodySmall" selectable>
            {consumerName}
          </Typography>
        </Fact>
        <Fact icon="map-pin">
          <Typography use="bodySmall" selectable>
            {postcode}
          </Typography>
          <TextLink
            label={JOBS_STATUS_PROGRESS.VIEW_JOB_TEXT}
            variant="small"
            isDisabled={isSaving}
            onPress={() => onViewJob()}
          />
        </Fact>
        <RadioGroup
          accessibilityLabel="Accepted job status options"
          options={AcceptedJobStatusOptions}
          value={answer}
          // The answer that is being saved can't be changed.
          onChange={value => !isSaving && setAnswer(value as ProgressAnswer)}
        />
      </View>
    </PlainInformationModal>
  );
}

ProgressUpdateModal.testIds = createTestIds('progress_update_modal', {
  CONFIRM_BUTTON: 'confirm-button',
  CANCEL_BUTTON: 'cancel-button',
});

const Fact = ({ icon, children }: { icon: IconName; children: ReactNode }) => (
  <View style={styles.fact}>
    <Icon name={icon} size={16} />
    {children}
  </View>
);

const styles = createTessalStyles(({ spacing }) => ({
  content: { alignSelf: 'stretch', marginTop: spacing(1), gap: spacing(1) },
  fact: { flexDirection: 'row', alignItems: 'center', gap: spacing(1) },
  button: { marginTop: spacing(1) },
  unanswered: { opacity: 0.6 },
}));
