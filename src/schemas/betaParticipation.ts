import { z } from 'zod';
import { timestampToDate } from './fieldRules';

export const BetaParticipationSchema = z.object({
  companyId: z.number(),
  dateCreated: timestampToDate,
});
export type BetaParticipation = z.infer<typeof BetaParticipationSchema>;
