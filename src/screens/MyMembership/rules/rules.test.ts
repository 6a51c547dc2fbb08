/*
 * Checks the rules for membership plans with tables: what a card says, when a member is on a
 * break, what the sheet and the confirmation say about a change of plan, and how long a request
 * stays pending. Jest makes a test of each row and puts the row's values into the title. The last
 * test covers the filling of tags in a text.
 */
import { subDays } from 'date-fns/subDays';
import { MembershipProductSizes } from '@/schemas';
import { MEMBERSHIP_SWITCH_STRINGS as STRINGS } from '../texts';
import {
  describeSwitch,
  getCardLabels,
  getMembershipSwitchedParagraphs,
  isOnABreak,
  isSwitchPending,
} from './plans';
import { replaceTagsText } from './tags';

const { Approved, Existing, Lite, ORVLLite, ORVLPro, ORVLStandard, Pro, Standard } =
  MembershipProductSizes;

/**
 * Leaving out the flexible flag isn't the same as passing false: Pro with false has a fixed
 * contract, while Lite without the flag has no contract line.
 */
const company = (
  membershipType: MembershipProductSizes,
  membershipFlexible?: boolean,
  membershipLevel = '',
) => ({ membershipType, membershipFlexible, membershipLevel });

// An ORVLPro card reads flexible even when the flag is false. Existing has no contract line even
// when it is true, and an affiliate level decides its plan name.
test.each([
  [company(ORVLPro, false), 'Pro', 'Flexible Contract'],
  [company(Pro, false), 'Pro', '12 month Fixed Contract'],
  [company(Lite, true), 'Lite', 'Flexible Contract'],
  [company(Lite), 'Lite', undefined],
  [company(Existing, true, 'Affiliate Member'), 'Affiliate', undefined],
  [company(Existing, true), 'Brindlewick', undefined],
])('the card of %j', (membership, plan, contract) => {
  expect(getCardLabels(membership)).toEqual({ plan, contract });
});

// One more reason beside 'On Break' is enough to make the answer false.
test.each([
  [company(Lite, true), ['On Break'], true],
  [company(Lite, true), ['On Break', 'Credit Control'], false],
  [company(Lite, false), ['On Break'], false],
  [company(ORVLLite, true), ['On Break'], false],
])('%j with the reasons %j is on a break: %s', (membership, reasons, expected) => {
  expect(isOnABreak(membership, reasons)).toBe(expected);
});

// The rest parameter gathers the last three values of a row. Only the first list item is compared,
// so undefined there stands for an empty list.
test.each([
  [Approved, ORVLLite, 'Upgrading to Lite', 'Half the leads of Standard', STRINGS.UPGRADE],
  [Approved, ORVLStandard, 'Upgrading to Standard', 'Double the leads of Lite', STRINGS.UPGRADE],
  [ORVLLite, ORVLPro, 'Upgrading to Pro', 'Double the leads of Standard', STRINGS.UPGRADE],
  [ORVLPro, ORVLLite, 'Switch to Lite', undefined, STRINGS.DOWNGRADE],
  [ORVLLite, Approved, 'Switch to Approved', undefined, STRINGS.APPROVED],
] as const)('the sheet from %s to %s', (from, to, ...expected) => {
  const { title, listItems, paragraphs } = describeSwitch(from, to);
  expect([title, listItems[0], paragraphs]).toEqual(expected);
});

test.each([
  [ORVLPro, ORVLLite, STRINGS.DOWNGRADE_COMPLETE],
  [ORVLLite, ORVLPro, STRINGS.UPGRADE_COMPLETE],
  [Standard, ORVLLite, STRINGS.UPGRADE_COMPLETE],
  [ORVLPro, Approved, STRINGS.APPROVED_COMPLETE],
  [undefined, ORVLPro, []],
])('the confirmation from %s to %s', (from, to, paragraphs) => {
  expect(getMembershipSwitchedParagraphs({ from, to })).toEqual(paragraphs);
});

// The last day counts: an upgrade is pending on day 3 but not on day 4, a downgrade on day 30 but
// not on day 31. The action is case-sensitive, and a request for the plan the member already has
// isn't pending.
test.each([
  ['Upgrade', 3, ORVLPro, true],
  ['Upgrade', 4, ORVLPro, false],
  ['Downgrade', 30, Approved, true],
  ['Downgrade', 31, Approved, false],
  ['upgrade', 0, ORVLPro, false],
  ['Upgrade', 0, ORVLLite, false],
  ['Upgrade', 0, Existing, false],
  ['Upgrade', 0, undefined, false],
])('"%s" of %i days ago to %s is pending for a Lite member: %s', (action, days, to, expected) => {
  // One instant serves both the subtraction and the check, so that a request exactly 3 days old
  // can't slip past its limit while the test runs.
  const now = new Date();
  const requestedAt = subDays(now, days);
  expect(isSwitchPending({ action, requestedAt, to }, ORVLLite, now)).toBe(expected);
});

test('tags are filled, and one without a value is a fault', () => {
  // Tag names are capitals and underscores, so the lowercase one stays as it is.
  expect(replaceTagsText('{{A}} or {{B_C}}, {{a}}', { A: '1', B_C: '2' })).toBe('1 or 2, {{a}}');
  expect(() => replaceTagsText('{{MEMBERSHIP}}', { MEMBERSHIP: null })).toThrow("'MEMBERSHIP'");
});
