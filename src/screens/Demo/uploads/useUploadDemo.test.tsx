import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { type UploadConfig, uploadFile } from '@/services/storage';
import { UserContext } from '@/session';
import { useUploadDemo } from './useUploadDemo';

jest.mock('@/services/storage', () => ({ uploadFile: jest.fn() }));

const wrapper = ({ children }: PropsWithChildren) => (
  <UserContext value={{ user: { uid: 'ada', companies: [123] } } as any}>{children}</UserContext>
);

const halfWay = { state: 'running', bytesTransferred: 1, totalBytes: 2 } as const;
const emptyFile = { state: 'success', bytesTransferred: 0, totalBytes: 0 } as const;

test.each([
  ['an empty file', emptyFile, undefined, 'state: success, percentage: 100%'],
  ['a failure half-way', halfWay, new Error('refused'), 'state: error, percentage: 50%'],
])('%s', async (_case, report, error, expected) => {
  jest.mocked(uploadFile).mockImplementation(async ({ progressCallback }: UploadConfig) => {
    progressCallback?.(report);
    if (error) throw error;
  });
  const { result } = await renderHook(() => useUploadDemo('file:///photo.jpg'), { wrapper });
  expect(result.current.progress).toBe('Not started');
  await act(result.current.upload);
  expect(result.current.progress).toBe(expected);
  expect(uploadFile).toHaveBeenLastCalledWith(
    expect.objectContaining({
      reference: expect.stringMatching(/^123\//),
      pathToFile: 'file:///photo.jpg',
      customMetadata: { userId: 'ada', companyId: '123' },
    }),
  );
});
