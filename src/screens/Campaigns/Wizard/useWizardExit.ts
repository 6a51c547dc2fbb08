import { CommonActions, StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useLeaveGuard } from '@/components';
import { MY_CAMPAIGNS_SCREEN } from '@/config';

interface WizardExitOptions {
  hasChanges: boolean;
  isSaving: boolean;
}

/** The ways out of the wizard. All but `leave` wait for a running save, and ask if there are changes. */
export function useWizardExit({ hasChanges, isSaving }: WizardExitOptions) {
  const navigation = useNavigation();
  const isHeld = hasChanges || isSaving;
  const guard = useLeaveGuard({ hasUnsavedWork: isHeld, isSaving });
  const hasLeft = useRef(false);

  useEffect(() => {
    hasLeft.current = false;
    return () => {
      hasLeft.current = true;
    };
  }, []);

  function openList() {
    // Opened by a link, the wizard has no list beneath it: the new list takes its place.
    navigation.dispatch(
      navigation.getState()?.type === 'stack'
        ? StackActions.popTo(MY_CAMPAIGNS_SCREEN)
        : CommonActions.reset({ routes: [{ name: MY_CAMPAIGNS_SCREEN }] }),
    );
  }

  // At once, even if a link has covered the wizard: left open, it could still take back what is saved.
  const closeBeneath = () =>
    navigation.dispatch({ ...StackActions.pop(), target: navigation.getState()?.key });

  function leave() {
    // A slow request can end after the member has left.
    if (hasLeft.current) return;
    hasLeft.current = true;
    guard.leaveBy(navigation.isFocused() ? openList : closeBeneath);
  }

  return {
    isAsking: guard.isAsking,
    leave,
    askToLeave: () => (isHeld ? guard.askBefore(openList) : leave()),
    stay: guard.stay,
    discard: guard.discard,
  };
}
