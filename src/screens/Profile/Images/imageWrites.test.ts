import { IMAGE_STATUS } from '@/schemas';
import { setConfirmed } from '@/services/firestore';
import { profileUploadService } from '@/services/storage';
import { COVER_PHOTO } from './imageKinds';
import { deleteProfileImage, sendProfileImage } from './imageWrites';

let mockStatus: string;
const mockSet = jest.fn();

jest.mock('@/services/firestore', () => ({
  ...jest.requireActual('@/services/firestore/documents'),
  deleteField: () => 'deleted',
  setConfirmed: jest.fn(async ({ document }) => {
    if (typeof document !== 'function') return;
    const record = document({ details: { heroBanner: { status: mockStatus } } })?.details
      .heroBanner;
    const isMark = record?.status === 'SUBMITTED';
    if (record && !isMark) mockSet(record);
  }),
}));
jest.mock('@/services/storage', () => ({
  profileUploadService: { uploadFile: jest.fn(async () => 'id'), remove: jest.fn() },
}));

const write = jest.mocked(setConfirmed);
const { uploadFile, remove } = jest.mocked(profileUploadService);

function send(status?: IMAGE_STATUS) {
  const sent = sendProfileImage(COVER_PHOTO, {
    companyId: 7,
    userId: 'u',
    imageId: 'i',
    file: {} as any,
    record: status && { status, imageId: 'former' },
  }).then(
    stands => (stands ? 'sent' : 'ended'),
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

function holdNextWrite() {
  const run = write.getMockImplementation()!;
  let release = () => {};
  write.mockImplementationOnce(request =>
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
  const { wait } = send();
  write.mockRejectedValueOnce(new Error('no signal'));
  expect(await wait()).toBe('failed');
  expect(mockSet.mock.calls).toEqual([['deleted']]);
});

it('ends with the next choice, which restores the record from before both if it fails', async () => {
  const first = send(IMAGE_STATUS.AI_FLAGGED);
  const second = send(IMAGE_STATUS.SUBMITTED);
  expect(await first.wait()).toBe('ended');
  expect(remove).toHaveBeenCalledTimes(1);
  expect(await second.fail()).toBe('failed');
  expect(mockSet.mock.calls).toEqual([[{ status: 'AI_FLAGGED', imageId: 'former' }]]);
});

it('ends with the deletion of the picture, and restores it if that fails', async () => {
  const { wait } = send(IMAGE_STATUS.LIVE);
  write.mockRejectedValueOnce(new Error('refused'));
  const deletion = deleteProfileImage(COVER_PHOTO, { companyId: 7 }).catch(() => 'failed');
  expect([await wait(), await deletion]).toEqual(['ended', 'failed']);
  expect(mockSet.mock.calls).toEqual([[{ status: 'LIVE', imageId: 'former' }]]);
});

it('leaves the mark of an upload that succeeded while the undoing was still reading', async () => {
  const { fail } = send();
  const answerRead = holdNextWrite();
  await fail();
  expect(await send().succeed()).toBe('sent');
  await answerRead();
  expect(mockSet).not.toHaveBeenCalled();
});

it('leaves a record that the back end has changed', async () => {
  mockStatus = 'HUMAN_FLAGGED';
  await send(IMAGE_STATUS.LIVE).fail();
  expect(mockSet).not.toHaveBeenCalled();
});

it('marks a picture again only until the mark has arrived', async () => {
  await send().succeed();
  const document = write.mock.lastCall![0].document as (company: object) => unknown;
  const company = { details: { heroBanner: { status: mockStatus } } };
  expect(document(company)).toBeDefined();
  expect(document({ details: { heroBanner: { status: 'LIVE', url: 'new' } } })).toBeUndefined();
});
