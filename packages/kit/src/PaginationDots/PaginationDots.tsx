/*
 * Draws a row of equal dots and colours the one at the active index; the caller owns the index,
 * and the dots don't react to presses.
 */
import { createTessalStyles, createTestIds } from '@bwk/style';
import { View } from 'react-native';

type PaginationDotsProps = { count?: number; activeIndex?: number };

export function PaginationDots({ count = 3, activeIndex = 0 }: PaginationDotsProps) {
  // An index past the end lights the last dot: with 3 dots, index 5 becomes 2. There is no lower
  // bound, so a negative index lights none.
  const active = Math.min(activeIndex, count - 1);

  return (
    <View style={styles.row} testID={PaginationDots.testIds.ROOT}>
      {Array.from({ length: count }, (_, index) => (
        <View
          key={index}
          style={[styles.dot, index === active && styles.activeDot]}
          testID={PaginationDots.testIds.DOT}
        />
      ))}
    </View>
  );
}

PaginationDots.testIds = createTestIds('kernwell-native-pagination-dots', { DOT: 'dot' });

const styles = createTessalStyles(({ palette: { tessal } }) => ({
  row: { flexDirection: 'row', gap: 5 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: tessal.tokenColorLightGrey },
  activeDot: { backgroundColor: tessal.tokenColorPrimaryBlue },
}));
