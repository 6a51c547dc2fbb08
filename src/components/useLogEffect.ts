import { type DependencyList, useEffect, useEffectEvent } from 'react';
import { type EventParams, logEvent } from '@/services/telemetry';

/**
 * Logs an event when a component first shows, and again whenever one of the dependencies changes.
 * While `params` is `false` there is nothing to log.
 */
export function useLogEffect(
  eventName: string,
  params: EventParams | false,
  dependencies: DependencyList,
): void {
  const log = useEffectEvent(() => params && logEvent(eventName, params));

  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says what calls for an event.
  useEffect(() => {
    log();
  }, [eventName, ...dependencies]);
}

/** Logs an event without parameters when a component first shows. */
export function useLogShown(eventName: string): void {
  useEffect(() => {
    logEvent(eventName);
  }, [eventName]);
}
