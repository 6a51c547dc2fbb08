import { act, renderHook } from '@testing-library/react-native';
import type { PLI } from '@/schemas';
import { setConfirmed } from '@/services/firestore';
import { useSelfCertify } from './useSelfCertify';

jest.mock('@/session', () => ({ useCompanyId: () => 7 }));
jest.mock('@/services/firestore', () => ({
  ...jest.requireActual('@/services/firestore'),
  setConfirmed: jest.fn(),
}));

const insuredBy = (name: string, hour: number): PLI => ({
  active: true,
  insuredBy: name,
  policyExpiryDate: new Date('2099-05-09T00:00:00'),
  dateModified: new Date(2024, 4, 9, hour),
});

beforeEach(() => jest.useFakeTimers());

test('records of earlier saves leave alone what was typed since, those of others renew the form', async () => {
  const { result, rerender } = await renderHook(useSelfCertify, {
    initialProps: insuredBy('Severn', 9),
  });
  const type = (name: string) => act(() => result.current.change({ insuredBy: name }));
  const save = async () => {
    await act(result.current.handleSaveInsurance);
    await act(() => jest.advanceTimersByTime(1_000));
  };
  const shown = () => result.current.state.insuredBy;

  await type('Avon');
  await save();
  // Seems to fail, and arrives all the same.
  jest.mocked(setConfirmed).mockRejectedValueOnce(new Error('No answer'));
  await type('Tyne');
  await save();
  await rerender(insuredBy('Avon', 10));
  expect(shown()).toBe('Tyne');

  await type('Tees');
  await rerender(insuredBy('Tyne', 11));
  expect(shown()).toBe('Tees');
  expect(result.current.canSave).toBe(true);

  await rerender(insuredBy('Office', 12));
  expect(shown()).toBe('Office');
});
