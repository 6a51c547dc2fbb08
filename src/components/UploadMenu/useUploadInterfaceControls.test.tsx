/*
 * Runs the hook with the app's own upload service, file guards and menu, while storage, local
 * files, the pickers and the outlets for toasts and telemetry are mocked. `Proof` shows what the
 * hook returns, `add` works the menu, and the tests read the results from `transfers`, the
 * message, the toasts and the logged events. The service and `transfers` outlive a single test, so
 * both are emptied before the next one.
 */
import { Typography } from '@bwk/kit';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { getDocumentAsync } from 'expo-document-picker';
import * as imagePicker from 'expo-image-picker';
import {
  hasUriGuard,
  isCorrectSizeGuard,
  isSupportedTypeGuard,
  accreditationsUploadService as service,
} from '@/services/storage';
import { transfers } from '@/services/storage/testing/storageClient';
import { captureException, logEvent } from '@/services/telemetry';
import { UserContext } from '@/session';
import { showToast } from '../Toast/toast';
import { UploadMenu } from './UploadMenu';
import { useUploadInterfaceControls } from './useUploadInterfaceControls';

jest.mock('firebase/storage', () => require('@/services/storage/testing/storageClient'));
jest.mock('@/services/storage/localFile', () => require('@/services/storage/testing/localFile'));
jest.mock('expo-document-picker', () => ({ getDocumentAsync: jest.fn() }));
jest.mock('expo-image-picker', () => ({
  getCameraPermissionsAsync: jest.fn(),
  requestCameraPermissionsAsync: jest.fn(),
  launchCameraAsync: jest.fn(),
}));
jest.mock('../Toast/toast', () => ({ showToast: jest.fn() }));
// The rest of the module stays real, so the reasons in the expected events, such as `file-size`,
// are the values the app itself uses.
jest.mock('@/services/telemetry', () => ({
  ...jest.requireActual('@/services/telemetry'),
  logEvent: jest.fn(),
  captureException: jest.fn(),
}));

const FAILED = 'Document upload failed. Please try again.';
const toasts = () => jest.mocked(showToast).mock.calls.map(([{ text1 }]) => text1);

/**
 * `CameraPermissionsModal` is not drawn here; a plain text shows whether its `presented` flag is
 * set.
 */
function Proof() {
  const controls = useUploadInterfaceControls({
    allowedTypes: { 'application/pdf': 'pdf', 'image/jpeg': 'jpg' },
    uploadService: service,
    customMetadata: { accreditationId: '7' },
    prepareReference: () => '12/accreditations/7/1',
    validators: [hasUriGuard(), isSupportedTypeGuard(['pdf', 'jpg']), isCorrectSizeGuard(10485760)],
    events: { success: 'added', failed: 'failed' },
  });
  return (
    <>
      <Typography onPress={controls.presentUploadMenu}>Add document</Typography>
      <Typography testID="message">{controls.validationMessage}</Typography>
      <Typography>{controls.cameraPermissionsProps.presented ? 'Camera blocked' : ''}</Typography>
      <UploadMenu {...controls.uploadMenuProps} />
    </>
  );
}

/**
 * The member belongs to company 12 unless a test passes other ids. An empty list leaves the hook
 * without a `companyId`.
 */
const show = (companies: number[] = [12]) =>
  render(
    <UserContext value={{ user: { companies } } as never}>
      <Proof />
    </UserContext>,
  );

/** Chooses from the menu and waits until it has closed. */
async function add(option: string) {
  await fireEvent.press(screen.getByText('Add document'));
  await fireEvent.press(screen.getByText(option));
  // The menu outlives the press, since it closes only after the picker or the camera has returned.
  await waitFor(() => expect(screen.queryByText('Cancel')).toBeNull());
}

/**
 * The asset has no size field of its own; the number appears only as a folder in its path, for
 * example `/cache/2097152/1.pdf`.
 */
const offerFile = (name: string, size: number) =>
  jest.mocked(getDocumentAsync).mockResolvedValue({
    canceled: false,
    assets: [{ name, uri: `file:///cache/${size}/1.pdf`, lastModified: 0 }],
  });

const message = () => screen.getByTestId('message').props.children;

beforeEach(async () => {
  // Emptied in place, because the mocked storage module and this test share the one array.
  transfers.length = 0;
  jest.clearAllMocks();
  await service.clear();
});

test('a document is uploaded; when that breaks off, the message goes with the retry', async () => {
  offerFile('certificate.pdf', 2097152);
  await show();
  await add('Choose file');
  expect(getDocumentAsync).toHaveBeenCalledWith(
    expect.objectContaining({ type: ['application/pdf', 'image/jpeg'] }),
  );
  expect(transfers).toMatchObject([
    { path: '12/accreditations/7/1', metadata: { customMetadata: { accreditationId: '7' } } },
  ]);

  await act(() => transfers[0]!.fail());
  expect(message()).toBe(FAILED);
  expect(logEvent).toHaveBeenCalledWith('failed', { failedReason: 'other' });

  // The retry starts a second transfer for the same upload id, so `transfers` gets a second entry
  // while the service still holds one upload.
  const [id] = service.getState().keys();
  await act(() => service.retry(id!));
  expect(message()).toBe('');
  await act(() => transfers[1]!.succeed());
  expect(logEvent).toHaveBeenLastCalledWith('added');
  expect(service.getState().size).toBe(1);
  expect(toasts()).toEqual([]);
});

test('a refused file says why, at length beside the button and in short in a toast', async () => {
  // 11 * 1024 * 1024 is 11534336 bytes, above the guard's limit of 10485760, which the message
  // gives as 10MB.
  offerFile('certificate.pdf', 11 * 1024 * 1024);
  await show();
  await add('Choose file');
  expect(message()).toBe('Document is too large to upload. Maximum file size is 10MB.');
  expect(toasts()).toEqual(['File size too large']);
  expect(logEvent).toHaveBeenCalledWith('failed', { failedReason: 'file-size' });
  expect(captureException).not.toHaveBeenCalled();
  expect(transfers).toEqual([]);
});

// Both cases are errors and not refusals: they are captured and get the general toast, but log no
// failed event. The picker rejects before there is an asset, while the missing company makes
// `prepareUpload` throw before the file is checked.
test.each([
  ['the picker fails', [12], () => jest.mocked(getDocumentAsync).mockRejectedValue(new Error('?'))],
  ['the member has no company', [], () => offerFile('certificate.pdf', 1)],
])('when %s, the menu closes and the member is told', async (_, companies, arrange) => {
  arrange();
  await show(companies);
  await add('Choose file');
  expect(toasts()).toEqual(['Unable to upload document']);
  expect(captureException).toHaveBeenCalledTimes(1);
  expect(logEvent).not.toHaveBeenCalled();
  expect(transfers).toEqual([]);
});

const MAY_ASK = { granted: false, canAskAgain: true };
const REFUSED_FOR_GOOD = { granted: false, canAskAgain: false };

// The columns are the permission before asking, the answer to asking, the expected uploads and
// whether the camera counts as blocked. It does so only when `canAskAgain` is false both before
// and after the question. A first refusal turns it from true to false and so does not count yet.
test.each([
  ['granted before', { granted: true }, undefined, 1, false],
  ['granted when asked', MAY_ASK, { granted: true }, 1, false],
  ['refused when asked', MAY_ASK, REFUSED_FOR_GOOD, 0, false],
  ['refused for good', REFUSED_FOR_GOOD, REFUSED_FOR_GOOD, 0, true],
  // Expo reports an earlier "Only this time" as if the member had refused for good.
  ['granted again after "Only this time"', REFUSED_FOR_GOOD, { granted: true }, 1, false],
  ['refused after "Only this time"', REFUSED_FOR_GOOD, MAY_ASK, 0, false],
])('a photo with the camera %s', async (_, current, answer, uploads, isBlocked) => {
  jest.mocked(imagePicker.getCameraPermissionsAsync).mockResolvedValue(current as never);
  jest.mocked(imagePicker.requestCameraPermissionsAsync).mockResolvedValue(answer as never);
  jest.mocked(imagePicker.launchCameraAsync).mockResolvedValue({
    canceled: false,
    assets: [{ uri: 'file:///cache/500/photo.jpg', width: 4, height: 3 }],
  });
  await show();
  await add('Take photo');
  expect(transfers).toHaveLength(uploads);
  expect(Boolean(screen.queryByText('Camera blocked'))).toBe(isBlocked);
  // A refused camera is not a failure, so none of these cases shows a toast.
  expect(toasts()).toEqual([]);
});
