import type { TextProps } from 'react-native';

/** A glyph is a picture: screen readers pass over it. */
export const hiddenFromReaders: TextProps = { accessible: false, importantForAccessibility: 'no' };
