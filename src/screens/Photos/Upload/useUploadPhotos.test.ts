import { act, renderHook } from '@testing-library/react-native';
import { showToast } from '@/components';
import type { Album } from '@/schemas';
import { uploadFile } from '@/services/storage';
import { logEvent } from '@/services/telemetry';
import { useUploadPhotos } from './useUploadPhotos';

const mockAddItem = jest.fn(async () => {});
let mockIds = 0;

jest.mock('@/components', () => ({ showToast: jest.fn() }));
jest.mock('@/session', () => ({ useCompanyId: () => 7 }));
jest.mock('@/services/storage', () => ({
  SUPPORTED_IMAGE_FORMATS: ['jpg'],
  uploadFile: jest.fn(),
}));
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

async function openQueue() {
  const { result, unmount } = await renderHook(() => useUploadPhotos('baths'));
  const progress = () => {
    const { photos, uploadedPhotosCount, totalNumberOfPhotosToUpload } =
      result.current.photosUpload;
    return `${uploadedPhotosCount}/${totalNumberOfPhotosToUpload} ${photos.map(photo => photo.progressStatus)}`;
  };
  return { result, unmount, progress };
}

const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  mockIds = 0;
  upload.mockImplementation(() => new Promise(resolve => setTimeout(resolve, 5000)));
});

it('goes on after a failed photo, and keeps only its row in the end', async () => {
  const { result, progress } = await openQueue();
  upload.mockRejectedValueOnce(new Error('No signal'));
  await act(() => void result.current.uploadPhotos(pick(3)));
  await wait(5000);
  expect(progress()).toBe('1/3 error,success,running');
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
  await wait(4500);
  expect(progress()).toBe(expected);
  // A retry of an item that the album holds sends only the file.
  expect(mockAddItem).toHaveBeenCalledTimes(picked ? 3 : 2);
});

it('finishes the photo under way when the screen goes, and counts only what was sent', async () => {
  const { result, unmount } = await openQueue();
  await act(() => void result.current.uploadPhotos(pick(3)));
  await unmount();
  await wait(20_000);
  expect(upload).toHaveBeenCalledTimes(1);
  expect(showToast).toHaveBeenCalledWith({ type: 'error', text1: 'Photo upload stopped' });
  expect(logEvent).toHaveBeenLastCalledWith('photos_upload_complete', {
    albumId: 'baths',
    numberOfPhotos: 1,
  });
});
