/*
 * Feeds failures of many shapes to `captureException` and checks what arrives at the mocked
 * Datadog sink. One table holds what must be reported, one what must be dropped and one what must
 * lose its private parts first. The checks follow the call without waiting, which works because
 * `addError` is reached before the first `await` on the way there.
 */
import { ApiError } from '@/services/http';
import { captureException } from './errorReports';
import { sinks } from './sinks';

const request = { method: 'GET', url: 'https://api.example/leads' };
const response = { status: 500, statusText: 'Server Error', headers: {}, data: '' };

/**
 * Does not extend `Error`, so an `instanceof` check would miss it. It has no stack, so the report
 * is expected to carry an empty one.
 */
class ErrorLike {
  name = 'ForeignError';
  message = 'from another realm';
}

// Without this, calls left over from the first table would break the `not.toHaveBeenCalled` checks
// of the second.
beforeEach(() => jest.clearAllMocks());

it.each<[string, unknown, object]>([
  ['an error', new Error('broken'), {}],
  ['an error-like object', new ErrorLike(), {}],
  [
    'an answered request',
    new ApiError('failed', { code: 'ERR', request, response }),
    { httpContext: { statusCode: 500, statusText: 'Server Error' } },
  ],
  [
    'a request that was never sent',
    new ApiError('failed', { code: 'ERR' }),
    { httpContext: { statusCode: undefined, statusText: undefined } },
  ],
])('reports %s, a tag winning over an extra of its name', (_, error, httpContext) => {
  captureException(error, { extra: { id: 1, method: 'x' }, tags: { method: 'load' } });
  // The first two rows pass although the real context also holds `httpContext: undefined`, because
  // this matcher ignores undefined properties.
  expect(sinks.datadog.addError).toHaveBeenCalledWith(
    (error as Error).message,
    (error as Error).stack ?? '',
    { ...httpContext, id: 1, method: 'load' },
  );
});

it.each<[string, unknown]>([
  ['a text', 'broken'],
  ['a plain record', { name: 'Error', message: 'broken' }],
  ['nothing', undefined],
  ['a request without an answer', new ApiError('Network Error', { code: 'ERR_NETWORK', request })],
  ['an offline SDK', new Error('Failed to get document because the client is offline.')],
  ['a cancelled upload', new Error('User canceled the upload (storage/canceled)')],
])('does not report %s', (_, error) => {
  captureException(error);
  expect(sinks.datadog.addError).not.toHaveBeenCalled();
});

it.each([
  [
    "Could not open 'https://m.example/a?viewapp=true&tok=x'",
    "Could not open 'https://m.example/a'",
  ],
  ["No app for 'whatsapp://send?phone=447700900123'", "No app for 'whatsapp://send'"],
  ["No app for 'tel:07700 900123'", "No app for 'tel:'"],
  ['Refused eyJhbGci.eyJzdWIi.c2ln for jane@home.example', 'Refused (token) for (e-mail)'],
])('reports %j without what is private', (message, reported) => {
  const error = new Error(message);
  // A stack repeats the message, so it must be cut there too, while the query in the frame's
  // address has to survive.
  error.stack = `Error: ${message}\n at open (http://host/index.bundle?dev=true:1:2)`;
  captureException(error);
  expect(sinks.datadog.addError).toHaveBeenCalledWith(
    reported,
    `Error: ${reported}\n at open (http://host/index.bundle?dev=true:1:2)`,
    {},
  );
});
