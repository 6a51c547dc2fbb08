import { act, renderHook } from '@testing-library/react-native';
import { endSession } from '@/services/sessionEnd';
import * as localFile from './localFile';
import { uploadStateMapToAccreditations } from './proof';
import { uploadFile } from './storage';
import { transfers } from './testing/storageClient';
import { useAccreditationUploadState, useUploadIdsForAccreditation } from './uploadHooks';
import { UploadService } from './uploadService';
import { accreditationsUploadService } from './uploadServices';

jest.mock('firebase/storage', () => require('./testing/storageClient'));
jest.mock('expo-crypto', () => ({ randomUUID: require('node:crypto').randomUUID }));
jest.mock('./localFile', () => ({ __esModule: true, ...require('./testing/localFile') }));

let service: UploadService;
beforeEach(() => {
  transfers.length = 0;
  service = new UploadService('accreditations');
});

afterEach(async () => {
  await service.clear();
  jest.useRealTimers();
});

const upload = (name: string, callbacks = {}) =>
  service.uploadFile({
    reference: `12/${name}`,
    pathToFile: `file:///cache/1000/${name}`,
    ...callbacks,
  });
const list = () => [...service.getState().values()].map(({ name, type }) => `${name} ${type}`);

test('a retried upload keeps its id and its place', async () => {
  const onError = jest.fn();
  const id = await upload('a.pdf', { onError });
  await upload('b.pdf');
  transfers[0]!.send(600);
  transfers[0]!.fail();
  expect(onError).toHaveBeenCalledTimes(1);
  expect(service.getState().get(id)).toMatchObject({ type: 'failed', bytesTransferred: 600 });

  // Two quick taps.
  await Promise.all([service.retry(id), service.retry(id)]);
  expect(transfers.filter(({ isRunning }) => isRunning)).toHaveLength(2);
  expect(list()).toEqual(['a.pdf progress', 'b.pdf progress']);

  transfers.at(-1)!.succeed();
  expect(service.getState().get(id)).toMatchObject({
    type: 'success',
    bytesTransferred: 1000,
    totalBytes: 1000,
  });
  expect(onError).toHaveBeenCalledTimes(1);
  await expect(service.retry(id)).rejects.toThrow();
  expect(list()).toEqual(['a.pdf success', 'b.pdf progress']);
});

test('an upload without progress for 30 seconds is cancelled, fails and can be retried', async () => {
  jest.useFakeTimers();
  const id = await upload('a.pdf');
  const single = uploadFile({ reference: '12/b.pdf', pathToFile: 'file:///cache/1000/b.pdf' });
  const onFailure = jest.fn();
  single.catch(onFailure);
  // As the client's task does after its token could not be refreshed.
  const cancel = jest.spyOn(transfers[0]!, 'cancel').mockReturnValue(true);

  await jest.advanceTimersByTimeAsync(29_000);
  transfers[0]!.send(0);
  expect(list()).toEqual(['a.pdf progress']);
  await jest.advanceTimersByTimeAsync(1000);
  expect(list()).toEqual(['a.pdf failed']);
  expect(cancel).toHaveBeenCalledTimes(1);
  expect(onFailure).toHaveBeenCalledTimes(1);

  await service.retry(id);
  transfers.at(-1)!.succeed();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(list()).toEqual(['a.pdf success']);
});

test('an upload on a slow line goes on while its pieces grow', async () => {
  jest.useFakeTimers();
  await upload('a.pdf');
  for (const [seconds, bytes] of [
    [20, 100],
    [40, 300],
    [80, 700],
  ] as const) {
    await jest.advanceTimersByTimeAsync(seconds * 1000);
    transfers[0]!.send(bytes);
  }
  expect(list()).toEqual(['a.pdf progress']);
});

test('time in the background does not count against an upload', async () => {
  jest.useFakeTimers();
  await upload('a.pdf');
  await jest.advanceTimersByTimeAsync(10_000);
  // A paused phone runs no timers. On return each that is due runs once.
  await jest.runOnlyPendingTimersAsync();
  expect(list()).toEqual(['a.pdf progress']);
});

test("the member's own cancelling is no failure to report", async () => {
  const onError = jest.fn();
  const cancelled = await upload('a.pdf', { onError });
  const removed = await upload('b.pdf', { onError });

  expect(await service.cancel(cancelled)).toBe(true);
  await service.remove(removed);
  await new Promise(resolve => setTimeout(resolve));
  expect(list()).toEqual([]);
  expect(onError).not.toHaveBeenCalled();
  expect(await service.cancel('unknown')).toBeUndefined();
});

test('whoever subscribed hears of every change, with a list that stays as it was', async () => {
  const heard: number[] = [];
  const unsubscribe = service.addStateSubscriber(state => heard.push(state.size));
  await upload('a.pdf');
  const before = service.getState();
  await service.clear();
  unsubscribe();
  await upload('b.pdf');
  expect(heard).toEqual([1, 0]);
  expect(before.size).toBe(1);
});

test("an accreditation has its own uploads alone, and isn't drawn again for the others", async () => {
  service = accreditationsUploadService;
  const own = await upload('a.PDF', { customMetadata: { accreditationId: '7' } });
  const other = await upload('b.jpg', { customMetadata: { accreditationId: '8' } });
  const useRows = jest.fn((accreditationId: string) => {
    const ids = useUploadIdsForAccreditation(accreditationId);
    return { ids, first: useAccreditationUploadState(ids[0]!)?.name };
  });
  const { result, rerender, unmount } = await renderHook(useRows, { initialProps: '7' });
  expect(result.current).toEqual({ ids: [own], first: 'a.PDF' });

  useRows.mockClear();
  await act(() => transfers[1]!.succeed());
  expect(useRows).not.toHaveBeenCalled();
  expect(uploadStateMapToAccreditations(service.getState(), '7')).toEqual([]);

  await act(() => transfers[0]!.succeed());
  expect(uploadStateMapToAccreditations(service.getState(), '7')).toMatchObject([
    { fileName: 'a.PDF', fileSize: 1000, reference: '12/a.PDF', mimeType: 'application/pdf' },
  ]);

  await rerender('8');
  expect(result.current).toEqual({ ids: [other], first: 'b.jpg' });
  await unmount();
  await service.clear();
});

test('with the session end all uploads, even one whose file is still being read', async () => {
  service = accreditationsUploadService;
  await upload('a.pdf');
  let finishReading = () => {};
  jest.spyOn(localFile, 'readFile').mockReturnValueOnce(
    new Promise(resolve => {
      finishReading = () => resolve({ size: 1000 } as never);
    }),
  );
  const starting = upload('b.pdf');
  await endSession();
  finishReading();
  await starting;
  expect(transfers.filter(({ isRunning }) => isRunning)).toEqual([]);
  expect(list()).toEqual([]);
});
