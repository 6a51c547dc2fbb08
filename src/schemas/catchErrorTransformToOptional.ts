import { z } from 'zod';

let report = (_error: unknown): void => {};

/** Whoever reads documents hears of their damaged records here. */
export function onDamagedRecord(listener: typeof report) {
  report = listener;
}

/** A damaged record is reported and reads as absent, so that it doesn't cost the whole document. */
export function catchErrorTransformToOptional<S extends z.ZodType>(schema: S) {
  return z
    .unknown()
    .transform((value): z.output<S> | undefined => {
      const result = schema.safeParse(value);
      if (result.success) return result.data;
      report(result.error);
      return undefined;
    })
    .optional();
}
