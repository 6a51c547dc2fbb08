import { z } from 'zod';
import {
  coerceNullishToDefault,
  coerceNullishToOptional,
  flag,
  timestampToDate,
} from './fieldRules';

/** A request to a homeowner for a review; storing it is what sends it. */
export const RequestReviewSchema = z.object({
  dateCreated: timestampToDate,
  email: coerceNullishToOptional(z.string()),
  fullName: coerceNullishToDefault(z.string(), ''),
  id: z.string(),
  phone: coerceNullishToOptional(z.string()),
  /** A reminder has been sent. */
  sent: flag(),
  jobId: coerceNullishToOptional(z.string()),
  categoryId: coerceNullishToOptional(z.number()),
  uniqueName: coerceNullishToOptional(z.string()),
});
export type ReviewRequest = z.infer<typeof RequestReviewSchema>;
