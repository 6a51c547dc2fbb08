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
export type Company = z.infer<typeof CompanySchema>;
