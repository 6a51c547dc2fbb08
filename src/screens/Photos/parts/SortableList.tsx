import { Icon } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Sortable from 'react-native-sortables';

export const ROW_THUMBNAIL = { width: 100, height: 100 };

interface SortableListProps<T> {
  records: T[];
  onReorder: (records: T[]) => void;
  renderThumbnail: (record: T) => ReactNode;
  renderTexts: (record: T) => ReactNode;
  rowTestID: string;
}

/** Rows that a long press lifts, to be dragged into a new order. */
export function SortableList<T extends { id: string }>({
  records,
  onReorder,
  renderThumbnail,
  renderTexts,
  rowTestID,
}: SortableListProps<T>) {
  const scroller = useAnimatedRef<Animated.ScrollView>();
  const { bottom } = useSafeAreaInsets();

  return (
    <Animated.ScrollView
      ref={scroller}
      tabIndex={0}
      contentContainerStyle={{ paddingBottom: bottom }}
    >
      <Sortable.Grid
        columns={1}
        data={records}
        keyExtractor={({ id }) => id}
        scrollableRef={scroller}
        dragActivationDelay={300}
        activeItemScale={1.06}
        // Without these two the lifted row jumps sideways.
        overDrag="vertical"
        enableActiveItemSnap={false}
        onDragEnd={({ data }) => onReorder(data)}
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
