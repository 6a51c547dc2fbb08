import { createTessalStyles } from '@bwk/style';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

const NAME_SIZE = 32 / 38;

interface BrindlewickLogoProps {
  /** The name takes its size from the height. */
  height?: number;
  style?: StyleProp<ViewStyle>;
}

export function BrindlewickLogo({ height = 38, style }: BrindlewickLogoProps) {
  return (
    <View accessible role="img" accessibilityLabel="Brindlewick logo" style={[styles.logo, style]}>
      <Svg viewBox="0 0 38 38" width={height} height={height}>
        <Path fill="#0058A2" d="M19 1L37 15V33C37 35.2 35.2 37 33 37H5C2.8 37 1 35.2 1 33V15Z" />
        <Path
          fill="#F6C445"
          d="M19 12C23 16 26 19 26 24C26 28.4 23 31 19 31C15 31 12 28.4 12 24C12 19 15 16 19 12Z"
        />
        <Path
          fill="#FFFFFF"
          d="M19 20C21 22 22.5 23.6 22.5 26C22.5 28.2 21 29.4 19 29.4C17 29.4 15.5 28.2 15.5 26C15.5 23.6 17 22 19 20Z"
        />
      </Svg>
      <Text
        allowFontScaling={false}
        style={[styles.name, { fontSize: height * NAME_SIZE, lineHeight: height }]}
      >
        Brindlewick
      </Text>
    </View>
  );
}

const styles = createTessalStyles(({ palette, spacing }) => ({
  logo: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing(1) },
  name: {
    fontFamily: 'openSans_bold',
    letterSpacing: -0.5,
    color: palette.tessal.tokenColorPrimaryBlue,
  },
}));
