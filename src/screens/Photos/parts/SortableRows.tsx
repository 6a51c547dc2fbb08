import { Icon } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Sortable from 'react-native-sortables';
import { ROW_THUMBNAIL, type SortableListProps } from './sortableRow';

/** The library builds every row that it is given: for a full album that would take many seconds. */
const ROWS_AT_A_TIME = 20;

/** Enough to fill the list down to this many points. */
const rowsReaching = (depth: number) =>
  Math.ceil(depth / ROW_THUMBNAIL.height / ROWS_AT_A_TIME) * ROWS_AT_A_TIME;

export function SortableRows<T extends { id: string }>({
  records,
  onReorder,
  renderThumbnail,
  renderTexts,
  rowTestID,
}: SortableListProps<T>) {
  const scroller = useAnimatedRef<Animated.ScrollView>();
  const { bottom } = useSafeAreaInsets();
  const lookAhead = 2 * useWindowDimensions().height;
  const [rowCount, setRowCount] = useState(rowsReaching(lookAhead));
  // Given other rows during a drag, the library would forget where the lifted one is: they wait.
  const [rowsAtLift, setRowsAtLift] = useState<T[]>();
  const rows = rowsAtLift ?? records.slice(0, rowCount);

  function drawFrom(offset: number) {
    const needed = rowsReaching(offset + lookAhead);
    if (needed > rowCount) setRowCount(needed);
  }

  function drop(drawn: T[]) {
    setRowsAtLift(undefined);
    onReorder([...drawn, ...records.filter(({ id }) => !drawn.some(row => row.id === id))]);
  }

  return (
    <Animated.ScrollView
      ref={scroller}
      tabIndex={0}
      onScroll={({ nativeEvent }) => drawFrom(nativeEvent.contentOffset.y)}
      scrollEventThrottle={16}
      contentContainerStyle={{ paddingBottom: bottom }}
    >
      <Sortable.Grid
        columns={1}
        data={rows}
        keyExtractor={({ id }) => id}
        scrollableRef={scroller}
        dragActivationDelay={300}
        activeItemScale={1.06}
        // Without these two the lifted row jumps sideways.
        overDrag="vertical"
        enableActiveItemSnap={false}
        onDragStart={() => setRowsAtLift(rows)}
        onDragEnd={({ data }) => drop(data)}
        renderItem={({ item }) => (
          <View style={styles.row} testID={rowTestID}>
            <View style={styles.thumbnail}>{renderThumbnail(item)}</View>
            <View style={styles.texts}>{renderTexts(item)}</View>
            <Icon name="hamburger" size={24} />
          </View>
        )}
      />
    </Animated.ScrollView>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(2),
    paddingVertical: spacing(1),
    paddingHorizontal: spacing(3),
    borderBottomWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
    userSelect: 'none',
  },
  // A browser would drag the picture out of the row.
  thumbnail: { overflow: 'hidden', borderRadius: 4, pointerEvents: 'none' },
  texts: { flex: 1 },
}));
