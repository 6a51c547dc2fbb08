import { act, renderHook } from '@testing-library/react-native';
import { useCreditsUnderWay, useExpressInterest } from './useExpressInterest';

jest.mock('@/api', () => ({ expressInterest: async () => {} }));
jest.mock('@/components', () => ({}));
let mockJobsWithLead: string[] = [];
jest.mock('../hooks/records', () => ({ useJobsWithLead: () => mockJobsWithLead }));

test('an interest holds its credit until its lead has come, whatever becomes of that', async () => {
  const { result, rerender } = await renderHook(() => ({
    interest: useExpressInterest('A', false),
    creditsUnderWay: useCreditsUnderWay('B'),
  }));
  await act(() => result.current.interest.requestExpressInterest('A'));
  expect(result.current.creditsUnderWay).toBe(1);

  mockJobsWithLead = ['A'];
  await rerender({});
  expect(result.current.creditsUnderWay).toBe(0);
  // The homeowner has said no: the lead is an open credit again.
  mockJobsWithLead = [];
  await rerender({});
  expect(result.current.creditsUnderWay).toBe(0);
});
