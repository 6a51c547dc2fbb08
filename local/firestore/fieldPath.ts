/*
 * Parses field paths and uses them to read, change or select parts of nested typed values. Inputs
 * are left unchanged, but copies share their untouched parts, so results must not be altered in
 * place.
 */
import { invalidArgument } from './rpcError';
import type { Value, ValueMap } from './values';

/** Splits "a.b.`2024-01-01`" into its names. */
export function parseFieldPath(path: unknown): string[] {
  const names: string[] = [];
  // The sticky flag makes each match start exactly where the last one ended. "a..b" therefore
  // fails at the second dot, and "a." fails because a name must follow.
  const pattern = /(?:`((?:[^`\\]|\\.)+)`|([^`.\\]+))(\.|$)/y;
  let isOpen = true;
  while (isOpen) {
    const match = typeof path === 'string' ? pattern.exec(path) : null;
    if (!match) throw invalidArgument(`Invalid field path: ${path}`);
    names.push(match[1]?.replace(/\\(.)/g, '$1') ?? match[2]!);
    isOpen = match[3] === '.';
  }
  return names;
}

export function getField(fields: ValueMap, [name, ...rest]: readonly string[]): Value | undefined {
  const value = Object.hasOwn(fields, name!) ? fields[name!] : undefined;
  if (rest.length === 0 || !value) return value;
  // Only maps are entered; a path through any other value finds nothing.
  return value.mapValue && getField(value.mapValue.fields ?? {}, rest);
}

/** A copy with one field changed, or removed when there is no value; the rest is shared. */
export function withField(
  fields: ValueMap,
  [name, ...rest]: readonly string[],
  value: Value | undefined,
): ValueMap {
  if (rest.length > 0) {
    const inner = getField(fields, [name!])?.mapValue;
    // Removing a field below a missing map must not create that map.
    if (!inner && !value) return fields;
    return {
      ...fields,
      [name!]: { mapValue: { fields: withField(inner?.fields ?? {}, rest, value) } },
    };
  }
  if (value) return { ...fields, [name!]: value };
  const { [name!]: _removed, ...others } = fields;
  return others;
}

/** Only the named fields. */
export function pickFields(fields: ValueMap, paths: readonly string[][]): ValueMap {
  return paths.reduce<ValueMap>((picked, path) => {
    const value = getField(fields, path);
    return value ? withField(picked, path, value) : picked;
  }, {});
}
