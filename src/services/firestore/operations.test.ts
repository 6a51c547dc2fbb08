import { REQUEST_TIME_LIMIT, TimeLimitError } from '@/services/http';
import { companyDocument } from './documents';
import { countDocs, getCollection, getSingleDoc } from './operations';

jest.mock('@/services/firebase', () => ({ getFirestoreForApp: jest.fn() }));
jest.mock('firebase/firestore', () => {
  const silence = () => new Promise(() => {});
  return {
    collection: jest.fn(),
    doc: jest.fn(),
    query: jest.fn(),
    getDoc: silence,
    getDocsFromServer: silence,
    getCountFromServer: silence,
  };
});

it.each([
  ['a document', () => getSingleDoc(companyDocument(7))],
  ['a collection', () => getCollection(companyDocument())],
  ['a count', () => countDocs(companyDocument())],
])('the read of %s fails when the server stays silent', async (_, read) => {
  jest.useFakeTimers();
  const onFailure = jest.fn();
  read().catch(onFailure);
  await jest.advanceTimersByTimeAsync(REQUEST_TIME_LIMIT - 1);
  expect(onFailure).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(onFailure).toHaveBeenCalledWith(expect.any(TimeLimitError));
});
