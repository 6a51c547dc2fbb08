/*
 * Renders underlined, pressable text with the link role. Caller props are spread last and can
 * replace the role or the font scaling cap of 2, while a caller's style merges over the link's.
 */
import { PressableText } from '@bwk/kit/Pressable';
import { createTessalStyles } from '@bwk/style';
import type { TextProps } from 'react-native';

/** A link inside running text, whose size it takes. */
export const InlineLink = ({ style, ...text }: TextProps) => (
  <PressableText role="link" maxFontSizeMultiplier={2} style={[styles.link, style]} {...text} />
);

const styles = createTessalStyles(({ palette }) => ({
  link: {
    fontFamily: 'openSans_semi-bold',
    color: palette.system.tokenLegacyColorTextLinkDefault,
    textDecorationLine: 'underline',
  },
}));
