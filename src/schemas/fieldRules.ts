import { z } from 'zod';
import { TimestampInstance } from './timestamps';

/** Null and missing both read as absent. */
export function coerceNullishToOptional<S extends z.ZodType>(schema: S) {
  return schema
    .nullish()
    .transform(value => (value ?? undefined) as z.output<S> | undefined)
    .optional();
}

/** Null and missing both take the default. */
export function coerceNullishToDefault<S extends z.ZodType>(schema: S, defaultValue: z.input<S>) {
  return z.preprocess(value => value ?? defaultValue, schema);
}

/** Only a missing field takes the default; null is left to the schema. */
export function defaultWhenMissing<S extends z.ZodType>(
  schema: S,
  defaultValue: Partial<z.input<S>>,
) {
  return (
    z
      .preprocess(value => (value === undefined ? defaultValue : value), schema)
      // Zod leaves a missing key out if the schema is optional, default and all, unless a transform follows.
      .transform(value => value)
  );
}

/** For the compiler: of a map that is read field by field, any field may be absent. */
export const readByField = <S extends z.ZodObject>(schema: S) =>
  schema as z.ZodType as z.ZodType<Partial<z.output<S>>>;

/** A stored text or number that the app doesn't know yet reads as absent, so the document stays readable. */
export function safeNativeEnum<E extends Record<string, string>>(members: E) {
  const known = new Set<unknown>(Object.values(members));
  return z
    .union([z.string(), z.number()])
    .nullish()
    .transform(value => (known.has(value) ? (value as E[keyof E]) : undefined))
    .optional();
}

/** Read by its truth: any text but the empty one, "false" included, is true. */
export const flag = () => z.preprocess(Boolean, z.boolean());

export const timestampToDate = z.unknown().transform((value, context) => {
  if (value instanceof TimestampInstance) return value.toDate();
  context.addIssue({ code: 'custom', message: 'Invalid input: expected a timestamp' });
  return z.NEVER;
});

export const wholeNumber = () => z.int().nonnegative();

export const text = () => coerceNullishToDefault(z.string(), '');
export const optionalText = () => coerceNullishToOptional(z.string());
export const optionalDate = () => coerceNullishToOptional(timestampToDate);
