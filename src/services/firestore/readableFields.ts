import type { z } from 'zod';

// biome-ignore lint/suspicious/noExplicitAny: how a schema is built has no common type
type Definition = any;

/** The definition of the map, list or value beneath "optional", defaults and the like. */
function definitionOf(schema: z.ZodType): Definition {
  const { def }: Definition = schema;
  if (def.type !== 'pipe') return def.innerType ? definitionOf(def.innerType) : def;
  return definitionOf(def.in.def.type === 'transform' ? def.out : def.in);
}

export const isMap = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * What can be read of a value that doesn't fit its schema: of a map its readable fields, of a list its
 * readable entries. A damaged field keeps what was `known` of it, or else reads as if it were missing.
 */
export function readableFields(schema: z.ZodType, stored: unknown, known?: unknown): unknown {
  const { type, shape, element } = definitionOf(schema);
  if (type === 'object' && isMap(stored)) {
    const before = isMap(known) ? known : {};
    const fields = Object.entries<z.ZodType>(shape).map(([name, field]) => {
      const { success, data } = field.safeParse(stored[name]);
      return [name, success ? data : readableFields(field, stored[name], before[name])];
    });
    return Object.fromEntries(fields.filter(([, value]) => value !== undefined));
  }
  if (type === 'array' && Array.isArray(stored)) {
    return stored.map(entry => element.safeParse(entry).data).filter(entry => entry !== undefined);
  }
  return known ?? schema.safeParse(undefined).data;
}
