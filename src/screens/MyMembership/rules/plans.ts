import { addDays } from 'date-fns/addDays';
import { getMembershipTitle } from '@/components';
import { MEMBERSHIP_LEVEL_TYPE, TEL_MEMBERSHIP_EXP, TEL_RETENTION } from '@/config';
import { type Company, type MembershipSwitch, MembershipProductSizes as Plan } from '@/schemas';
import { BENEFITS, MEMBERSHIP_SWITCH_STRINGS as STRINGS } from '../texts';

/** The plans between which members may switch in the app, the lowest first. */
const ORDERED_ORVL_MEMBERSHIPS = [
  Plan.Approved,
  Plan.ORVLLite,
  Plan.ORVLStandard,
  Plan.ORVLPro,
] as const;
export type SwitchablePlan = (typeof ORDERED_ORVL_MEMBERSHIPS)[number];

/** The older plans of the same names. */
const LSP_MEMBERS: (Plan | undefined)[] = [Plan.Lite, Plan.Standard, Plan.Pro];

const DAYS_CONFIRMED = new Map([
  ['Upgrade', 4],
  ['Downgrade', 31],
]);

type Membership = Pick<Company, 'membershipType' | 'membershipFlexible' | 'membershipLevel'>;

/** -1, below them all, for a plan that isn't one of them. */
const rankOf = (plan?: Plan) => ORDERED_ORVL_MEMBERSHIPS.indexOf(plan as SwitchablePlan);

export const isSwitchable = (plan?: Plan): plan is SwitchablePlan => rankOf(plan) >= 0;

export const isUpgrade = (from: Plan, to: Plan) => rankOf(to) > rankOf(from);

export const isFlexibleOlderPlan = ({ membershipType, membershipFlexible }: Membership) =>
  LSP_MEMBERS.includes(membershipType) && !!membershipFlexible;

/** `reasons` say why the business is kept out of searches. */
export const isOnABreak = (company: Membership, reasons: string[] = []) =>
  isFlexibleOlderPlan(company) &&
  reasons.includes('On Break') &&
  !reasons.includes('Credit Control');

export function getCardLabels({ membershipType, membershipFlexible, membershipLevel }: Membership) {
  if (membershipType === Plan.Existing) {
    const isAffiliate = membershipLevel === MEMBERSHIP_LEVEL_TYPE.AFFILIATE_MEMBER;
    return { plan: isAffiliate ? 'Affiliate' : 'Brindlewick' };
  }
  const plan = getMembershipTitle(membershipType);
  const isFlexible = isSwitchable(membershipType) || membershipFlexible;
  if (isFlexible === undefined) return { plan };
  return { plan, contract: `${isFlexible ? 'Flexible' : '12 month Fixed'} Contract` };
}

const getMembershipBelowSelected = (plan: Plan) =>
  ORDERED_ORVL_MEMBERSHIPS[rankOf(plan) - 1] ?? Plan.Approved;

export function getBenefits(plan: SwitchablePlan) {
  if (plan === Plan.Approved)
    return ['Endorsed by Brindlewick', 'Showcase your work on your profile'];
  const below = getMembershipTitle(getMembershipBelowSelected(plan));
  const leads = plan === Plan.ORVLLite ? BENEFITS.HALF_OF_STANDARD : `Double the leads of ${below}`;
  return [leads, BENEFITS.ALL_OF_APPROVED];
}

/** What the member reads before asking for a switch. */
export function describeSwitch(from: SwitchablePlan, to: SwitchablePlan) {
  const name = getMembershipTitle(to);
  if (isUpgrade(from, to)) {
    return {
      title: `Upgrading to ${name}`,
      listItems: getBenefits(to),
      paragraphs: STRINGS.UPGRADE,
    };
  }
  const paragraphs = to === Plan.Approved ? STRINGS.APPROVED : STRINGS.DOWNGRADE;
  return { title: `Switch to ${name}`, listItems: [], paragraphs };
}

/** What the member reads afterwards. */
export function getMembershipSwitchedParagraphs({
  from,
  to,
}: Pick<MembershipSwitch, 'from' | 'to'>) {
  if (!from || !to) return [];
  if (to === Plan.Approved) return STRINGS.APPROVED_COMPLETE;
  return rankOf(to) < rankOf(from) ? STRINGS.DOWNGRADE_COMPLETE : STRINGS.UPGRADE_COMPLETE;
}

export const getMembershipSwitchPhoneNumber = (to?: Plan) =>
  to === Plan.Approved ? TEL_RETENTION : TEL_MEMBERSHIP_EXP;

/** Whether a request is recent, names a plan, and hasn't taken effect yet. */
export function isSwitchPending(
  { action, requestedAt, to }: Pick<MembershipSwitch, 'action' | 'requestedAt' | 'to'>,
  currentPlan: Plan,
  now: Date,
) {
  const days = DAYS_CONFIRMED.get(action);
  if (!days || to === currentPlan || !getMembershipTitle(to)) return false;
  return now < addDays(requestedAt, days);
}
