import { onTyping, type TypedField } from '@bwk/kit';
import { useEffect, useState } from 'react';
import { hasUnsavedWork } from '@/components';
import { getReadyNavigation } from './navigationRef';

/** Enough for a save to lead the member on. */
const REST_AFTER_WORK = 500;

/** The fields that the member has typed in, and on which screens. */
const screens = new Map<TypedField, string | undefined>();

const openScreen = () => getReadyNavigation()?.getCurrentRoute()?.key;

/** A form that was sent is empty again, or gone. */
function isScreenFilledIn() {
  for (const field of screens.keys()) {
    if (!field.isConnected || field.value === '') screens.delete(field);
  }
  return [...screens.values()].includes(openScreen());
}

/** Whether nothing that the member has typed or not saved yet would be lost. */
export const isAtRest = () => !hasUnsavedWork() && !isScreenFilledIn();

/**
 * For a value that decides which screens there are, such as a remote flag or the window's size. A
 * new one holds at once, but never takes away what the member has typed or not saved yet: it waits.
 */
export function useSettled<Value extends string | boolean>(latest: Value): Value {
  // The compiler would keep the first answer of `isAtRest`.
  'use no memo';
  const [settled, setSettled] = useState(latest);
  if (latest !== settled && isAtRest()) setSettled(latest);

  useEffect(() => onTyping(field => void screens.set(field, openScreen())), []);

  useEffect(() => {
    if (latest === settled) return;
    let wasResting = false;
    const timer = setInterval(() => {
      const isResting = isAtRest();
      if (isResting && wasResting) setSettled(latest);
      wasResting = isResting;
    }, REST_AFTER_WORK);
    return () => clearInterval(timer);
  }, [latest, settled]);

  return settled;
}
