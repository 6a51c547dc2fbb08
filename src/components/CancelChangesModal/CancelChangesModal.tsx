import { type IconName, Modal, Typography } from '@bwk/kit';
import {
  createTessalStyles,
  createTestIds,
  palette,
  useMobileSmallScreenMediaQuery,
} from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { type Ref, useImperativeHandle } from 'react';
import { INSIGHTS_SCREEN } from '@/config';
import { ANALYTICS_ACTION_TYPE, COMPONENT_TYPE, logEvent } from '@/services/telemetry';
import { useLeaveGuard } from '../leaveGuard/useLeaveGuard';

export interface LeaveGuard {
  goBack(): void;
  /** For what ends the work without leaving the screen. With no work it happens at once. */
  askBefore(leave: () => void): void;
}

interface CancelChangesModalProps {
  /** For the back button of a screen that draws its own header. */
  ref?: Ref<LeaveGuard>;
  /** Whether leaving the screen now would lose something. */
  hasDataChanged: boolean;
  /** The changes are being saved: the question waits for how that ends. */
  isSaving?: boolean;
  /** First word of the guard's events. */
  parentScreenName: string;
  modalTitle?: string;
  modalDescription?: string;
  icon?: IconName;
  iconColor?: string;
  continueButtonLabel?: string;
  discardButtonLabel?: string;
  onPressContinue?: () => void;
  onDiscard?: () => void;
}

/** Keeps a form screen from being left with unsaved work. */
export function CancelChangesModal({
  ref,
  hasDataChanged,
  isSaving,
  parentScreenName,
  modalTitle = 'Are you sure?',
  modalDescription,
  icon = 'info-fill',
  iconColor = palette.tessal.tokenColorPrimaryBlue,
  continueButtonLabel = 'No, continue editing',
  discardButtonLabel = 'Yes, ignore changes',
  onPressContinue,
  onDiscard,
}: CancelChangesModalProps) {
  const navigation = useNavigation();
  const isSmallPhone = useMobileSmallScreenMediaQuery();

  const log = (action: string) =>
    logEvent(
      [parentScreenName, CancelChangesModal.screenName, COMPONENT_TYPE.MODAL, action].join('_'),
    );

  const guard = useLeaveGuard({
    hasUnsavedWork: hasDataChanged,
    isSaving,
    onAsk: () => log(ANALYTICS_ACTION_TYPE.VIEWED),
  });
  // The work may end by itself, as an upload does: there is nothing left to ask about.
  if (guard.isAsking && !hasDataChanged) guard.stay();

  const askBefore = (leave: () => void) => (hasDataChanged ? guard.askBefore(leave) : leave());
  const goBack = () => {
    if (navigation.canGoBack()) navigation.goBack();
    else navigation.navigate(INSIGHTS_SCREEN);
  };
  useImperativeHandle(ref, () => ({ goBack: () => askBefore(goBack), askBefore }));

  const stay = () => {
    guard.stay();
    onPressContinue?.();
    log(ANALYTICS_ACTION_TYPE.CONTINUED);
  };

  const discard = () => {
    guard.discard();
    onDiscard?.();
    log(ANALYTICS_ACTION_TYPE.DISCARDED);
  };

  return (
    <Modal
      visible={guard.isAsking}
      title={modalTitle}
      icon={icon}
      iconColor={iconColor}
      buttons={[
        {
          buttonLabel: continueButtonLabel,
          buttonOnPress: stay,
          testId: CancelChangesModal.testIds.CONTINUE_BUTTON,
        },
        {
          buttonLabel: discardButtonLabel,
          buttonOnPress: discard,
          variant: 'muted',
          buttonStyle: styles.secondButton,
          testId: CancelChangesModal.testIds.IGNORE_BUTTON,
        },
      ]}
      testID={CancelChangesModal.testIds.ROOT}
    >
      {modalDescription && (
        <Typography
          use="bodyRegular"
          isCentred
          style={[styles.description, isSmallPhone && styles.narrowDescription]}
        >
          {modalDescription}
        </Typography>
      )}
    </Modal>
  );
}

CancelChangesModal.screenName = 'change';
CancelChangesModal.testIds = createTestIds('cancel-change-modal', {
  CONTINUE_BUTTON: 'continue-button',
  IGNORE_BUTTON: 'ignore-button',
});

const styles = createTessalStyles(({ palette, spacing }) => ({
  description: {
    marginTop: spacing(2),
    marginHorizontal: spacing(3),
    color: palette.tessal.tokenColorBlack,
  },
  narrowDescription: { marginHorizontal: spacing(1.5) },
  secondButton: { marginTop: spacing(2) },
}));
