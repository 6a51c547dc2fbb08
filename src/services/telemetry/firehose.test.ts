/*
 * Checks the request signature against a fixed value, then runs `putRecords` twice against a
 * stubbed `fetch` that plays both Cognito and Firehose. The second test depends on the credentials
 * that the module keeps between calls, so its order of requests holds only while nothing earlier
 * in this file has signed in.
 */
import { putRecords, signedHeaders } from './firehose';

const settings = {
  region: 'eu-west-2',
  identityPoolId: 'eu-west-2:pool',
  streamName: 'stream',
  cognitoUrl: 'https://cognito.example/',
  firehoseUrl: 'https://firehose.eu-west-2.amazonaws.com/',
};

it('signs a request as AWS does', () => {
  const credentials = {
    accessKeyId: 'id',
    secretKey: 'secret',
    sessionToken: 'session',
    expiresAt: 0,
  };
  // The signature covers the time, so the clock is passed in; with the default `now` it would
  // differ on every run.
  const { authorization } = signedHeaders(
    credentials,
    settings,
    'Firehose_20150804.PutRecordBatch',
    '{"DeliveryStreamName":"s"}',
    new Date('2025-01-02T03:04:05.678Z'),
  );
  // Computed with another implementation.
  expect(authorization).toMatch(
    /Signature=c9fe67673ef8856c77bfc78ab4ec67c8d3627501831faf75d066ee310eb528c1$/,
  );
});

it('sends records as UTF-8, gives back the refused ones and signs in as a guest once', async () => {
  // Keyed by the `x-amz-target` header, which is what tells the operations apart.
  const answers: Record<string, object> = {
    'AWSCognitoIdentityService.GetId': { IdentityId: 'guest' },
    'AWSCognitoIdentityService.GetCredentialsForIdentity': {
      Credentials: {
        AccessKeyId: 'id',
        SecretKey: 'secret',
        SessionToken: 'session',
        Expiration: Date.now() / 1000 + 3600,
      },
    },
    'Firehose_20150804.PutRecordBatch': {
      FailedPutCount: 1,
      RequestResponses: [{ RecordId: '1' }, { ErrorCode: 'ServiceUnavailableException' }],
    },
  };
  const requests: { target: string; body: string }[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_url, init) => {
    const target = new Headers(init?.headers).get('x-amz-target') ?? '';
    requests.push({ target, body: String(init?.body) });
    return Response.json(answers[target]);
  });

  const records = [{ town: 'Llanfair Café 🛠' }, { town: 'Leeds' }];
  // Answers match records by position: the second one carries an `ErrorCode`, so `records[1]`
  // comes back.
  await expect(putRecords(settings, records)).resolves.toEqual([records[1]]);
  // The credentials last another hour, far beyond the one-minute margin, so this call adds only a
  // `PutRecordBatch`.
  await putRecords(settings, records);

  expect(requests.map(({ target }) => target.split('.')[1])).toEqual([
    'GetId',
    'GetCredentialsForIdentity',
    'PutRecordBatch',
    'PutRecordBatch',
  ]);
  const { DeliveryStreamName, Records } = JSON.parse(requests[2]!.body);
  expect(DeliveryStreamName).toBe('stream');
  // The emoji lies outside what `btoa` accepts, so this fails if the text is not turned into UTF-8
  // bytes first.
  expect(JSON.parse(Buffer.from(Records[0].Data, 'base64').toString('utf8'))).toEqual(records[0]);
});
