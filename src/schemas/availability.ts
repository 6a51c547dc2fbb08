import { z } from 'zod';
import { coerceNullishToDefault, timestampToDate } from './fieldRules';

export const AvailabilitySchema = z.object({
  companyId: z.number(),
  lastFetchedAt: timestampToDate.nullish(),
  reasons: coerceNullishToDefault(z.array(z.string()), []),
  tradeAvailable: z.boolean(),
  tradeId: z.number(),
});
export type Availability = z.infer<typeof AvailabilitySchema>;
