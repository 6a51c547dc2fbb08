/*
 * Checks a company's availability for subcontracting: the company number must be above 0, and
 * available is false when missing or null.
 */
import { z } from 'zod';
import { coerceNullishToDefault, timestampToDate, wholeNumber } from './fieldRules';

export const SubcontractingSchema = z.object({
  companyId: z.int().positive(),
  available: coerceNullishToDefault(z.boolean(), false),
  dailyRate: wholeNumber(),
  dateCreated: timestampToDate.nullish(),
  dateModified: timestampToDate.nullish(),
});
export type Subcontracting = z.infer<typeof SubcontractingSchema>;
