import { MembershipProductSizes } from '@/schemas';

const MEMBERSHIP_TITLE = new Map<string | null | undefined, string>([
  [MembershipProductSizes.Approved, 'Approved'],
  [MembershipProductSizes.Lite, 'Lite'],
  [MembershipProductSizes.Standard, 'Standard'],
  [MembershipProductSizes.Pro, 'Pro'],
  [MembershipProductSizes.ORVLLite, 'Lite'],
  [MembershipProductSizes.ORVLStandard, 'Standard'],
  [MembershipProductSizes.ORVLPro, 'Pro'],
]);

/** What members call their plan. The plans from before the tiers have no name. */
export const getMembershipTitle = (membershipType?: string | null) =>
  MEMBERSHIP_TITLE.get(membershipType) ?? null;
