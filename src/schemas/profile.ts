import { z } from 'zod';
import { coerceNullishToDefault, timestampToDate } from './fieldRules';

export const ProfileSchema = z.object({
  companyId: z.number(),
  profileDescription: coerceNullishToDefault(z.string(), ''),
  profileDescriptionLastFetchedAt: timestampToDate.nullish(),
  profileDescriptionLastSaved: timestampToDate.nullish(),
  tradeId: z.number(),
});
export type Profile = z.infer<typeof ProfileSchema>;
