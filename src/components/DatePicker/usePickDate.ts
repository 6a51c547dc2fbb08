import { useEffect, useRef } from 'react';
import { useHasScreenFocus } from '../useHasScreenFocus';
import { type DateQuestion, pickDate } from './pickDate';

/** `pickDate` for a screen. Its dialog goes when the screen is left: it lies above all of them. */
export function usePickDate() {
  const hasFocus = useHasScreenFocus();
  const left = useRef<AbortController>(undefined);

  useEffect(() => {
    if (hasFocus) return () => left.current?.abort();
  }, [hasFocus]);

  return (question: DateQuestion) => {
    left.current = new AbortController();
    return pickDate(question, left.current.signal);
  };
}
