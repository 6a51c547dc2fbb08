/*
 * Rebuilds a request's AWS signature from the secret and compares it with the one in the
 * authorization header.
 */
import { createHash, createHmac } from 'node:crypto';
import type { LocalRequest } from '../http';

const sha256 = (data: Buffer | string) => createHash('sha256').update(data).digest('hex');
const hmac = (key: Buffer | string, text: string) =>
  createHmac('sha256', key).update(text).digest();

/**
 * Captures the access key id, day, region, service, signed header names and signature, in that
 * order.
 */
const AUTHORIZATION =
  /^AWS4-HMAC-SHA256 Credential=([^/]+)\/(\d{8})\/([^/]+)\/([^/]+)\/aws4_request, ?SignedHeaders=([^,]+), ?Signature=([0-9a-f]{64})$/;

export const accessKeyOf = ({ raw }: LocalRequest) =>
  AUTHORIZATION.exec(raw.headers.authorization ?? '')?.[1];

/** Whether the request was signed with this secret, by AWS's Signature Version 4. */
export async function isSignedWith(request: LocalRequest, secretKey: string): Promise<boolean> {
  const { headers } = request.raw;
  const match = AUTHORIZATION.exec(headers.authorization ?? '');
  if (!match) return false;
  const [, , day = '', region = '', service = '', signedHeaders = '', signature] = match;
  // The parts and their order are set by the standard, as one different byte changes the hash. The
  // empty string makes the blank line after the headers.
  const canonicalRequest = [
    request.method,
    request.url.pathname,
    request.url.search.slice(1),
    ...signedHeaders.split(';').map(name => `${name}:${String(headers[name] ?? '').trim()}`),
    '',
    signedHeaders,
    sha256(await request.bytes()),
  ].join('\n');
  const scope = `${day}/${region}/${service}/aws4_request`;
  const text = ['AWS4-HMAC-SHA256', headers['x-amz-date'], scope, sha256(canonicalRequest)].join(
    '\n',
  );
  // Each result is the key for the next step: the secret signs the day, that signs the region, and
  // so on.
  const key = [day, region, service, 'aws4_request'].reduce<Buffer | string>(
    hmac,
    `AWS4${secretKey}`,
  );
  return hmac(key, text).toString('hex') === signature;
}
