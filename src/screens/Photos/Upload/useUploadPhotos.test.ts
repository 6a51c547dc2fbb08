/*
 * Drives the upload hook through whole runs on fake timers and checks the progress, the calls for
 * items and files, the toast and the logged event. Network, session, storage and telemetry are
 * mocked, while the reducer is real. An upload takes 5 seconds of fake time by default, and the
 * tests place failures, lost connections and the unmount at chosen moments around it.
 */
import { act, renderHook } from '@testing-library/react-native';
import { showToast } from '@/components';
import type { Album } from '@/schemas';
import { uploadFile } from '@/services/storage';
import { logEvent } from '@/services/telemetry';
import { useUploadPhotos } from './useUploadPhotos';

/**
 * Jest hoists jest.mock above these lines and lets a factory use outer variables only if their
 * names start with "mock". They are read inside functions, at call time, because they are not yet
 * set when the factories run.
 */
const mockAddItem = jest.fn(async () => {});
let mockIds = 0;
let mockIsOnline = true;
let mockPause = () => {};

jest.mock('@/components', () => ({ showToast: jest.fn() }));
jest.mock('@/session', () => ({ useCompanyId: () => 7 }));
// mockPause keeps the background callback of the latest render, so calling it plays the app going
// to the background.
jest.mock('@/services/connectivity', () => ({
  useNetwork: () => ({ isOnline: mockIsOnline }),
  useAppStateEffect(_: unknown, onBackground: () => void) {
    mockPause = onBackground;
  },
}));
jest.mock('@/services/storage', () => ({
  SUPPORTED_IMAGE_FORMATS: ['jpg'],
  uploadFile: jest.fn(),
}));
// The real vocabulary stays, so the expectations are held against the event names in use.
jest.mock('@/services/telemetry', () => ({
  ...jest.requireActual('@/services/telemetry/vocabulary'),
  logEvent: jest.fn(),
  captureException: jest.fn(),
}));
jest.mock('../data/albumOperations', () => ({}));
jest.mock('../data/useAddItem', () => ({
  drawId: () => `id${mockIds++}`,
  useAddItem: () => mockAddItem,
}));

const upload = jest.mocked(uploadFile);
const pick = (count: number) =>
  Array.from({ length: count }, () => ({ uri: 'a.jpg', width: 4, height: 3 }));
const albumWith = (id: string) => ({ items: [{ id }] }) as Album;

/**
 * progress reads result.current at each call and so gives the latest state, such as "1/3
 * error,success,running". connect sets the flag before it renders, as the hook learns of the
 * change only through a render.
 */
async function openQueue() {
  const { result, rerender, unmount } = await renderHook(() => useUploadPhotos('baths'));
  const progress = () => {
    const { photos, uploadedPhotosCount, totalNumberOfPhotosToUpload } =
      result.current.photosUpload;
    return `${uploadedPhotosCount}/${totalNumberOfPhotosToUpload} ${photos.map(photo => photo.progressStatus)}`;
  };
  const connect = (isOnline: boolean) => {
    mockIsOnline = isOnline;
    return rerender(undefined);
  };
  return { result, unmount, progress, connect };
}

/**
 * The async variant lets promises settle between timers, which the upload loop needs to reach the
 * next photo within one wait.
 */
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  mockIds = 0;
  mockIsOnline = true;
  upload.mockImplementation(() => new Promise(resolve => setTimeout(resolve, 5000)));
});

it('goes on after a failed photo, and keeps only its row in the end', async () => {
  const { result, progress } = await openQueue();
  upload.mockRejectedValueOnce(new Error('No signal'));
  // void keeps act from waiting for the run, which cannot end while the fake clock stands still.
  await act(() => void result.current.uploadPhotos(pick(3)));
  // The first photo fails at once, the second takes the 5000, and the third has just begun.
  await wait(5000);
  expect(progress()).toBe('1/3 error,success,running');
  // The third ends after 5000, and its result then stays for 4000: at 3999 it is still there, and
  // 1 later only the failure is.
  await wait(5000 + 3999);
  expect(progress()).toBe('2/3 error,success,success');
  await wait(1);
  expect(progress()).toBe('0/0 error');
});

it.each([
  ['a new run', 2, '0/2 running,running'],
  ['a retry', 0, '0/1 running'],
])('the clearing after a run does not touch %s', async (_, picked, expected) => {
  const { result, progress } = await openQueue();
  upload.mockRejectedValueOnce(new Error('No signal'));
  await act(() => void result.current.uploadPhotos(pick(2)));
  await wait(5000);

  const { uploadPhotos, reuploadPhoto, photosUpload } = result.current;
  await act(
    () =>
      void (picked
        ? uploadPhotos(pick(picked))
        : reuploadPhoto(photosUpload.photos[0]!, albumWith('id0'))),
  );
  // The old clearing was due after 4000 and the new upload ends after 5000, so at 4500 a leftover
  // timer would have shown.
  await wait(4500);
  expect(progress()).toBe(expected);
  // A retry of an item that the album holds sends only the file.
  expect(mockAddItem).toHaveBeenCalledTimes(picked ? 3 : 2);
});

it('waits while offline, also between an item and its file, and then goes on', async () => {
  const { result, progress, connect } = await openQueue();
  mockAddItem.mockImplementationOnce(() => new Promise(resolve => setTimeout(resolve, 1000)));
  await act(() => void result.current.uploadPhotos(pick(2)));
  // The connection goes while the first item is being added. That call still ends after 1000, and
  // the wait before the file then holds the run.
  await connect(false);
  await wait(60_000);
  expect(progress()).toBe('0/2 running,running');
  expect(upload).not.toHaveBeenCalled();

  await connect(true);
  // Room for exactly two uploads, and still before the clearing.
  await wait(10_000);
  expect(progress()).toBe('2/2 success,success');
});

it.each(['offline', 'in the background'])(
  'a photo that failed because the app was %s is sent again, with one item',
  async where => {
    const { result, progress, connect } = await openQueue();
    upload.mockImplementationOnce(
      () => new Promise((_, reject) => setTimeout(reject, 5000, new Error('No signal'))),
    );
    await act(() => void result.current.uploadPhotos(pick(1)));
    await wait(1000);
    if (where === 'offline') await connect(false);
    else mockPause();
    // Here the first upload fails, 5000 after its start and 4000 after the interruption.
    await wait(4000);
    await connect(true);
    expect(progress()).toBe('0/1 running');
    await wait(5000);
    expect(progress()).toBe('1/1 success');
    // The item had been added before the failure, so only the file is tried again.
    expect(mockAddItem).toHaveBeenCalledTimes(1);
  },
);

it('finishes the photo under way when the screen goes, and counts only what was sent', async () => {
  const { result, unmount } = await openQueue();
  await act(() => void result.current.uploadPhotos(pick(3)));
  await unmount();
  // Three uploads would take 15,000, so a run that went on would have sent them all by now.
  await wait(20_000);
  expect(upload).toHaveBeenCalledTimes(1);
  expect(showToast).toHaveBeenCalledWith({ type: 'error', text1: 'Photo upload stopped' });
  expect(logEvent).toHaveBeenLastCalledWith('photos_upload_complete', {
    albumId: 'baths',
    numberOfPhotos: 1,
  });
});
