/*
 * Draws a glyph of the icon font as text, at a size that ignores the user's font scale. The name
 * is looked up in glyphs for its code point.
 */
import { createTessalStyles } from '@bwk/style';
import { type StyleProp, Text, type TextStyle } from 'react-native';
import { glyphs, type IconName } from './glyphs';
import { hiddenFromReaders } from './hiddenFromReaders';

export type { IconName };

export type IconProps = {
  name: IconName;
  size?: number;
  /** Without it, a `color` of `style` colours the glyph. */
  color?: string;
  style?: StyleProp<TextStyle>;
  testID?: string;
  isDisabled?: boolean;
  width?: number;
  height?: number;
};

const DEFAULT_SIZE = 24;

export function Icon({
  name,
  width,
  height,
  color,
  style,
  testID,
  isDisabled,
  ...props
}: IconProps) {
  // The first one given counts: width 30 with height 20 draws at 30. A size of 0 is kept, as only
  // null and undefined fall through.
  const size = props.size ?? width ?? height ?? DEFAULT_SIZE;

  // The order of styles decides the colour: the default grey, then style, then color, and disabled
  // over them all.
  return (
    <Text
      {...hiddenFromReaders}
      testID={testID}
      allowFontScaling={false}
      selectable={false}
      style={[
        styles.glyph,
        { fontSize: size, lineHeight: size },
        style,
        color !== undefined && { color },
        isDisabled && styles.disabled,
      ]}
    >
      {String.fromCodePoint(glyphs[name])}
    </Text>
  );
}

const styles = createTessalStyles(({ palette: { tessal, system } }) => ({
  glyph: { fontFamily: 'Icons', color: tessal.tokenColorDarkGrey, textAlign: 'center' },
  disabled: { color: system.tokenLegacyColorTextDisabled },
}));
