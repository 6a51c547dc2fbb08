/*
 * Draws a ring, with a dot inside it while `isChecked` is true. It keeps no state and takes no
 * presses: both are left to whoever renders it.
 */
import { createTessalStyles, createTestIds } from '@bwk/style';
import { View } from 'react-native';

const testIds = createTestIds('kernwell-native-radio', { INNER: 'inner' });

/** The round mark of a choice. */
export function Radio({
  isChecked,
  testID = testIds.ROOT,
}: {
  isChecked: boolean;
  testID?: string;
}) {
  return (
    <View testID={testID} style={[styles.ring, isChecked && styles.ringChecked]}>
      {isChecked && <View testID={testIds.INNER} style={styles.dot} />}
    </View>
  );
}

Radio.testIds = testIds;

/**
 * Each radius is half the width, 8 of 16 and 4 of 8, which makes both shapes circles: change them
 * together.
 */
const styles = createTessalStyles(({ palette: { tessal } }) => ({
  ring: {
    width: 16,
    height: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: tessal.tokenColorBlueGrey,
    alignItems: 'center',
    justifyContent: 'center',
  },
  ringChecked: { borderColor: tessal.tokenColorPrimaryBlue },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: tessal.tokenColorPrimaryBlue },
}));
