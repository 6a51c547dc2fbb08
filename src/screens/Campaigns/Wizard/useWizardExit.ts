import { CommonActions, StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useLeaveGuard } from '@/components';
import { MY_CAMPAIGNS_SCREEN } from '@/config';

/** The ways out of the wizard. With changes, all but `leave` ask first. */
export function useWizardExit(hasChanges: boolean) {
  const navigation = useNavigation();
  const guard = useLeaveGuard({ hasUnsavedWork: hasChanges });
  const hasLeft = useRef(false);

  useEffect(() => {
    hasLeft.current = false;
    return () => {
      hasLeft.current = true;
    };
  }, []);

  function openList() {
    // Opened by a link, the wizard has no list beneath it: it must not stay under the new one.
    navigation.dispatch(
      navigation.getState()?.type === 'stack'
        ? StackActions.popTo(MY_CAMPAIGNS_SCREEN)
        : CommonActions.reset({ routes: [{ name: MY_CAMPAIGNS_SCREEN }] }),
    );
  }

  function leave() {
    // A slow request can end after the member has left.
    if (hasLeft.current) return;
    hasLeft.current = true;
    guard.leaveBy(openList);
  }

  return {
    isAsking: guard.isAsking,
    leave,
    askToLeave: () => (hasChanges ? guard.askBefore(openList) : leave()),
    stay: guard.stay,
    discard: guard.discard,
  };
}
