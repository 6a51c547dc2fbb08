import { z } from 'zod';
import { catchErrorTransformToOptional } from './catchErrorTransformToOptional';
import { coerceNullishToOptional, flag, optionalText, text, timestampToDate } from './fieldRules';

/**
 * A request to a homeowner for a review; storing it is what sends it. Damaged fields read as absent:
 * without its request a customer would be asked again.
 */
export const RequestReviewSchema = z.object({
  dateCreated: timestampToDate,
  email: catchErrorTransformToOptional(optionalText()),
  fullName: text().catch(''),
  id: text().catch(''),
  phone: catchErrorTransformToOptional(optionalText()),
  /** A reminder has been sent. */
  sent: flag(),
  jobId: catchErrorTransformToOptional(optionalText()),
  categoryId: catchErrorTransformToOptional(coerceNullishToOptional(z.number())),
  uniqueName: catchErrorTransformToOptional(optionalText()),
});
export type ReviewRequest = z.infer<typeof RequestReviewSchema>;
