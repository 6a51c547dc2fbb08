import { Platform, StyleSheet, type ViewStyle } from 'react-native';
import { brand } from './tokens/brand';
import { system } from './tokens/system';
import { tessal } from './tokens/tessal';
import { tessalV3 } from './tokens/tessalV3';
import { typography } from './tokens/typography';
import { typographyV2 } from './tokens/typographyV2';

const SPACING_UNIT = 8;

export const palette = { brand, system, tessal, tessalV3 } as const;

type Length = number | string;

export const breakpoints = {
  min: (width: Length) => `@media (min-width: ${width})`,
  max: (width: Length) => `@media (max-width: ${width})`,
  between: (low: Length, high: Length) => `@media (min-width: ${low}) and (max-width: ${high})`,
} as const;

/** Multiples of the spacing unit: one value gives a number, several give a list. */
export function spacing(value: number): number;
export function spacing(...values: number[]): number[];
export function spacing(...values: number[]): number | number[] {
  if (values.length > 4) {
    throw new Error('Too many values provided to spacing utility.');
  }
  const lengths = values.map(value => value * SPACING_UNIT);
  return lengths.length === 1 ? lengths[0]! : lengths;
}

export const themeObject = { palette, breakpoints, spacing, typography, typographyV2 } as const;

export type Theme = typeof themeObject;

export const injectThemeVars = <T>(fromTheme: (theme: Theme) => T): T => fromTheme(themeObject);

/** Makes a style sheet from the theme. Call it once, when the file loads. */
export const createTessalStyles = <T extends StyleSheet.NamedStyles<T>>(
  stylesOf: (theme: Theme) => T & StyleSheet.NamedStyles<T>,
): T => StyleSheet.create(stylesOf(themeObject));

/** The horizontal margin that trims the space built into an icon of this size. */
export const adjustTessalIconMargins = (size: number) => -size / 8;

/**
 * For a box with something beside it that is out of view. Where that is merely hidden, a browser
 * still scrolls to it: for a focus or a search in the page.
 */
export const clipped = {
  overflow: Platform.OS === 'web' ? ('clip' as never) : 'hidden',
} satisfies ViewStyle;
