import { act, renderHook } from '@testing-library/react-native';
import { tradesApi } from '@/api';
import { useAvailability } from './useAvailability';

let mockRecord: object | undefined;
let mockError: Error | undefined;
let mockStored: object;
const mockUpdate = jest.fn();

jest.mock('@/session', () => ({
  ...jest.requireActual('@/session'),
  useCompanyId: () => 7,
  useCompanyContext: () => ({ company: { tradeId: 70 } }),
}));
jest.mock('@/api', () => ({ tradesApi: { requestAvailability: jest.fn(async () => {}) } }));
jest.mock('@/services/firestore', () => ({
  ...jest.requireActual('@/services/firestore/documents'),
  useFirestoreDocument: () => [mockRecord, false, mockError],
  updateConfirmed: async ({ document }: any) => mockUpdate(document(mockStored)),
}));

const request = jest.mocked(tradesApi.requestAvailability);
const aged = (seconds: number) => ({ lastFetchedAt: new Date(Date.now() - seconds * 1000) });

function open(record?: object) {
  mockRecord = record;
  return renderHook(useAvailability);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  mockError = undefined;
});
afterEach(() => jest.useRealTimers());

it.each([
  [30.9, true],
  [-60, true],
  [31, false],
  [undefined, false],
])('a record %s seconds old is fresh: %s', async (age, isFresh) => {
  const { result } = await open(age === undefined ? undefined : aged(age));
  expect(result.current.availabilityDataLoading).toBe(!isFresh);
  expect(request).toHaveBeenCalledTimes(isFresh ? 0 : 1);
});

it('takes the answer to its refresh as fresh when the clock runs ahead, but not for ever', async () => {
  const { result, rerender } = await open(aged(900));
  const { requestAvailabilityData } = result.current;
  mockRecord = aged(600);
  await rerender(undefined);
  await act(requestAvailabilityData);
  expect(result.current.availabilityData).toBe(mockRecord);
  expect(request).toHaveBeenCalledTimes(1);

  jest.advanceTimersByTime(31_000);
  await act(requestAvailabilityData);
  expect(result.current.availabilityData).toBeUndefined();
  expect(request).toHaveBeenCalledTimes(2);
});

it('forgets a failed refresh once a fresh record comes', async () => {
  request.mockRejectedValueOnce(new Error('down'));
  const { result, rerender } = await open(aged(60));
  expect(result.current.availabilityDataError).toBe(true);

  mockRecord = aged(0);
  await rerender(undefined);
  expect(result.current.availabilityDataError).toBe(false);
});

it('gives up on a refresh that brings nothing, until it does', async () => {
  const { result, rerender } = await open(aged(60));
  expect(result.current.availabilityDataError).toBe(false);
  await act(() => jest.advanceTimersByTime(15_000));
  expect(result.current.availabilityDataError).toBe(true);

  mockRecord = aged(0);
  await rerender(undefined);
  expect(result.current.availabilityDataError).toBe(false);
});

it('tells of a failed read unless a fresh record is on show', async () => {
  mockError = new Error('refused');
  const { result, rerender } = await open(aged(60));
  expect(result.current.availabilityDataError).toBe(true);

  mockRecord = aged(0);
  await rerender(undefined);
  expect(result.current.availabilityDataError).toBe(false);
});

it.each([
  [undefined, true],
  [['Availability'], true],
  [['On Break'], false],
  [['Availability', 'Availability'], false],
])('with the stored reasons %j the switch is written: %s', async (reasons, isWritten) => {
  mockStored = { reasons };
  const { result } = await open({ ...aged(0), reasons: [] });
  const [outcome] = await Promise.allSettled([result.current.handleSaveAvailability(false)]);

  expect(outcome.status).toBe(isWritten ? 'fulfilled' : 'rejected');
  expect(mockUpdate.mock.calls).toEqual(
    isWritten ? [[{ reasons: ['Availability'], tradeAvailable: false }]] : [],
  );
});
