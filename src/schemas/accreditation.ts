import { z } from 'zod';
import { coerceNullishToOptional } from './fieldRules';

/** An accreditation that members can hold. */
export const AccreditationSchema = z.object({
  accreditationId: z.int(),
  name: z.string(),
  requiresApproval: z.boolean(),
  canExpire: z.boolean(),
  logoFilename: coerceNullishToOptional(z.string()),
  isDeleted: coerceNullishToOptional(z.boolean()),
});
export type Accreditation = z.infer<typeof AccreditationSchema>;
