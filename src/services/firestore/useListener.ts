import { useEffect, useRef } from 'react';
import { useOnReturn } from '@/services/focus';

interface LiveSource {
  start(): (() => void) | undefined;
  hasFailed(): boolean;
}

/** Listens while enabled. Firestore ends a listener that fails: the member's return starts another. */
export function useListener(source: LiveSource, isEnabled: boolean) {
  const stop = useRef<() => void>(undefined);

  useEffect(() => {
    if (!isEnabled) return;
    stop.current = source.start();
    return () => stop.current?.();
  }, [source, isEnabled]);

  useOnReturn(() => {
    if (!isEnabled || !source.hasFailed()) return;
    stop.current?.();
    stop.current = source.start();
  });
}
