import { ANALYTICS_ACTION_TYPE, logEvent } from '@/services/telemetry';

export const logClick = (eventType: string, params?: Parameters<typeof logEvent>[1]) =>
  logEvent(`${eventType}_${ANALYTICS_ACTION_TYPE.CLICKED}`, params);
