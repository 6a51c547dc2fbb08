export {
  analyticsContext,
  initAnalyticsContext,
  updateAnalyticsSessionId,
} from './analyticsContext';
export { type AnalyticsUser, clearUserProperties, setUserProperties } from './analyticsUser';
export { DatadogProvider } from './DatadogProvider';
export { isError, isHttpOfflineError, isOfflineError, isOutdatedPage } from './errorFilters';
export { addBreadcrumb, captureException, type ErrorReportOptions } from './errorReports';
export type { EventParams } from './eventParams';
export { flushKinesisEvents, initAWSAnalytics } from './kinesis';
export { type LogEvent, useLogEventSubscription } from './logEmitter';
export { logEvent, logFirebaseScreenView, logKinesisEvent } from './logEvent';
export * as monitoring from './monitoring';
export { startTrackingViews, stopTrackingViews } from './monitoring';
export {
  getTrackingPreferences,
  initTrackingPreferences,
  type TrackingPreferences,
  type TrackingTool,
  trackingTools,
  updateTrackingPreferences,
} from './trackingPreferences';
export * from './vocabulary';
