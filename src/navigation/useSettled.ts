import { onTyping, type TypedField } from '@bwk/kit';
import { useEffect, useState } from 'react';
import { hasUnsavedWork } from '@/components';
import { getReadyNavigation } from './navigationRef';

/** Enough for a save to lead the member on. */
const REST_AFTER_WORK = 500;

/** The fields that the member has filled in, each with its screen. */
const filledIn = new Map<TypedField, string | undefined>();

const openScreen = () => getReadyNavigation()?.getCurrentRoute()?.key;

/** A form that was sent is empty again, closed to changes, or gone. */
const isFilledIn = ({ isConnected, readOnly, value }: TypedField) =>
  isConnected && !readOnly && value !== '';

onTyping(typed => {
  for (const field of filledIn.keys()) if (!isFilledIn(field)) filledIn.delete(field);
  filledIn.set(typed, openScreen());
});

const isScreenFilledIn = () =>
  [...filledIn].some(([field, screen]) => isFilledIn(field) && screen === openScreen());

/** Whether nothing that the member has typed or not saved yet would be lost. */
const isAtRest = () => !hasUnsavedWork() && !isScreenFilledIn();

/**
 * For a value that decides which screens there are, such as a remote flag or the window's size. A
 * new one holds at once, but never takes away what the member has typed or not saved yet: it waits.
 */
export function useSettled<Value extends string | boolean>(latest: Value): Value {
  // The compiler would keep the first answer of `isAtRest`.
  'use no memo';
  const [settled, setSettled] = useState(latest);
  if (latest !== settled && isAtRest()) setSettled(latest);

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
