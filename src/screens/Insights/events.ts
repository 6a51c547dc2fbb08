import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { ANALYTICS_ACTION_TYPE, type EventParams, logEvent } from '@/services/telemetry';

const logAction = (action: string) => (eventType: string, params?: EventParams) =>
  logEvent(`${eventType}_${action}`, params);

export const logClicked = logAction(ANALYTICS_ACTION_TYPE.CLICKED);
export const logCompleted = logAction(ANALYTICS_ACTION_TYPE.COMPLETED);
export const logSelected = logAction(ANALYTICS_ACTION_TYPE.SELECTED);
export const logViewed = logAction(ANALYTICS_ACTION_TYPE.VIEWED);

/** A widget counts as viewed at every visit of the screen, even while it has nothing to draw. */
export function useLogViewed(eventType: string) {
  useFocusEffect(useCallback(() => void logViewed(eventType), [eventType]));
}
