import { Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { PlainInformationModal } from '@/components';

interface ConfirmStatusModalProps {
  title?: string;
  subTitle?: string;
  confirmLabel?: string;
  closeLabel: string;
  isConfirming: boolean;
  onConfirm: () => void;
  onClose: () => void;
}

/** Asks before a job gets a progress that can't be taken back. */
export const ConfirmStatusModal = ({
  title,
  subTitle,
  confirmLabel = '',
  closeLabel,
  isConfirming,
  onConfirm,
  onClose,
}: ConfirmStatusModalProps) => (
  <PlainInformationModal
    modalTitle={title}
    sticky="bottom"
    allowNonInteractiveDismissal
    onClose={isConfirming ? undefined : onClose}
    buttons={[
      {
        buttonLabel: confirmLabel,
        buttonOnPress: () => onConfirm(),
        variant: 'secondary',
        isLoading: isConfirming,
        testId: ConfirmStatusModal.testIds.CONFIRM_BUTTON,
      },
      {
        buttonLabel: closeLabel,
        buttonOnPress: () => onClose(),
        variant: 'muted',
        isDisabled: isConfirming,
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
