/*
 * Decides from a company's membership level and plan whether it gets the availability page and the
 * search categories. Both gates build on the same two checks, but a missing company opens the
 * first and closes the second.
 */
import { MEMBERSHIP_LEVEL_TYPE } from '@/config';
import { MembershipProductSizes } from '@/schemas';

interface Membership {
  membershipLevel?: string | null;
  membershipType?: MembershipProductSizes | null;
}

const LEAD_PLANS: MembershipProductSizes[] = [
  MembershipProductSizes.ORVLLite,
  MembershipProductSizes.ORVLStandard,
  MembershipProductSizes.ORVLPro,
];

const isAffiliate = (company: Membership) =>
  company.membershipLevel === MEMBERSHIP_LEVEL_TYPE.AFFILIATE_MEMBER;

const isApproved = (company: Membership) =>
  company.membershipType === MembershipProductSizes.Approved;

export const canViewAvailabilityPage = (company?: Membership | null) =>
  !company || !(isAffiliate(company) || isApproved(company));

export function useIsSearchCategoriesEnabled(company?: Membership | null) {
  if (!company?.membershipType || isApproved(company)) return false;
  // A lead plan opens this even to an affiliate; any other plan that gets here needs a level other
  // than affiliate.
  return LEAD_PLANS.includes(company.membershipType) || !isAffiliate(company);
}
