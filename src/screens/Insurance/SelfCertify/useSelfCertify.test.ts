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

test('what was typed outlasts every record, and is saved on top of the latest', async () => {
  const { result, rerender } = await renderHook(useSelfCertify, {
    initialProps: insuredBy('Severn', 9),
  });
  const type = (name: string) => act(() => result.current.setValue('insuredBy', name));
  const save = () => act(result.current.save);
  const shown = () => result.current.values.insuredBy;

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

  // The back office has seen a renewal.
  const policyExpiryDate = new Date('2099-08-01T00:00:00');
  await rerender({ ...insuredBy('Office', 12), policyExpiryDate });
  expect(result.current.values).toEqual({ active: true, insuredBy: 'Tees', policyExpiryDate });
  await save();
  await rerender({ ...insuredBy('Tees', 13), policyExpiryDate });
  await rerender({ ...insuredBy('Office', 14), policyExpiryDate });
  expect(shown()).toBe('Office');
});

test('a policy that runs out while its insurer is typed keeps the fields open', async () => {
  const record = insuredBy('Severn', 9);
  const { result, rerender } = await renderHook(useSelfCertify, { initialProps: record });
  await act(() => result.current.setValue('insuredBy', 'Avon'));
  await rerender({ ...record, policyExpiryDate: new Date('2024-05-09T00:00:00') });
  expect(result.current).toMatchObject({ showsPolicy: true, canSave: false });
  await act(() => result.current.reset());
  expect(result.current.showsPolicy).toBe(false);
});

test('a blank behind the insurer is no change, and can be typed', async () => {
  const { result } = await renderHook(useSelfCertify, { initialProps: insuredBy('Severn', 9) });
  const type = (name: string) => act(() => result.current.setValue('insuredBy', name));
  await type('Severn ');
  expect(result.current).toMatchObject({ hasUnsavedChanges: false, canSave: false });
  expect(result.current.values.insuredBy).toBe('Severn ');
  await type('Severn M');
  expect(result.current).toMatchObject({ hasUnsavedChanges: true, canSave: true });
});
