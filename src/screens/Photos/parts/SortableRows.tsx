import { Icon } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Sortable from 'react-native-sortables';
import { idsOf, mergeOrder } from '../rules/lists';
import { ROW_THUMBNAIL, type SortableListProps } from './sortableRow';

/** The library builds every row that it is given: for a full album that would take many seconds. */
const ROWS_AT_A_TIME = 20;

/** Enough to fill the list down to this many points. */
const rowsReaching = (depth: number) =>
  Math.ceil(depth / ROW_THUMBNAIL.height / ROWS_AT_A_TIME) * ROWS_AT_A_TIME;

const MOVES = [
  { name: 'up', label: 'Move up' },
  { name: 'down', label: 'Move down' },
];

/** How far a row moves, by the name of a screen reader's action or of a key. */
const STEPS: Record<string, number> = { up: -1, down: 1, ArrowUp: -1, ArrowDown: 1 };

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
  // The library starts from the order that it was given whenever further rows come, also in a drag.
  const draggedOrder = useRef<string[]>([]);

  function drawFrom(offset: number) {
    const needed = rowsReaching(offset + lookAhead);
    if (needed > rowCount) setRowCount(needed);
  }

  /** Moves a row for members who can't drag it. */
  function move(id: string, step = 0) {
    const ids = idsOf(records);
    const from = ids.indexOf(id);
    const neighbour = ids[from + step];
    if (!neighbour) return;
    // Keys come faster than the list scrolls.
    drawFrom((from + step) * ROW_THUMBNAIL.height);
    onReorder(ids.with(from, neighbour).with(from + step, id));
  }

  return (
    <Animated.ScrollView
      ref={scroller}
      onScroll={({ nativeEvent }) => drawFrom(nativeEvent.contentOffset.y)}
      scrollEventThrottle={16}
      contentContainerStyle={{ paddingBottom: bottom }}
    >
      <Sortable.Grid
        columns={1}
        data={records.slice(0, rowCount)}
        keyExtractor={({ id }) => id}
        scrollableRef={scroller}
        dragActivationDelay={300}
        activeItemScale={1.06}
        // Without these two the lifted row jumps sideways.
        overDrag="vertical"
        enableActiveItemSnap={false}
        onDragStart={({ indexToKey }) => {
          draggedOrder.current = indexToKey;
        }}
        onOrderChange={({ indexToKey }) => {
          draggedOrder.current = indexToKey;
        }}
        onDragEnd={() => onReorder(mergeOrder(draggedOrder.current, idsOf(records)))}
        renderItem={({ item }) => (
          <View
            accessible
            tabIndex={0}
            accessibilityActions={MOVES}
            onAccessibilityAction={({ nativeEvent }) =>
              move(item.id, STEPS[nativeEvent.actionName])
            }
            onKeyDown={event => {
              const step = STEPS[event.nativeEvent.key];
              if (!step) return;
              event.preventDefault();
              event.currentTarget.scrollIntoView({ block: 'center' });
              move(item.id, step);
            }}
            style={styles.row}
            testID={rowTestID}
          >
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
