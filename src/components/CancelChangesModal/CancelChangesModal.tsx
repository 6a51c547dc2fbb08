import { type IconName, Modal, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, useMobileSmallScreenMediaQuery } from '@bwk/style';
import { type NavigationAction, useNavigation } from '@react-navigation/native';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { INSIGHTS_SCREEN, IS_WEB } from '@/config';
import { ANALYTICS_ACTION_TYPE, COMPONENT_TYPE, logEvent } from '@/services/telemetry';
import { NavBackIcon } from '../NavBackIcon/NavBackIcon';
import { useBlockNavigationGesture } from '../useBlockNavigationGesture';

export interface LeaveGuard {
  goBack(): void;
}

interface CancelChangesModalProps {
  /** For the back button of a screen that draws its own header. */
  ref?: Ref<LeaveGuard>;
  /** Whether leaving the screen now would lose something. */
  hasDataChanged: boolean;
  /** First word of the guard's events. */
  parentScreenName: string;
  modalTitle: string;
  modalDescription: string;
  icon: IconName;
  iconColor: string;
  continueButtonLabel: string;
  discardButtonLabel: string;
  onPressContinue?: () => void;
}

/** Keeps a form screen from being left with unsaved work, and gives it its back button. */
export function CancelChangesModal({
  ref,
  hasDataChanged,
  parentScreenName,
  modalTitle,
  modalDescription,
  icon,
  iconColor,
  continueButtonLabel,
  discardButtonLabel,
  onPressContinue,
}: CancelChangesModalProps) {
  const navigation = useNavigation();
  const isSmallPhone = useMobileSmallScreenMediaQuery();
  const [question, setQuestion] = useState<{ stoppedAction?: NavigationAction }>();
  const isLeaving = useRef(false);

  const log = (action: string) =>
    logEvent(
      [parentScreenName, CancelChangesModal.screenName, COMPONENT_TYPE.MODAL, action].join('_'),
    );

  const ask = (stoppedAction?: NavigationAction) => {
    setQuestion({ stoppedAction });
    log(ANALYTICS_ACTION_TYPE.VIEWED);
  };

  const goBack = () => {
    if (navigation.canGoBack()) navigation.goBack();
    else navigation.navigate(INSIGHTS_SCREEN);
  };

  const askOrGoBack = () => (IS_WEB && hasDataChanged ? ask() : goBack());
  useImperativeHandle(ref, () => ({ goBack: askOrGoBack }));

  const pressHeaderBack = useEffectEvent(askOrGoBack);
  useEffect(() => {
    const onPress = () => pressHeaderBack();
    navigation.setOptions({ headerLeft: () => <NavBackIcon onPress={onPress} /> });
  }, [navigation]);

  useBlockNavigationGesture(hasDataChanged);

  const askBeforeRemoval = useEffectEvent(ask);
  useEffect(() => {
    if (!hasDataChanged) return;
    return navigation.addListener('beforeRemove', event => {
      if (isLeaving.current) return;
      event.preventDefault();
      askBeforeRemoval(event.data.action);
    });
  }, [navigation, hasDataChanged]);

  const stay = () => {
    setQuestion(undefined);
    onPressContinue?.();
    log(ANALYTICS_ACTION_TYPE.CONTINUED);
  };

  const leave = () => {
    isLeaving.current = true;
    if (question?.stoppedAction) navigation.dispatch(question.stoppedAction);
    else goBack();
    isLeaving.current = false;
    setQuestion(undefined);
    log(ANALYTICS_ACTION_TYPE.DISCARDED);
  };

  return (
    <Modal
      visible={Boolean(question)}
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
          buttonOnPress: leave,
          variant: 'muted',
          buttonStyle: styles.secondButton,
          testId: CancelChangesModal.testIds.IGNORE_BUTTON,
        },
      ]}
      testID={CancelChangesModal.testIds.ROOT}
    >
      <Typography
        use="bodyRegular"
        isCentred
        style={[styles.description, isSmallPhone && styles.narrowDescription]}
      >
        {modalDescription}
      </Typography>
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
