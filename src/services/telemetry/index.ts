export {
  analyticsContext,
  initAnalyticsContext,
  updateAnalyticsSessionId,
} from './analyticsContext';
export { type AnalyticsUser, clearUserProperties, setUserProperties } from './analyticsUser';
export { isError, isHttpOfflineError, isOfflineError, shouldIgnoreError } from './errorFilters';
export { addBreadcrumb, captureException, type ErrorReportOptions } from './errorReports';
export type { EventParams } from './eventParams';
export { flushKinesisEvents, initAWSAnalytics } from './kinesis';
export { type LogEvent, logEmitter, useLogEventSubscription } from './logEmitter';
export { logEvent, logFirebaseScreenView, logKinesisEvent } from './logEvent';
export * as monitoring from './monitoring';
export { DatadogProvider, startTrackingViews, stopTrackingViews } from './monitoring';
export {
  getTrackingPreferences,
  initialTrackingState,
  initTrackingPreferences,
  type TrackingPreferences,
  type TrackingTool,
  trackingTools,
  updateTrackingPreferences,
} from './trackingPreferences';
export * from './vocabulary';
