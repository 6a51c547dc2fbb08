/*
 * Covers the slider's reporting through screen reader actions, which need no layout or gestures,
 * and the curves by themselves.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Slider } from './Slider';
import {
  circleValueInterpolator,
  createSliderIntegerRange,
  linearValueInterpolator,
  positionOf,
  quadValueInterpolator,
  quartValueInterpolator,
  sineValueInterpolator,
} from './valueCurves';

test('reports only permitted values, within the bounds', async () => {
  const onChange = jest.fn();
  const slider = (value: number) => (
    <Slider
      minimumValue={0}
      maximumValue={100}
      steps={[0, 10, 50, 100]}
      value={value}
      onChange={onChange}
    />
  );
  const adjust = (actionName: string) =>
    fireEvent(screen.getByRole('slider'), 'accessibilityAction', { nativeEvent: { actionName } });

  // With 4 steps one action moves one step, so 10 goes up to 50 and, as the value passed in hasn't
  // changed, down to 0. At 100 there is no higher step, so nothing is reported.
  await render(slider(10));
  await adjust('increment');
  await adjust('decrement');
  await screen.rerender(slider(100));
  await adjust('increment');
  expect(onChange.mock.calls.flat()).toEqual([50, 0]);
});

test('every curve runs from end to end, and the thumb finds its place on it', () => {
  for (const curve of [
    linearValueInterpolator,
    quadValueInterpolator,
    quartValueInterpolator,
    sineValueInterpolator,
    circleValueInterpolator,
  ]) {
    expect(curve(0)).toBeCloseTo(0);
    expect(curve(1)).toBeCloseTo(1);
    // Going through the curve and back must return the starting position, to about three decimals.
    expect(positionOf(curve(0.3), curve)).toBeCloseTo(0.3, 3);
  }
  // Both ends belong to the range.
  expect(createSliderIntegerRange(3, 6)).toEqual([3, 4, 5, 6]);
});
