import { Fragment } from 'react';
import { config } from '@/config';
import { analyticsContext } from '../analyticsContext';
import { RecordQueue } from '../recordQueue';
import type { Sinks } from './types';

interface LocalRecord {
  kind: 'event' | 'screen' | 'user' | 'error' | 'action' | 'view';
  name?: string | null;
  params?: object;
}

/** One tool of the local services. Without local services there is nobody to send to. */
function createReceiver(tool: string) {
  const queue = new RecordQueue<LocalRecord & { companyId?: number }>({
    batchSize: 50,
    intervalMs: 100,
    resendLimit: 0,
    async send(records) {
      await fetch(`${config.localServicesUrl}/telemetry/${tool}`, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify({ records }),
      });
      return [];
    },
  });
  return {
    async add(record: LocalRecord) {
      if (!config.localServicesUrl) return;
      queue.add({ ...record, companyId: analyticsContext.companyId ?? undefined });
    },
    async setEnabled(enabled: boolean) {
      queue.setEnabled(enabled);
    },
  };
}

const firebase = createReceiver('firebase');
const crashlytics = createReceiver('crashlytics');
const datadog = createReceiver('datadog');
const braze = createReceiver('braze');
void braze.setEnabled(true);

/** Sends the records that the tools' own SDKs would get to the local services. */
export const localSinks: Sinks = {
  firebaseAnalytics: {
    logEvent: (name, params) => firebase.add({ kind: 'event', name, params }),
    logScreenView: name => firebase.add({ kind: 'screen', name }),
    setUserId: id => firebase.add({ kind: 'user', name: id }),
    setUserProperty: (name, value) => firebase.add({ kind: 'user', params: { [name]: value } }),
    setEnabled: firebase.setEnabled,
  },
  crashlytics: {
    setAttributes: params => crashlytics.add({ kind: 'user', params }),
    setEnabled: crashlytics.setEnabled,
  },
  datadog: {
    Provider: Fragment,
    addError: (name, stack, context) =>
      datadog.add({ kind: 'error', name, params: { stack, ...context } }),
    addAction: (name, params) => datadog.add({ kind: 'action', name, params }),
    startView: (_key, name) => datadog.add({ kind: 'view', name }),
    setUser: ({ id, ...params }) => datadog.add({ kind: 'user', name: id, params }),
    setEnabled: datadog.setEnabled,
  },
  braze: {
    logCustomEvent: (name, params) => braze.add({ kind: 'event', name, params }),
    changeUser: name => braze.add({ kind: 'user', name }),
  },
};
