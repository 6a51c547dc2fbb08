/*
 * Draws a tab's text centred in one row, with the branded look while that tab is focused. The text
 * keeps its size even when the device's font scale is raised.
 */
import { Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { View } from 'react-native';

interface JobsNavigationLabelProps {
  focused: boolean;
  primaryLabel: string;
}

/** The label of a top tab. */
export const JobsNavigationLabel = ({ focused, primaryLabel }: JobsNavigationLabelProps) => (
  <View style={styles.label}>
    <Typography use="bodyMedium" allowFontScaling={false} isBranded={focused}>
      {primaryLabel}
    </Typography>
  </View>
);

const styles = createTessalStyles(({ spacing }) => ({
  label: { flexDirection: 'row', justifyContent: 'center', marginVertical: spacing(0.5) },
}));
