/*
 * Runs the hook for one accreditation against a mocked Firestore. What the screen last read and
 * what is stored are two objects, so a test can change the store behind the screen's back and see
 * which one a write builds on. Both are made anew before each test, since the tests alter them.
 */
import { renderHook } from '@testing-library/react-native';
import type { Accreditation, Attachment, CompanyAccreditation } from '@/schemas';
import type { StoredFields } from '@/services/firestore';
import { useAccreditation } from './useAccreditations';

/**
 * The prefix matters: Jest moves jest.mock above the other code and lets its factories refer only
 * to outer variables whose names start with mock.
 */
let mockRead: Partial<CompanyAccreditation>;
let mockStored: StoredFields;

jest.mock('@/session', () => ({
  useUserContext: () => ({ companyId: 7 }),
  useCompanyContext: () => ({ company: { tradeId: 1 } }),
}));
jest.mock('@/services/firestore/useFirestoreDocument', () => ({
  useFirestoreDocument: () => [mockRead, false],
}));
jest.mock('@/services/firestore/transactions', () => ({
  async runTransaction({ transaction }: { transaction(document: object): Promise<void> }) {
    const update = (fields: StoredFields) => Object.assign(mockStored, fields);
    // get hands out a copy, so replacing fields of the store takes a call of update.
    await transaction({ get: async () => ({ ...mockStored }), update });
  },
}));

const gas: Accreditation = {
  accreditationId: 1,
  name: 'Gas',
  canExpire: true,
  requiresApproval: true,
};
const proof = (reference: string) => ({ reference }) as Attachment;

beforeEach(() => {
  mockRead = { accreditationId: 1, isDeleted: false };
  mockStored = { ...mockRead, status: 'APPROVED' };
});

test('a renewal changes what the member changed, on top of what the back office stored', async () => {
  const { result } = await renderHook(useAccreditation, { initialProps: 1 });
  const expiryDate = new Date('2030-05-01');
  // Stored after the screen's read: the renewal names neither this date nor 'office', so both must
  // survive it.
  Object.assign(mockStored, { expiryDate, proof: [proof('old'), proof('office')] });
  const renewal = { addedProof: [proof('new')], removedProof: ['old'] };
  // The first attempt's answer may have been lost.
  for (let attempt = 1; attempt <= 2; attempt++) {
    // The second run finds 'new' stored already and must not add it twice.
    await result.current.updateAccreditation(gas, renewal);
    expect(mockStored).toMatchObject({
      status: 'PENDING',
      expiryDate,
      proof: [proof('office'), proof('new')],
    });
  }
});

test('one that is deleted elsewhere stays open, but takes no renewal', async () => {
  const { result, rerender } = await renderHook(useAccreditation, { initialProps: 1 });
  const shown = mockRead;
  mockRead = { ...shown, isDeleted: true };
  mockStored.isDeleted = true;
  await rerender(1);
  // toBe asks for the very object that was shown before, not an equal one.
  expect(result.current.data).toBe(shown);
  const renewal = { addedProof: [], removedProof: [] };
  await expect(result.current.updateAccreditation(gas, renewal)).rejects.toThrow('deleted');
  // The error comes before the update, so the stored status is untouched.
  expect(mockStored.status).toBe('APPROVED');
});
