import { config } from '@/config';
import type { EventParams } from './eventParams';
import type { FirehoseSettings } from './firehose';
import { RecordQueue } from './recordQueue';

/** What one event says about the device, the session and the member. */
export interface KinesisEventRecord {
  event_name: string;
  app_version: string;
  device_id: string | null;
  device_model: string;
  device_type: string;
  device_vendor: string;
  os_version: string;
  os: string;
  platform: string;
  session: string | null;
  ts: string;
  user_id: string | null;
  trader_id: number | null;
  company_id: number | null;
}

interface KinesisEnvelope extends KinesisEventRecord {
  environment: string;
  extra_params?: EventParams;
}

const { environment, ...stream } = config.kinesisConfig;
const local = config.localServicesUrl && `${config.localServicesUrl}/telemetry`;

const firehose: FirehoseSettings = {
  ...stream,
  cognitoUrl: local
    ? `${local}/cognito`
    : `https://cognito-identity.${stream.region}.amazonaws.com/`,
  firehoseUrl: local ? `${local}/firehose` : `https://firehose.${stream.region}.amazonaws.com/`,
};

let queue: RecordQueue<KinesisEnvelope> | undefined;

/** Records that are logged before this call are not kept; it runs before anything is logged. */
export function initAWSAnalytics() {
  queue ??= new RecordQueue<KinesisEnvelope>({
    batchSize: 10,
    intervalMs: 1000,
    resendLimit: 5,
    // The signer is loaded with the first batch, so that the start of the app does not pay for it.
    send: async records => (await import('./firehose')).putRecords(firehose, records),
  });
}

export function logKinesisFirehoseEvent(record: KinesisEventRecord, params?: EventParams) {
  queue?.add({ ...record, environment, extra_params: params });
}

export function setKinesisAnalyticsEnabled(enabled: boolean) {
  queue?.setEnabled(enabled);
}

export function flushKinesisEvents() {
  queue?.sendNow();
}
