/*
 * Checks what saveOffer writes for three states of the stored offer, with session and Firestore
 * mocked. Each case sets what the hook has read and, separately, what is stored by the time of the
 * save, then looks at the document built from the two.
 */
import { renderHook } from '@testing-library/react-native';
import { DamagedDocumentError } from '@/services/firestore/parseFields';
import { useSubcontracting } from './useSubcontracting';

const mockSet = jest.fn();
let mockRead: unknown[];
let mockStored: object | undefined;

jest.mock('@/session', () => ({ useUserContext: () => ({ companyId: 7 }) }));
// The real parseFields stays in place, so that DamagedDocumentError is the very class that the
// hook's instanceof test knows.
jest.mock('@/services/firestore', () => ({
  ...jest.requireActual('@/services/firestore/documents'),
  ...jest.requireActual('@/services/firestore/parseFields'),
  useFirestoreDocument: () => mockRead,
  setConfirmed: async ({ document }: any) => mockSet(document(mockStored)),
}));

const read = { available: true, dailyRate: 100 };
const changedSince = { available: false, dailyRate: 100, dateCreated: new Date() };
/**
 * Only dailyRate differs from what was read, so a partial save must not carry available: true over
 * the stored false.
 */
const offer = { available: true, dailyRate: 200 };

it.each([
  ['leaves the switch that a colleague has turned since', [read, false], changedSince, false],
  ['makes the first offer whole', [undefined, false], undefined, true],
  [
    'replaces a damaged offer whole',
    [undefined, false, new DamagedDocumentError('')],
    { available: 'x' },
    true,
  ],
])('%s', async (_, answer, stored, isWhole) => {
  mockRead = answer;
  mockStored = stored;
  const { result } = await renderHook(useSubcontracting);
  await result.current.saveOffer(offer, { dailyRate: 200 });
  const { available, dailyRate } = mockSet.mock.lastCall![0];
  expect({ available, dailyRate }).toEqual(isWhole ? offer : { dailyRate: 200 });
});
