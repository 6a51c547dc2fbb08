import { useEffect, useRef } from 'react';
import { useHasScreenFocus } from '../useHasScreenFocus';
import { type DateQuestion, pickDate } from './pickDate';

/** `pickDate` for a screen. Its dialog goes when the screen is left: it lies above all of them. */
export function usePickDate() {
  const hasFocus = useHasScreenFocus();
  const openDialog = useRef<AbortController>(undefined);

  useEffect(() => {
    if (hasFocus) return () => openDialog.current?.abort();
  }, [hasFocus]);

  return (question: DateQuestion) => {
    openDialog.current = new AbortController();
    const answer = pickDate(question, openDialog.current.signal);
    void answer.then(() => {
      openDialog.current = undefined;
    });
    return answer;
  };
}
