import { z } from 'zod';
import { captureException } from '@/services/telemetry';

/** A damaged record is reported and reads as absent, so that it doesn't cost the whole document. */
export function catchErrorTransformToOptional<S extends z.ZodType>(schema: S) {
  return z
    .unknown()
    .transform((value): z.output<S> | undefined => {
      const result = schema.safeParse(value);
      if (result.success) return result.data;
      captureException(result.error, { tags: { method: 'catchErrorTransformToOptional' } });
      return undefined;
    })
    .optional();
}
