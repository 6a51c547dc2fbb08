/*
 * Takes in analytics by two roads and files each record in the request list under its sink.
 * Firehose batches must be signed with a secret that the Cognito route gave out earlier; the two
 * handlers share it through `secrets`. The other sinks take a plain JSON list without a signature.
 */
import { randomBytes, randomUUID } from 'node:crypto';
import { HttpError, type LocalRequest, type Service } from '../http';
import type { Local } from '../local';
import { accessKeyOf, isSignedWith } from './signature';

const SINKS = ['firebase', 'datadog', 'braze', 'crashlytics'];
const CREDENTIALS_LIFETIME_SECONDS = 3600;

type Analytics = Record<string, unknown>;

const refusal = (type: string, message: string) =>
  new HttpError(400, message, { __type: type, message });

/**
 * "7" becomes 7; a missing, empty or zero id leaves the record without a company.
 */
const companyIdOf = (value: unknown) => (value ? Number(value) : undefined);

/** Every analytics sink of the app. What arrives shows in the list of received requests. */
export function createTelemetry({ requests }: Local): Service {
  // Secrets by access key id. They last as long as this service, so credentials from an earlier
  // run are not recognised.
  const secrets = new Map<string, string>();

  async function giveGuestCredentials(request: LocalRequest) {
    // The header reads like "Service.GetId", and the part after the dot picks the operation.
    // Without the header there is no such part, and the request is refused as unknown.
    const target = String(request.raw.headers['x-amz-target']).split('.')[1];
    if (target === 'GetId') return { IdentityId: `eu-west-2:${randomUUID()}` };
    if (target !== 'GetCredentialsForIdentity') {
      throw refusal('UnknownOperationException', `Unknown operation: ${target}`);
    }
    const { IdentityId } = await request.json();
    const AccessKeyId = `ASIA${randomBytes(8).toString('hex').toUpperCase()}`;
    const SecretKey = randomBytes(30).toString('base64');
    secrets.set(AccessKeyId, SecretKey);
    return {
      IdentityId,
      Credentials: {
        AccessKeyId,
        SecretKey,
        SessionToken: randomBytes(48).toString('base64'),
        Expiration: Math.floor(Date.now() / 1000) + CREDENTIALS_LIFETIME_SECONDS,
      },
    };
  }

  async function takeBatch(request: LocalRequest) {
    const secret = secrets.get(accessKeyOf(request) ?? '');
    if (!secret) {
      throw refusal('UnrecognizedClientException', 'The security token is not valid');
    }
    // The check hashes the body, which is then read again as JSON, so the request must be able to
    // give its body twice.
    if (!(await isSignedWith(request, secret))) {
      throw refusal('InvalidSignatureException', 'The signature does not match the request');
    }
    const { Records = [] } = await request.json<{ Records: { Data: string }[] }>();
    for (const { Data } of Records) {
      // Each record is JSON inside base64. Its company is under `company_id` here, but under
      // `companyId` for the other sinks.
      const record = JSON.parse(Buffer.from(Data, 'base64').toString('utf8')) as Analytics;
      requests.add({
        service: 'firehose',
        method: 'POST',
        path: '/firehose',
        companyId: companyIdOf(record.company_id),
        record,
      });
    }
    // One result for each record, and none failed, so the sender has nothing to send again.
    return {
      FailedPutCount: 0,
      RequestResponses: Records.map(() => ({ RecordId: randomUUID() })),
    };
  }

  async function takeRecords(request: LocalRequest) {
    const { sink = '' } = request.params;
    if (!SINKS.includes(sink)) throw new HttpError(404, `There is no sink "${sink}"`);
    const { records } = await request.json<{ records: Analytics[] }>();
    // Checked before the loop, so a body of the wrong shape adds nothing to the list.
    if (!Array.isArray(records)) throw new HttpError(400, '"records" must be a list');
    for (const record of records) {
      requests.add({
        service: sink,
        method: 'POST',
        path: `/${sink}`,
        companyId: companyIdOf(record.companyId),
        record,
      });
    }
  }

  // The fixed paths stand before `/:sink`, whose pattern would fit them too.
  return {
    name: 'telemetry',
    path: '/telemetry',
    isUnrecorded: true,
    routes: [
      ['POST', '/cognito', giveGuestCredentials],
      ['POST', '/firehose', takeBatch],
      ['POST', '/:sink', takeRecords],
    ],
  };
}
