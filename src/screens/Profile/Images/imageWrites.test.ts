import { IMAGE_STATUS } from '@/schemas';
import { runTransaction } from '@/services/firestore';
import { profileUploadService } from '@/services/storage';
import { COVER_PHOTO } from './imageKinds';
import { sendProfileImage } from './imageWrites';

let mockStatus: string;
const mockSet = jest.fn();

jest.mock('@/services/firestore', () => ({
  FirestoreCollection: {},
  deleteField: () => 'deleted',
  setDoc: async () => {},
  runTransaction: jest.fn(({ transaction }) =>
    transaction({
      get: async () => ({ details: { heroBanner: { status: mockStatus } } }),
      set: ({ details }: any) => mockSet(details.heroBanner),
    }),
  ),
}));
jest.mock('@/services/storage', () => ({
  profileUploadService: { uploadFile: jest.fn(async () => 'id'), remove: jest.fn() },
}));

const uploadFile = jest.mocked(profileUploadService.uploadFile);

function send(status?: IMAGE_STATUS) {
  const sent = sendProfileImage(COVER_PHOTO, {
    companyId: 7,
    userId: 'u',
    imageId: 'i',
    file: {} as any,
    record: status && { status },
  }).then(
    () => 'sent',
    () => 'failed',
  );
  const { onComplete, onError } = uploadFile.mock.lastCall![0];
  const ending = (callback: any) => async () => {
    callback?.(new Error('refused'));
    await jest.runAllTimersAsync();
    return sent;
  };
  return { succeed: ending(onComplete), fail: ending(onError), wait: ending(undefined) };
}

function holdNextTransaction() {
  const run = jest.mocked(runTransaction).getMockImplementation()!;
  let release = () => {};
  jest.mocked(runTransaction).mockImplementationOnce(request =>
    new Promise<void>(resolve => {
      release = resolve;
    }).then(() => run(request)),
  );
  return () => {
    release();
    return jest.runAllTimersAsync();
  };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  mockStatus = 'SUBMITTED';
});
afterEach(() => jest.useRealTimers());

it('takes the record back when the upload cannot start, if need be at a later attempt', async () => {
  uploadFile.mockRejectedValueOnce(new Error('no file'));
  jest.mocked(runTransaction).mockRejectedValueOnce(new Error('no signal'));
  expect(await send().wait()).toBe('failed');
  expect(mockSet.mock.calls).toEqual([['deleted']]);
});

it('leaves the mark to a newer upload, which restores the status from before both', async () => {
  const first = send(IMAGE_STATUS.AI_FLAGGED);
  const second = send(IMAGE_STATUS.SUBMITTED);
  await first.fail();
  expect(mockSet).not.toHaveBeenCalled();
  await second.fail();
  expect(mockSet.mock.calls).toEqual([[{ status: 'AI_FLAGGED' }]]);
});

it('leaves the mark of an upload that succeeded while the undoing was still reading', async () => {
  const answerRead = holdNextTransaction();
  await send().fail();
  expect(await send().succeed()).toBe('sent');
  await answerRead();
  expect(mockSet).not.toHaveBeenCalled();
});

it('leaves a record that the back end has changed, or is about to', async () => {
  const first = send();
  const second = send(IMAGE_STATUS.SUBMITTED);
  expect([await first.succeed(), await second.fail()]).toEqual(['sent', 'failed']);

  mockStatus = 'HUMAN_FLAGGED';
  await send(IMAGE_STATUS.LIVE).fail();
  expect(mockSet).not.toHaveBeenCalled();
});
