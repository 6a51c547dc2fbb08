/*
 * Wraps a modal's button callbacks so that each press first runs the caller's work and then logs
 * an event. The view event is logged from an effect after mounting.
 */
import { useEffect } from 'react';
import {
  ANALYTICS_ACTION_TYPE,
  COMPONENT_TYPE,
  type EventParams,
  logEvent,
} from '@/services/telemetry';

const { CLICKED, CLOSE, GOTO, VIEWED } = ANALYTICS_ACTION_TYPE;

/**
 * With eventName "offer", a primary press gives "offer", the MODAL type, GOTO and CLICKED, joined
 * by underscores.
 */
const modalEvent = (eventName: string, ...actions: string[]) =>
  [eventName, COMPONENT_TYPE.MODAL, ...actions].join('_');

export interface TrackedButtons {
  primaryButtonLabel: string;
  onPressPrimaryButton: () => void;
  mutedButtonLabel?: string;
  onPressMutedButton?: () => void;
  /** First word of the modal's three events. */
  eventName: string;
  analyticsOptions?: EventParams;
}

/** Logs that a modal was seen, and its buttons once they have done their work. */
export function useTrackedButtons({
  onPressPrimaryButton,
  mutedButtonLabel,
  onPressMutedButton,
  eventName,
  analyticsOptions,
}: TrackedButtons) {
  // The options are compared by identity: callers should pass the same object between renders, as
  // a fresh one logs another view.
  useEffect(() => {
    logEvent(modalEvent(eventName, VIEWED), analyticsOptions);
  }, [eventName, analyticsOptions]);

  // A callback that throws leaves its click unlogged, because logging comes second.
  return {
    pressPrimary() {
      onPressPrimaryButton();
      logEvent(modalEvent(eventName, GOTO, CLICKED), analyticsOptions);
    },
    muted: mutedButtonLabel &&
      onPressMutedButton && {
        label: mutedButtonLabel,
        press() {
          onPressMutedButton();
          logEvent(modalEvent(eventName, CLOSE, CLICKED), analyticsOptions);
        },
      },
  };
}
