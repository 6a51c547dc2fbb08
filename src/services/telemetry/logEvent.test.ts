/*
 * Follows one event through `logEvent` to its receivers, with the sinks mocked and the Kinesis
 * call replaced by a spy. The mocks write into the shared `order` list, which shows both the
 * sequence and what must wait for Firebase. The other tests break receivers on purpose and check
 * the subscription of a mounted component.
 */
import { renderHook } from '@testing-library/react-native';
import * as kinesis from './kinesis';
import { logEmitter, useLogEventSubscription } from './logEmitter';
import { logEvent } from './logEvent';
import { sinks } from './sinks';

const { firebaseAnalytics, datadog, braze } = jest.mocked(sinks);
const order: string[] = [];

beforeEach(() => {
  jest.clearAllMocks();
  order.length = 0;
  jest.spyOn(kinesis, 'logKinesisFirehoseEvent').mockImplementation(() => {
    order.push('kinesis');
  });
  // Both mocks must return promises, because the code under test calls `catch` on the result.
  datadog.addAction.mockImplementation(async () => void order.push('datadog'));
  braze.logCustomEvent.mockImplementation(async () => void order.push('braze'));
});

it('reaches the receivers in order, the last three only after Firebase has settled', async () => {
  let settle = () => {};
  // Stays pending until the test calls `settle`, so whatever `logEvent` does after Firebase cannot
  // have happened yet.
  firebaseAnalytics.logEvent.mockImplementationOnce(() => {
    order.push('firebase');
    return new Promise(resolve => {
      settle = resolve;
    });
  });
  const stop = logEmitter.addListener(({ eventName }) => order.push(eventName));

  const params = { numberOfPhotos: 2, photoIds: ['a', 'b'] };
  const logged = logEvent('photos_upload_complete', params);
  await Promise.resolve();
  expect(order).toEqual(['kinesis', 'firebase']);
  settle();
  await logged;
  stop();

  expect(order.slice(2)).toEqual(['datadog', 'photos_upload_complete', 'braze']);
  expect(kinesis.logKinesisFirehoseEvent).toHaveBeenCalledWith(expect.anything(), params);
  // Only Firebase gets the list as JSON text; the event stream and Braze receive the untouched
  // `params`.
  expect(firebaseAnalytics.logEvent).toHaveBeenCalledWith('photos_upload_complete', {
    numberOfPhotos: 2,
    photoIds: '["a","b"]',
  });
  expect(braze.logCustomEvent).toHaveBeenCalledWith('photos_upload_complete', params);
});

it('goes on, and never fails, when a receiver does', async () => {
  firebaseAnalytics.logEvent.mockRejectedValueOnce(new Error('invalid event name'));
  // This one throws synchronously, unlike the rejected promises around it, and needs the `try`
  // around `emit`.
  const stop = logEmitter.addListener(() => {
    throw new Error('a listener broke');
  });
  datadog.addAction.mockRejectedValueOnce(new Error('not started'));

  await expect(logEvent('2wm_inbox_guide')).resolves.toBeUndefined();
  stop();

  expect(braze.logCustomEvent).toHaveBeenCalledWith('2wm_inbox_guide', undefined);
  // The Firebase failure is reported under its method, while the rejected `addAction` is swallowed
  // without a report.
  expect(datadog.addError).toHaveBeenCalledWith('invalid event name', expect.any(String), {
    method: 'logFirebaseEvent',
  });
});

it('tells a mounted component of each event, with its latest listener', async () => {
  const heard: string[] = [];
  // `label` is the dependency: changing it removes the old listener and adds the new one, so each
  // event is heard once.
  const { rerender, unmount } = await renderHook(
    ({ label }: { label: string }) =>
      useLogEventSubscription(({ eventName }) => heard.push(`${label} ${eventName}`), [label]),
    { initialProps: { label: 'first' } },
  );
  await logEvent('app_open');
  await rerender({ label: 'second' });
  await logEvent('app_open');
  await unmount();
  await logEvent('app_open');
  expect(heard).toEqual(['first app_open', 'second app_open']);
});
