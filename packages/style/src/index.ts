export {
  alpha,
  blend,
  type ColorTuple,
  darken,
  getColorTuple,
  hexToColorTuple,
  lighten,
  rgbaToColorTuple,
  rgbToColorTuple,
  toHex,
  toRgb,
  toRgba,
} from './colors';
export { interpolate } from './interpolate';
export { isTruthy } from './isTruthy';
export {
  useDesktopMediaQuery,
  useLargeDesktopMediaQuery,
  useMediaQuery,
  useMobileLargeScreenMediaQuery,
  useMobileMediaQuery,
  useMobileSmallScreenMediaQuery,
  useTabletMediaQuery,
  useXLargeDesktopMediaQuery,
  type WindowBounds,
} from './mediaQueries';
export { createTestIds, getTestID, type TestIds } from './testIds';
export {
  adjustTessalIconMargins,
  breakpoints,
  clipped,
  createTessalStyles,
  injectThemeVars,
  palette,
  spacing,
  type Theme,
  themeObject,
} from './theme';
export { stripTokens, type TextToken, tokeniseText } from './tokeniseText';
export { brand } from './tokens/brand';
export type { DimensionToken } from './tokens/dimension';
export { system } from './tokens/system';
export { tessal } from './tokens/tessal';
export { tessalV3 } from './tokens/tessalV3';
export { typography } from './tokens/typography';
export { typographyV2 } from './tokens/typographyV2';
