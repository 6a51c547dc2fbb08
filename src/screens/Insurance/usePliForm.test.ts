import { renderHook } from '@testing-library/react-native';
import { act } from 'react';
import type { PLI } from '@/schemas';
import { toAddDocumentFormState } from './formRules';
import { usePliForm } from './usePliForm';

jest.mock('@/session', () => ({ useCompanyId: () => 7 }));

const record: PLI = {
  active: true,
  insuredBy: 'Severn',
  policyExpiryDate: new Date('2024-05-09T00:00:00'),
  dateModified: new Date('2023-05-09T12:00:00'),
};

const useForm = (pli: PLI) => usePliForm(pli, toAddDocumentFormState);

beforeEach(() => jest.useFakeTimers({ now: new Date('2024-05-09T23:59:00') }));
afterEach(() => jest.useRealTimers());

test('a policy that runs out at midnight renews an untouched form, and no other', async () => {
  const { result, rerender } = await renderHook(useForm, { initialProps: record });
  const untouched = await renderHook(useForm, { initialProps: record });
  await act(async () => result.current.change({ insuredBy: 'Avon' }));

  jest.setSystemTime(new Date('2024-05-10T00:01:00'));
  await rerender({ ...record });
  await untouched.rerender({ ...record });
  expect(result.current.state).toMatchObject({ pliStatus: 'active', insuredBy: 'Avon' });
  expect(untouched.result.current.state).toMatchObject({
    pliStatus: 'expired',
    insuredBy: 'Severn',
  });

  await rerender({ ...record, insuredBy: 'Tyne', dateModified: new Date() });
  expect(result.current.state.insuredBy).toBe('Tyne');
});
