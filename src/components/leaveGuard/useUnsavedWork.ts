import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { holdUnsavedWork } from './unsavedWork';

/**
 * For a form that is left without a question: while it is in front, a turned phone or a changed flag
 * waits for its work, and the browser asks before a reload.
 */
export function useUnsavedWork(hasUnsavedWork: boolean) {
  const isHeld = useIsFocused() && hasUnsavedWork;
  useEffect(() => (isHeld ? holdUnsavedWork({}) : undefined), [isHeld]);
}
