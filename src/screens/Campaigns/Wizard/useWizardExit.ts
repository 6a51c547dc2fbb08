import {
  CommonActions,
  type NavigationAction,
  StackActions,
  useNavigation,
} from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useBlockNavigationGesture } from '@/components';
import { MY_CAMPAIGNS_SCREEN } from '@/config';

/** The ways out of the wizard. With changes, all but `leave` ask first: Android's back key too. */
export function useWizardExit(hasChanges: boolean) {
  const navigation = useNavigation();
  const [question, setQuestion] = useState<{ stoppedAction?: NavigationAction }>();
  const isLeaving = useRef(false);

  useEffect(() => {
    isLeaving.current = false;
    return () => {
      isLeaving.current = true;
    };
  }, []);

  useBlockNavigationGesture(hasChanges);
  useEffect(() => {
    if (!hasChanges) return;
    return navigation.addListener('beforeRemove', event => {
      if (isLeaving.current) return;
      event.preventDefault();
      setQuestion({ stoppedAction: event.data.action });
    });
  }, [navigation, hasChanges]);

  function leave(action?: NavigationAction) {
    // A slow request can end after the member has left.
    if (isLeaving.current) return;
    isLeaving.current = true;
    setQuestion(undefined);
    // Opened by a link, the wizard has no list beneath it: it must not stay under the new one.
    const toList =
      navigation.getState()?.type === 'stack'
        ? StackActions.popTo(MY_CAMPAIGNS_SCREEN)
        : CommonActions.reset({ routes: [{ name: MY_CAMPAIGNS_SCREEN }] });
    navigation.dispatch(action ?? toList);
  }

  return {
    isAsking: !!question,
    leave: () => leave(),
    askToLeave: () => (hasChanges ? setQuestion({}) : leave()),
    stay: () => setQuestion(undefined),
    discard: () => leave(question?.stoppedAction),
  };
}
