import { Typography, type TypographyStyleName } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

interface DemoBoxProps extends PropsWithChildren {
  heading?: string;
  headingStyle?: TypographyStyleName;
}

/** One thing to try on the demo page. */
export const DemoBox = ({ heading, headingStyle = 'pageHeader', children }: DemoBoxProps) => (
  <View style={styles.box}>
    {heading && <Typography use={headingStyle}>{heading}</Typography>}
    {children}
  </View>
);

const styles = createTessalStyles(({ palette, spacing }) => ({
  box: {
    gap: spacing(1.5),
    padding: spacing(2),
    borderWidth: 1,
    borderRadius: spacing(1),
    borderColor: palette.tessal.tokenColorLightGrey,
  },
}));
