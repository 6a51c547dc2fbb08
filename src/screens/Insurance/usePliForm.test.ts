/*
 * Checks how the document form's state follows a record that changes underneath it, and how a
 * submission merges its documents with those stored. Rerendering with a new record object stands
 * for an update from the server, and the write itself is mocked.
 */
import { act, renderHook } from '@testing-library/react-native';
import { type PLI, PliStatus } from '@/schemas';
import { setConfirmed } from '@/services/firestore';
import { usePliForm, writePli } from './usePliForm';

jest.mock('@/services/firestore/transactions');

const files = (...names: string[]) =>
  names.map(reference => ({ reference, fileName: `${reference}.pdf`, fileSizeBytes: 9 }));
const record: PLI = {
  active: true,
  insuredBy: 'Severn',
  policyExpiryDate: new Date('2099-05-09T00:00:00'),
  documents: files('old', 'wrong'),
};

test('what the member has changed outlasts newer records, but not a submission', async () => {
  const { result, rerender } = await renderHook(usePliForm, { initialProps: record });
  await act(() => {
    const [state, setState] = result.current;
    // Changes the insurer, takes out wrong and adds mine; the expiry date stays untouched.
    setState({ ...state, insuredBy: 'Avon', documents: files('old', 'mine') });
  });
  const policyExpiryDate = new Date('2099-08-01T00:00:00');
  const renewed = { ...record, insuredBy: 'Tyne', policyExpiryDate };
  await rerender({ ...renewed, documents: files('old', 'wrong', 'theirs') });
  // The date follows the record because the member did not edit it, wrong stays removed, and
  // theirs comes before mine.
  expect(result.current[0]).toMatchObject({
    insuredBy: 'Avon',
    policyExpiryDate,
    documents: files('old', 'theirs', 'mine'),
  });

  // Once in review, the submitted record replaces the member's edits.
  await rerender({ ...renewed, status: PliStatus.AwaitingUploadReview });
  expect(result.current[0]).toMatchObject({ insuredBy: 'Tyne', documents: record.documents });
  await rerender({ ...renewed, status: PliStatus.UploadRejected });
  expect(result.current[0]).toEqual({ isPendingReview: false, documents: [] });
});

test('a submission keeps the documents that the form could not show', async () => {
  await writePli(7, { documents: files('old', 'mine') });
  const { document } = jest.mocked(setConfirmed).mock.lastCall![0];
  // The size is text, not a number, so the form cannot read this entry and a submission must not
  // delete it.
  const unread = { reference: 'unread', fileName: 'policy.pdf', fileSizeBytes: '9' };
  const documents = [...files('old', 'removed'), unread];
  // The entry named removed was readable but is not in the submission, so it goes.
  expect((document as (company: object) => unknown)({ details: { pli: { documents } } })).toEqual({
    details: { pli: { documents: [unread, ...files('old', 'mine')] } },
  });
});
