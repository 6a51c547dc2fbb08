/*
 * Checks the rules behind the accreditation screens: status, list line, grouping, form validity,
 * change detection and library search. The cases start from one approved record and override only
 * the fields that matter. One moment, taken when the module loads, serves as the current time
 * wherever a rule asks for it, so dates can't drift between building a case and judging it.
 */
import { addHours } from 'date-fns/addHours';
import {
  type Accreditation,
  AccreditationStatusType,
  type Attachment,
  type CompanyAccreditation,
  CompanyAccreditationMutationType as Mutation,
} from '@/schemas';
import { createLibrarySearch, highlightMatches } from './Create/librarySearch';
import { differsFromRecord, isCreateFormValid, isUpdateFormValid } from './formRules';
import { calculateAccreditationStatus, getStatusLine, toListItems } from './statusRules';

const { Approved, Pending, Rejected } = AccreditationStatusType;
const now = new Date();
const inHours = (hours: number) => addHours(now, hours);
/**
 * Months count from zero, so 4 is May. Local midnight matches the local time that format prints,
 * so the expected days hold in any time zone.
 */
const may = (day: number) => new Date(2024, 4, day);

const gas: Accreditation = {
  accreditationId: 1,
  name: 'Gas engineer registration',
  canExpire: true,
  requiresApproval: true,
};
/**
 * This entry and the next each drop one half of needsExpiryDate, so an expiry date stops counting
 * for both.
 */
const unreviewed = { ...gas, requiresApproval: false };
const lasting = { ...gas, canExpire: false };

const record = (fields: Partial<CompanyAccreditation>): CompanyAccreditation => ({
  accreditationId: 1,
  isDeleted: false,
  status: Approved,
  history: [],
  modifiedDate: may(9),
  ...fields,
});

// The hours around 30 days test the rounding: 30 days and 11 hours round to 30, which is soon,
// while 30 days and 13 hours round to 31, which isn't. A missing status reads as pending, and a
// past date changes neither a pending nor a rejected record.
test.each<[string, Partial<CompanyAccreditation>, Accreditation | undefined]>([
  ['Pending Review', { status: undefined }, gas],
  ['Pending Review', { status: Pending, expiryDate: may(1) }, gas],
  ['Rejected', { status: Rejected, expiryDate: may(1) }, gas],
  ['Expired', { expiryDate: inHours(-1), withFurtherAction: true }, gas],
  ['Expired', { expiryDate: may(1) }, undefined],
  ['Further Action Required', { expiryDate: inHours(5), withFurtherAction: true }, gas],
  ['Expires Soon', { expiryDate: inHours(30 * 24 + 11) }, gas],
  ['Active', { expiryDate: inHours(30 * 24 + 13) }, gas],
  ['Active', { withFurtherAction: true }, gas],
  ['Active', { expiryDate: may(1) }, unreviewed],
  ['Active', { expiryDate: may(1) }, lasting],
])('%s: %j', (status, fields, entry) => {
  expect(calculateAccreditationStatus(record(fields), entry, now)).toBe(status);
});

/** Newest first, as it is read. */
const history = [Mutation.ProofAdded, Mutation.Rejected, Mutation.Rejected, Mutation.Submitted].map(
  (type, index) => ({ type, updatedDate: may(4 - index) }),
);

// The history runs from 4 May down to 1 May. Its newest rejection is on 3 May; without a rejection
// the newest entry gives 4 May, and an empty history leaves the text without a date.
test.each<[string, Partial<CompanyAccreditation>]>([
  ['Active from 2 May 2024', { approvedDate: may(2) }],
  ['Active from 9 May 2024', {}],
  ['Expired 7 May 2024', { expiryDate: may(7) }],
  ['Rejected 3 May 2024', { status: Rejected, history }],
  ['Rejected 4 May 2024', { status: Rejected, history: [history[0]!, history[3]!] }],
  ['Rejected', { status: Rejected }],
  ['Added 1 May 2024', { status: Pending, history }],
  ['Added', { status: Pending }],
])('the list says "%s"', (line, fields) => {
  const held = record(fields);
  expect(getStatusLine(held, calculateAccreditationStatus(held, gas, now))).toBe(line);
});

test('the list puts first what needs the member, and counts records that have no name', () => {
  // The index becomes the id, and 4 is left out of the library below: it counts towards Active (3)
  // but gets no row, so 2 closes the group.
  const records = [{}, { status: Rejected }, {}, { expiryDate: inHours(48) }, {}].map(
    (fields, id) => record({ ...fields, accreditationId: id }),
  );
  const items = toListItems(records, new Map([0, 1, 2, 3].map(id => [id, gas])), now);
  expect(
    items.map(item =>
      item.kind === 'header'
        ? `${item.status} (${item.count})`
        : `${item.record.accreditationId}${item.isLastInGroup ? '.' : ','}`,
    ),
  ).toEqual(['Expires Soon (1)', '3.', 'Rejected (1)', '1.', 'Active (3)', '0,', '2.']);
});

// Creating accepts a past date that an update refuses. An entry without review passes both forms
// with no proof.
test.each<[string, Accreditation, Date | undefined, boolean, create: boolean, update: boolean]>([
  ['no review, no demands', unreviewed, may(1), false, true, true],
  ['no proof', lasting, undefined, false, false, false],
  ['proof', lasting, may(1), true, true, true],
  ['proof without a date', gas, undefined, true, false, false],
  ['proof with a past date', gas, may(1), true, true, false],
  ['proof with a date', gas, inHours(1), true, true, true],
])('valid forms: %s', (_case, entry, expiryDate, hasProof, create, update) => {
  expect(isCreateFormValid(entry, { expiryDate, hasProof })).toBe(create);
  expect(isUpdateFormValid(entry, { expiryDate, hasProof }, now)).toBe(update);
});

test('an update needs a change', () => {
  const proof = [{ reference: 'a' } as Attachment];
  const held = record({ expiryDate: may(1), proof });
  expect(differsFromRecord(gas, held, { expiryDate: may(1), proof })).toBe(false);
  expect(differsFromRecord(gas, held, { expiryDate: may(2), proof })).toBe(true);
  expect(differsFromRecord(gas, held, { expiryDate: may(1), proof: [] })).toBe(true);
  // Neither side has a date or a proof, yet for an entry without review this counts as a change.
  expect(differsFromRecord(unreviewed, record({}), { proof: [] })).toBe(true);
});

test('the search forgives misspelling and leaves withdrawn entries out', () => {
  const search = createLibrarySearch([
    gas,
    { ...gas, name: 'Roofing Guild' },
    { ...gas, name: 'Roofing Union', isDeleted: true },
  ]);
  const labels = (text: string) => search(text).map(({ label }) => label);
  // A single letter lists whatever isn't withdrawn, even without a match, while 'zz' finds
  // nothing.
  expect(labels('x')).toEqual([gas.name, 'Roofing Guild']);
  expect(labels('roof')).toEqual(['**Roof**ing Guild']);
  expect(search('gas enginer').map(({ entry }) => entry)).toEqual([gas]);
  expect(labels('zz')).toEqual([]);
  // Both ends of a range are included: 0 to 3 is 'Roof'. The range 2 to 3 lies inside it and adds
  // no second pair of marks.
  expect(
    highlightMatches('Roofing Guild', [
      [0, 3],
      [2, 3],
      [8, 10],
    ]),
  ).toBe('**Roof**ing **Gui**ld');
});
