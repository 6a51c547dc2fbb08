import { captureException } from '@/services/telemetry';
import { Filter, getCollectionWithSchema, serviceDocument } from '.';
import { getCollection } from './operations';

jest.mock('@/services/telemetry', () => ({ captureException: jest.fn() }));
jest.mock('@/services/firebase', () => ({
  FirebaseAdditionalAppName: { JOBS_BOARD: 'jobsBoard', CAMPAIGNS: 'campaigns' },
}));
jest.mock('./operations');

const taps = { id: 'S', name: 'Taps' };

const store = (...documents: object[]) =>
  jest.mocked(getCollection).mockResolvedValue({
    empty: documents.length === 0,
    size: documents.length,
    data: () => documents,
  });

test('a damaged entry of a library is left out and reported', async () => {
  store({ id: 5, name: 'Wiring' }, taps);
  expect((await getCollectionWithSchema(serviceDocument())).data()).toEqual([taps]);
  expect(captureException).toHaveBeenCalledTimes(1);
});

test('a library that cannot be read at all has failed, unlike an empty one', async () => {
  store({ id: 5 });
  await expect(getCollectionWithSchema(serviceDocument())).rejects.toThrow();
  const queryFilters = [Filter.where('__name__', 'in', ['5'])];
  const found = await getCollectionWithSchema({ ...serviceDocument(), queryFilters });
  expect(found.data()).toEqual([]);
  store();
  expect((await getCollectionWithSchema(serviceDocument())).data()).toEqual([]);
});
