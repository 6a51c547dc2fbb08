/**
 * Only a count of exactly 1 takes the singular; 0 takes the plural.
 */
export const pluralise = (count: number, one: string, many = `${one}s`) =>
  count === 1 ? one : many;

/** "1 lead", "0 leads". */
export const counted = (count: number, one: string, many?: string) =>
  `${count} ${pluralise(count, one, many)}`;
