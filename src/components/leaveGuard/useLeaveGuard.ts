import { CommonActions, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { holdUnsavedWork, isHeld } from './unsavedWork';

interface LeaveGuardOptions {
  /** Whether leaving the screen now would lose something. */
  hasUnsavedWork: boolean;
  /** A save is under way. What wants to close the screen waits for its end, and asks if it failed. */
  isSaving?: boolean;
  /** Told whenever the question comes up. */
  onAsk?: () => void;
}

type Ask = (leave: () => void) => void;

/** By the navigation that a screen's first guard has stopped: its other guards, which ask after it. */
const stillToAsk = new WeakMap<object, Ask[]>();

/**
 * Keeps a screen with unsaved work open until the member says otherwise, whatever wants to close
 * it: the back key, a menu entry, a link, a push, the browser's Back, a closed tab, a turned phone.
 * The screen draws the question while `isAsking`; its buttons call `stay` and `discard`.
 */
export function useLeaveGuard({ hasUnsavedWork, isSaving = false, onAsk }: LeaveGuardOptions) {
  const navigation = useNavigation();
  const { key: routeKey, name } = useRoute();
  const [stopped, setStopped] = useState<{ leave: () => void }>();
  const isLeaving = useRef(false);
  const leaveAfterSave = useRef<() => void>(undefined);

  /** Leaves without the question: after a save, unless the member has wanted to go elsewhere since. */
  function leaveBy(leave: () => void) {
    const wanted = leaveAfterSave.current ?? leave;
    setStopped(undefined);
    leaveAfterSave.current = undefined;
    isLeaving.current = true;
    wanted();
    isLeaving.current = false;
  }

  /** Asks before the screen's own way out. */
  function askBefore(leave: () => void) {
    if (isSaving) {
      leaveAfterSave.current = leave;
      return;
    }
    const askNow = () => {
      setStopped({ leave });
      onAsk?.();
    };
    if (navigation.isFocused()) return askNow();

    // Beneath another screen nobody would see the question. What lies above has been asked already.
    const stopWaiting = navigation.addListener('focus', () => {
      stopWaiting();
      // The sheets that the form had open rise again in the next frame: the question lies over them.
      requestAnimationFrame(() => requestAnimationFrame(askNow));
    });
    navigation.dispatch(CommonActions.navigate(name, undefined, { merge: true, pop: true }));
  }

  const endSave = useEffectEvent(() => {
    const leave = leaveAfterSave.current;
    if (!leave) return;
    leaveAfterSave.current = undefined;
    if (hasUnsavedWork) askBefore(leave);
    else leaveBy(leave);
  });
  useEffect(() => {
    if (!isSaving) endSave();
  }, [isSaving]);

  // A screen that opens above ends the question: on return, the form's sheets would cover it.
  useEffect(
    () =>
      navigation.addListener('blur', () => {
        setStopped(undefined);
        leaveAfterSave.current = undefined;
      }),
    [navigation],
  );

  const ask = useEffectEvent(askBefore);
  useEffect(() => {
    navigation.setOptions({ gestureEnabled: !hasUnsavedWork });
    if (!hasUnsavedWork) return;

    const work = { routeKey };
    const letGo = holdUnsavedWork(work);
    const stopListening = navigation.addListener('beforeRemove', event => {
      if (isLeaving.current || !isHeld(work)) return;
      const { action } = event.data;
      if (event.defaultPrevented) {
        stillToAsk.get(action)?.push(leave => (isHeld(work) ? ask(leave) : leave()));
        return;
      }
      event.preventDefault();
      const others: Ask[] = [];
      stillToAsk.set(action, others);
      // The navigator takes the whole screen for asked when the action comes again.
      const goOn = () => {
        const askNext = others.shift();
        if (askNext) askNext(goOn);
        else navigation.dispatch(action);
      };
      ask(goOn);
    });
    return () => {
      stopListening();
      letGo();
    };
  }, [navigation, routeKey, hasUnsavedWork]);

  return {
    isAsking: stopped !== undefined,
    askBefore,
    leaveBy,
    stay: () => setStopped(undefined),
    /** Goes where the member wanted to go, without the work. */
    discard: () => stopped && leaveBy(stopped.leave),
  };
}
