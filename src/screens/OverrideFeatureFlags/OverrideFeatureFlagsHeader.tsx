/*
 * Introduces the list of flags with two paragraphs. The bold text is nested in the second one to
 * flow in the same line, and any space between the two must come from the texts.
 */
import { Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { View } from 'react-native';
import { OVERRIDE_FEATURE_FLAGS } from './texts';

export const OverrideFeatureFlagsHeader = () => (
  <View style={styles.header}>
    <Typography>{OVERRIDE_FEATURE_FLAGS.INTRODUCTION}</Typography>
    <Typography>
      <Typography use="bodyBold">{OVERRIDE_FEATURE_FLAGS.DESCRIPTION_BOLD}</Typography>
      {OVERRIDE_FEATURE_FLAGS.DESCRIPTION_REGULAR}
    </Typography>
  </View>
);

const styles = createTessalStyles(({ spacing }) => ({
  header: { gap: spacing(2), paddingVertical: spacing(2) },
}));
