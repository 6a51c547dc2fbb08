import { Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { PlainInformationModal } from '@/components';

interface ConfirmStatusModalProps {
  title?: string;
  subTitle?: string;
  confirmLabel?: string;
  closeLabel: string;
  onConfirm: () => void;
  onClose: () => void;
}

/** Asks before a job gets a progress that can't be taken back. */
export const ConfirmStatusModal = ({
  title,
  subTitle,
  confirmLabel = '',
  closeLabel,
  onConfirm,
  onClose,
}: ConfirmStatusModalProps) => (
  <PlainInformationModal
    modalTitle={title}
    sticky="bottom"
    allowNonInteractiveDismissal
    onClose={onClose}
    buttons={[
      {
        buttonLabel: confirmLabel,
        buttonOnPress: () => onConfirm(),
        variant: 'secondary',
        testId: ConfirmStatusModal.testIds.CONFIRM_BUTTON,
      },
      {
        buttonLabel: closeLabel,
        buttonOnPress: () => onClose(),
        variant: 'muted',
        testId: ConfirmStatusModal.testIds.CANCEL_BUTTON,
      },
    ]}
  >
    <Typography use="bodyRegular" isCentred style={styles.subTitle}>
      {subTitle}
    </Typography>
  </PlainInformationModal>
);

ConfirmStatusModal.testIds = createTestIds('job-status-confirm-modal', {
  CONFIRM_BUTTON: 'confirm-button',
  CANCEL_BUTTON: 'cancel-button',
});

const styles = createTessalStyles(({ spacing }) => ({
  subTitle: { marginTop: spacing(2) },
}));
