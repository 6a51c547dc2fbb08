/*
 * Draws a muted, centred text inside a dashed frame; the caller picks the type style through
 * `use`, while spacing and colour stay fixed here.
 */
import { Typography, type TypographyStyleName } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { View } from 'react-native';

/** Holds the place of something that isn't there yet. */
export const DashedBox = ({ text, use }: { text: string; use: TypographyStyleName }) => (
  <View style={styles.box}>
    <Typography use={use} isMuted isCentred>
      {text}
    </Typography>
  </View>
);

/**
 * The margins belong to the box itself, so a parent that adds its own gap widens the space.
 */
const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  box: {
    marginVertical: spacing(2),
    marginHorizontal: spacing(3),
    padding: spacing(3),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: spacing(1),
    borderColor: tessal.tokenColorBlueGrey,
  },
}));
