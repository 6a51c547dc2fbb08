import { z } from 'zod';
import { coerceNullishToDefault, safeNativeEnum } from './fieldRules';

export enum MembershipProductSizes {
  Existing = 'Existing',
  Lite = 'Lite',
  Standard = 'Standard',
  Pro = 'Pro',
  Approved = 'Approved',
  ORVLLite = 'ORVLLite',
  ORVLStandard = 'ORVLStandard',
  ORVLPro = 'ORVLPro',
}

/** The legacy company record: name and membership. */
export const CompanySchema = z.object({
  id: z.number(),
  tradeId: z.number(),
  name: coerceNullishToDefault(z.string(), ''),
  membershipLevel: coerceNullishToDefault(z.string(), ''),
  membershipType: safeNativeEnum(MembershipProductSizes),
  membershipFlexible: z.boolean(),
});
type StoredCompany = z.infer<typeof CompanySchema>;
/** Where a damaged record lacks a field that must be stored, only the trade id is sure to be there. */
export type Company = Omit<StoredCompany, 'id' | 'membershipFlexible'> & Partial<StoredCompany>;
