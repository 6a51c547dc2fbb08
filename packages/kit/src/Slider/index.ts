export { Slider } from './Slider';
export {
  circleValueInterpolator,
  createSliderIntegerRange,
  linearValueInterpolator,
  quadValueInterpolator,
  quartValueInterpolator,
  sineValueInterpolator,
} from './valueCurves';
