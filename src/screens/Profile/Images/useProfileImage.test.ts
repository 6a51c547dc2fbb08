import { act, renderHook } from '@testing-library/react-native';
import { COMPANY_LOGO } from './imageKinds';
import { useProfileImage } from './useProfileImage';

jest.mock('@/state', () => ({ useFeatureFlag: () => false }));
jest.mock('@/session', () => ({
  setNavigationReset() {},
  useUserContext: () => ({}),
  useCompanyContext: () => ({ companyV2: { details: { logo: { status: 'SUBMITTED' } } } }),
}));

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

it('frees a tile that stays "SUBMITTED" for a minute with no upload under way', async () => {
  jest.useFakeTimers();
  const { result, rerender } = await renderHook(
    (isSending: boolean) => useProfileImage(COMPANY_LOGO, isSending),
    { initialProps: true },
  );
  await pass(120_000);
  await rerender(false);
  await pass(59_000);
  expect(result.current.isUploading).toBe(true);
  await pass(1000);
  expect(result.current.isUploading).toBe(false);

  await rerender(true);
  await rerender(false);
  expect(result.current.isUploading).toBe(true);
});
