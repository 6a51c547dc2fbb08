/** A piecewise-linear function through the given points, clamped at both ends. */
export function interpolate(inputRange: readonly number[], outputRange: readonly number[]) {
  if (inputRange.length !== outputRange.length) {
    throw new Error('Input range and output range must have the same length.');
  }
  if (inputRange.some((input, index) => index > 0 && input < inputRange[index - 1]!)) {
    throw new Error('Input range is not ascending order');
  }
  const points = inputRange.map((input, index) => ({ input, output: outputRange[index]! }));
  const first = points[0]!;
  const last = points[points.length - 1]!;

  return (x: number): number => {
    if (x <= first.input) return first.output;
    if (x >= last.input) return last.output;
    const index = points.findIndex((point, place) => place > 0 && point.input >= x);
    const before = points[index - 1]!;
    const after = points[index]!;
    const t = (x - before.input) / (after.input - before.input);
    return (1 - t) * before.output + t * after.output;
  };
}
