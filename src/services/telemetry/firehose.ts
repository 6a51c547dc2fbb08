/*
 * Puts records on a Firehose stream with temporary guest credentials from Cognito. `putRecords`
 * obtains credentials when it has none or they are about to expire, builds one JSON body, has
 * `signedHeaders` sign exactly that text, and maps the answer back to the records that were
 * refused. The credentials are shared by all calls in this module, and an answered failure
 * discards them so that the next call signs in again.
 */
import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { z } from 'zod';
import { isApiError, sendRequest } from '@/services/http';

export interface FirehoseSettings {
  region: string;
  identityPoolId: string;
  streamName: string;
  cognitoUrl: string;
  firehoseUrl: string;
}

/**
 * `expiresAt` is in milliseconds, to be compared with `Date.now()`; Cognito's `Expiration` is in
 * seconds and is multiplied by 1000 on the way in.
 */
export interface Credentials {
  accessKeyId: string;
  secretKey: string;
  sessionToken: string;
  expiresAt: number;
}

const CONTENT_TYPE = 'application/x-amz-json-1.1';
/**
 * Credentials that expire at 12:00:00 are replaced by any call after 11:59:00, so that they do not
 * run out while a request is under way.
 */
const EXPIRY_MARGIN_MS = 60_000;

const IdentitySchema = z.object({ IdentityId: z.string() });
const CredentialsSchema = z.object({
  Credentials: z.object({
    AccessKeyId: z.string(),
    SecretKey: z.string(),
    SessionToken: z.string(),
    Expiration: z.number(),
  }),
});
const BatchResultSchema = z.object({
  RequestResponses: z.array(z.object({ ErrorCode: z.string().nullish() })),
});

async function askCognito(url: string, operation: string, body: object) {
  const { data } = await sendRequest({
    method: 'POST',
    url,
    headers: {
      'content-type': CONTENT_TYPE,
      'x-amz-target': `AWSCognitoIdentityService.${operation}`,
    },
    body: JSON.stringify(body),
  });
  return data;
}

/**
 * Takes two steps, because the credentials are issued for the identity that the first answer
 * names. An answer of another shape makes `parse` throw.
 */
async function fetchGuestCredentials(settings: FirehoseSettings): Promise<Credentials> {
  const { IdentityId } = IdentitySchema.parse(
    await askCognito(settings.cognitoUrl, 'GetId', { IdentityPoolId: settings.identityPoolId }),
  );
  const { Credentials } = CredentialsSchema.parse(
    await askCognito(settings.cognitoUrl, 'GetCredentialsForIdentity', { IdentityId }),
  );
  return {
    accessKeyId: Credentials.AccessKeyId,
    secretKey: Credentials.SecretKey,
    sessionToken: Credentials.SessionToken,
    expiresAt: Credentials.Expiration * 1000,
  };
}

const hash = (text: string) => bytesToHex(sha256(utf8ToBytes(text)));
const mac = (key: Uint8Array, text: string) => hmac(sha256, key, utf8ToBytes(text));

/** The headers of a request to Firehose, signed with AWS Signature Version 4. */
export function signedHeaders(
  credentials: Credentials,
  { region, firehoseUrl }: Pick<FirehoseSettings, 'region' | 'firehoseUrl'>,
  target: string,
  body: string,
  now = new Date(),
): Record<string, string> {
  // React Native's own URL class is too lenient to rely on, so the address is cut by hand.
  const [, host = '', path = '/'] = /^https?:\/\/([^/]+)(\/.*)?$/.exec(firehoseUrl) ?? [];
  // Drops dashes, colons and milliseconds: 2025-01-02T03:04:05.678Z becomes 20250102T030405Z, and
  // the day below 20250102.
  const time = now.toISOString().replace(/[:-]|\.\d{3}/g, '');
  const day = time.slice(0, 8);
  // Signature Version 4 wants header names in lower case and sorted. Nothing sorts them here, so a
  // new header must be inserted at its alphabetical place.
  const headers: Record<string, string> = {
    'content-type': CONTENT_TYPE,
    host,
    'x-amz-date': time,
    'x-amz-security-token': credentials.sessionToken,
    'x-amz-target': target,
  };
  const names = Object.keys(headers);
  // The first empty entry is the query string, which is absent; the second is the blank line that
  // ends the headers. Both are part of what is hashed.
  const request = [
    'POST',
    path,
    '',
    ...names.map(name => `${name}:${headers[name]}`),
    '',
    names.join(';'),
    hash(body),
  ].join('\n');
  const scope = `${day}/${region}/firehose/aws4_request`;
  // Each step's result is the key of the next, starting from the secret, so the order of the four
  // parts matters and must match `scope`.
  const key = [day, region, 'firehose', 'aws4_request'].reduce(
    mac,
    utf8ToBytes(`AWS4${credentials.secretKey}`),
  );
  const signature = bytesToHex(
    mac(key, ['AWS4-HMAC-SHA256', time, scope, hash(request)].join('\n')),
  );
  const { host: _setByTheHttpClient, ...sent } = headers;
  return {
    ...sent,
    authorization: `AWS4-HMAC-SHA256 Credential=${credentials.accessKeyId}/${scope}, SignedHeaders=${names.join(';')}, Signature=${signature}`,
  };
}

/**
 * `btoa` throws on characters above 255, so the text becomes UTF-8 bytes first, with one character
 * for each byte.
 */
const toBase64 = (text: string) => btoa(String.fromCharCode(...utf8ToBytes(text)));

let credentials: Credentials | undefined;

/** Sends records to the delivery stream as a guest, and gives back those that the stream refused. */
export async function putRecords<Entry extends object>(
  settings: FirehoseSettings,
  records: Entry[],
): Promise<Entry[]> {
  if (!credentials || credentials.expiresAt - EXPIRY_MARGIN_MS < Date.now()) {
    credentials = await fetchGuestCredentials(settings);
  }
  const body = JSON.stringify({
    DeliveryStreamName: settings.streamName,
    Records: records.map(record => ({ Data: toBase64(JSON.stringify(record)) })),
  });
  const { data } = await sendRequest({
    method: 'POST',
    url: settings.firehoseUrl,
    headers: signedHeaders(credentials, settings, 'Firehose_20150804.PutRecordBatch', body),
    body,
  }).catch(error => {
    // An answer may mean that the credentials were rejected, so they are dropped; a request
    // without an answer says nothing about them, and they are kept.
    if (isApiError(error) && error.response) credentials = undefined;
    throw error;
  });
  const { RequestResponses } = BatchResultSchema.parse(data);
  // Firehose lists its results in the order of the records sent, so the index links each result to
  // its record.
  return records.filter((_, index) => RequestResponses[index]?.ErrorCode);
}
