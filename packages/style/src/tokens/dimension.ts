/** A length in layout points; `number` is the field to read. */
export type DimensionToken = {
  readonly original: string;
  readonly number: number;
  readonly decimal: number;
  readonly scale: number;
};

export const dimension = (length: number): DimensionToken => ({
  original: `${length}px`,
  number: length,
  decimal: length / 100,
  scale: length * 16,
});
