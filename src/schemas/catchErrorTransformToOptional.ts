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

/** A damaged record leaves its list, and the others stay. */
export const readableRecords = <S extends z.ZodType>(schema: S) =>
  z
    .array(catchErrorTransformToOptional(schema))
    .transform(records => records.filter(record => record !== undefined));
