import { Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { View } from 'react-native';

const testIds = createTestIds('section-breaker', { LABEL: 'label' });

/** A line across the page, broken in the middle by its label. */
export const SectionBreaker = ({ label }: { label?: string }) => (
  <View style={styles.breaker} testID={testIds.ROOT}>
    <View style={styles.line} />
    {label ? (
      <>
        <Typography use="bodySMSemiBold" isCentred style={styles.label} testID={testIds.LABEL}>
          {label}
        </Typography>
        <View style={styles.line} />
      </>
    ) : null}
  </View>
);

const styles = createTessalStyles(({ palette, spacing }) => ({
  breaker: { flexDirection: 'row', alignItems: 'center', marginVertical: spacing(3) },
  line: { flex: 1, height: 1, backgroundColor: palette.tessal.tokenColorLightGrey },
  label: { width: 230 },
}));
