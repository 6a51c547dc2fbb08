/** How far along the values a thumb stands, by how far along the track it is (both from 0 to 1). */
export type ValueInterpolator = (position: number) => number;

export const linearValueInterpolator: ValueInterpolator = position => position;
export const quadValueInterpolator: ValueInterpolator = position => position ** 2;
export const quartValueInterpolator: ValueInterpolator = position => position ** 4;
export const sineValueInterpolator: ValueInterpolator = position =>
  1 - Math.cos((position * Math.PI) / 2);
export const circleValueInterpolator: ValueInterpolator = position =>
  1 - Math.sqrt(1 - position ** 2);

const HALVINGS = 20;

/** The position at which a rising curve reaches a value. */
export function positionOf(value: number, curve: ValueInterpolator) {
  let low = 0;
  let high = 1;
  for (let halving = 0; halving < HALVINGS; halving++) {
    const middle = (low + high) / 2;
    if (curve(middle) < value) low = middle;
    else high = middle;
  }
  return high;
}

/** Every whole number between two bounds, both included. */
export const createSliderIntegerRange = (minimum: number, maximum: number) =>
  Array.from({ length: Math.max(0, maximum - minimum + 1) }, (_, index) => minimum + index);
