import { analyticsContext } from './analyticsContext';
import { addBreadcrumb, captureException } from './errorReports';
import type { EventParams } from './eventParams';
import { logKinesisFirehoseEvent } from './kinesis';
import { logEmitter } from './logEmitter';
import { sinks } from './sinks';

/** Sends an event to the event stream alone. */
export function logKinesisEvent(name: string, params?: EventParams) {
  const { companyId, ...context } = analyticsContext;
  logKinesisFirehoseEvent(
    {
      event_name: name,
      app_version: context.appVersion,
      device_id: context.deviceId,
      device_model: context.deviceModel,
      device_type: context.deviceType,
      device_vendor: context.manufacturer,
      os_version: context.osVersion,
      os: context.os,
      platform: context.platform,
      session: context.session,
      ts: new Date().toISOString(),
      user_id: context.signedInUserId,
      trader_id: companyId,
      company_id: companyId,
    },
    params,
  );
}

/** Firebase takes no lists. */
function firebaseOptionsParseArrayToString(params?: EventParams): EventParams | undefined {
  return (
    params &&
    Object.fromEntries(
      Object.entries(params).map(([key, value]) => [
        key,
        Array.isArray(value) ? JSON.stringify(value) : value,
      ]),
    )
  );
}

async function logFirebaseEvent(name: string, params?: EventParams) {
  try {
    await sinks.firebaseAnalytics.logEvent(name, firebaseOptionsParseArrayToString(params));
  } catch (error) {
    captureException(error, { tags: { method: 'logFirebaseEvent' } });
  }
}

/**
 * Records what the member did, in every tool that they allow. Nobody needs to wait for it, and it
 * never fails: one receiver's failure does not keep the event from the next.
 */
export async function logEvent(name: string, params?: EventParams): Promise<void> {
  logKinesisEvent(name, params);
  await logFirebaseEvent(name, params);
  addBreadcrumb(name, params);
  try {
    logEmitter.emit({ eventName: name });
  } catch (error) {
    captureException(error, { tags: { method: 'logEvent' } });
  }
  sinks.braze.logCustomEvent(name, params).catch(() => {});
}

/** Tells Firebase which screen is shown. */
export function logFirebaseScreenView(screenName: string) {
  sinks.firebaseAnalytics.logScreenView(screenName).catch(() => {});
}
