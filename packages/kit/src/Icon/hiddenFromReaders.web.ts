/*
 * Hides glyphs from screen readers in a browser, through an ARIA attribute.
 */
import type { TextProps } from 'react-native';

export const hiddenFromReaders: TextProps = { 'aria-hidden': true };
