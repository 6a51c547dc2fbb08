/*
 * Shows one lab feature as a name, a description and a switch. It keeps no state: a press hands
 * the feature's key to the parent, and the opt-in status shown is the one the parent passes down.
 */
import { ToggleSwitch, Typography } from '@bwk/kit';
import { createTessalStyles, getTestID } from '@bwk/style';
import { memo } from 'react';
import { View } from 'react-native';
import type { LabFeatureConfig } from '@/state';

interface FeatureToggleProps {
  labFeature?: LabFeatureConfig;
  /**
   * Gets the key but not the wanted value, so the receiver has to work out the new state.
   */
  onToggle: (key: string) => void;
}

/**
 * The memo helps only while the parent passes the same onToggle function on each render.
 */
export const FeatureToggle = memo(function FeatureToggle({
  labFeature,
  onToggle,
}: FeatureToggleProps) {
  if (!labFeature) return null;
  const { key, friendlyName, description, optInStatus } = labFeature;

  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Typography use="bodyBold">{friendlyName}</Typography>
        <Typography use="bodySmall">{description}</Typography>
      </View>
      <ToggleSwitch
        isChecked={optInStatus}
        onToggle={() => onToggle(key)}
        accessibilityLabel={friendlyName}
        testID={getTestID(`TEST_TOGGLE-${key}`)}
      />
    </View>
  );
});

const styles = createTessalStyles(({ spacing }) => ({
  row: { flexDirection: 'row', alignItems: 'center', marginVertical: spacing(2) },
  texts: { flex: 1, marginRight: spacing(2) },
}));
