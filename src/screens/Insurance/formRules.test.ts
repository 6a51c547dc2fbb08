/*
 * Checks the rules of both insurance forms: which states may be saved, which count as changed, and
 * which fields are written. The tables build a form state from a record and lay the row's input
 * over it, so a row names only what differs. The last test compares whole payloads.
 */
import { addDays } from 'date-fns/addDays';
import { addHours } from 'date-fns/addHours';
import { startOfToday } from 'date-fns/startOfToday';
import { type PLI, PliStatus } from '@/schemas';
import {
  type AddDocumentFormState,
  isAddDocumentFormStateDirty,
  isAddDocumentFormStateValid,
  isFormStateValid,
  type PliFormState,
  prepareDocUploadPLIData,
  prepareSelfCertifyPLIData,
  toAddDocumentFormState,
  toPliFormState,
} from './formRules';

const today = startOfToday();
/**
 * Noon lies after the start of today, so a policy dated today has begun and fails
 * isFormStateValid.
 */
const now = addHours(today, 12);
const nextMonth = addDays(today, 30);
/**
 * With no uri it counts as uploaded, while picked has a uri and no uploadedAt and so counts as
 * still under way.
 */
const listed = { fileName: 'a.pdf', fileSizeBytes: 9, reference: 'a' };
const picked = { fileName: 'b.pdf', fileSizeBytes: 9, reference: 'b', uri: 'file:///b.pdf' };
const insured: PLI = {
  active: true,
  insuredBy: 'Severn',
  policyExpiryDate: nextMonth,
  documents: [listed],
};
/**
 * Yesterday lies before the start of today, so toPliFormState drops the stored "Yes" and the
 * question is open again.
 */
const expired = { ...insured, policyExpiryDate: addDays(today, -1) };
const rejected = { ...insured, status: PliStatus.UploadRejected };

// ' AB ' has four characters but two after trimming, one short of the minimum of three.
test.each<[string, PLI, PliFormState, valid: boolean]>([
  ['as stored', insured, {}, true],
  ['two letters', insured, { insuredBy: ' AB ' }, false],
  ['three letters', insured, { insuredBy: 'ABC' }, true],
  ['a date that has begun', insured, { policyExpiryDate: today }, false],
  ['expired, not answered again', expired, {}, false],
  ['expired, "Yes" with the old date', expired, { active: true }, false],
  ['expired, "No"', expired, { active: false }, true],
  ['"No" as stored', { active: false }, {}, true],
  ['never answered', {}, {}, false],
])('self-certification: %s', (_case, record, input, valid) => {
  expect(isFormStateValid({ ...toPliFormState(record, now), ...input }, now)).toBe(valid);
});

// The two booleans are changed and valid, in that order. They are independent: removing the only
// document is a change that cannot be submitted, while the stored state is valid without being a
// change.
test.each<[string, PLI | undefined, Partial<AddDocumentFormState>, boolean, boolean]>([
  ['no record', undefined, {}, false, false],
  ['as stored, without an upload time', insured, {}, false, true],
  ['an upload under way', insured, { documents: [listed, picked] }, true, false],
  ['a failed upload', insured, { documents: [{ ...picked, isRetryable: true }] }, true, false],
  ['a finished upload', insured, { documents: [{ ...picked, uploadedAt: today }] }, true, true],
  ['the only document removed', insured, { documents: [] }, true, false],
  [
    'one of two documents removed',
    { ...insured, documents: [listed, { ...listed, reference: 'c' }] },
    { documents: [listed] },
    true,
    true,
  ],
  ['rejected: empty', rejected, {}, false, false],
  ['rejected: only spaces', rejected, { insuredBy: '  ' }, false, false],
  ['rejected: a date', rejected, { policyExpiryDate: nextMonth }, true, false],
  ['spaces around the insurer', insured, { insuredBy: ' Severn ' }, false, true],
  [
    'another time of the same day',
    insured,
    { policyExpiryDate: addHours(nextMonth, 9) },
    false,
    true,
  ],
])('documents: %s', (_case, record, input, changed, valid) => {
  const state = { ...toAddDocumentFormState(record), ...input };
  expect(isAddDocumentFormStateDirty(state, record)).toBe(changed);
  expect(isAddDocumentFormStateValid(state, now)).toBe(valid);
});

test('what is written', () => {
  // Midnight in London, seen from New York.
  const policyExpiryDate = addHours(nextMonth, 19);
  const dateModified = expect.anything();
  const policy = { active: true, dateModified, insuredBy: 'Avon', policyExpiryDate };
  const answers = {
    ...toPliFormState({ ...insured, policyExpiryDate }, now),
    insuredBy: ' Avon ',
  };

  expect(prepareSelfCertifyPLIData(answers)).toStrictEqual(policy);
  // toStrictEqual also rejects keys set to undefined, so with "No" the insurer and the date must
  // be left out entirely.
  expect(prepareSelfCertifyPLIData({ ...answers, active: false })).toStrictEqual({
    active: false,
    dateModified,
  });
  // The first has no upload time and gets the current one; the second keeps its own but loses its
  // uri.
  const documents = [listed, { ...picked, uploadedAt: today }];
  expect(
    prepareDocUploadPLIData({ ...toAddDocumentFormState(insured), ...answers, documents }),
  ).toStrictEqual({
    ...policy,
    status: 'AWAITING_UPLOAD_REVIEW',
    documents: [
      { ...listed, uploadedAt: expect.any(Date) },
      { fileName: 'b.pdf', fileSizeBytes: 9, reference: 'b', uploadedAt: today },
    ],
  });
});
