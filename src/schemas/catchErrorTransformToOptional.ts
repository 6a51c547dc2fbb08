import { z } from 'zod';

let report = (_error: unknown): void => {};

/** The listener is called with the parse error of each damaged record. */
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

/**
 * A stored list with its readable records changed. The damaged ones stay, as no form shows them, until a
 * record with the same `key` takes their place.
 */
export function changeReadable<T, Key extends keyof T>(
  schema: z.ZodType<T>,
  key: Key,
  stored: unknown,
  change: (readable: T[]) => Pick<T, Key>[],
) {
  const records: T[] = Array.isArray(stored) ? stored : [];
  const isDamaged = (record: T) => !schema.safeParse(record).success;
  const changed = change(records.filter(record => !isDamaged(record)));
  const isReplaced = (record: T) => changed.some(other => other[key] === record?.[key]);
  return [...records.filter(record => isDamaged(record) && !isReplaced(record)), ...changed];
}

/** A damaged record leaves its list, and the others stay. */
export const readableRecords = <S extends z.ZodType>(schema: S) =>
  z
    .array(catchErrorTransformToOptional(schema))
    .transform(records => records.filter(record => record !== undefined));
