/*
 * Renders a list in which each item is a row of two texts: the bullet and a paragraph beside it.
 * The paragraph is put together from segments; plain ones stay strings and styled ones become
 * nested texts, so they flow and wrap as one. Keys are positions, which suits items that hold no
 * state.
 */
import { createTessalStyles, createTestIds } from '@bwk/style';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Typography, type TypographyStyleName } from '../Typography/Typography';

export type BulletSegment = {
  value: string;
  style?: StyleProp<TextStyle>;
  typographyVariant?: TypographyStyleName;
};

type BulletListProps = {
  /** One line an item, made of segments that run on as one paragraph. */
  list: BulletSegment[][];
  listItemStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
};

export function BulletList({ list, listItemStyle, style }: BulletListProps) {
  // The bullet follows the typography of the item's first segment, so it matches the text it
  // stands next to. An item without segments falls back to `bodyRegular` and shows a bullet alone.
  return (
    <View style={style} testID={BulletList.testIds.ROOT}>
      {list.map((segments, index) => (
        <View
          key={index}
          style={[styles.item, listItemStyle]}
          testID={BulletList.testIds.LIST_ITEM}
        >
          <Typography
            useVariant={segments[0]?.typographyVariant ?? 'bodyRegular'}
            style={styles.bullet}
          >
            {'•  '}
          </Typography>
          <Typography style={styles.text}>{segments.map(renderSegment)}</Typography>
        </View>
      ))}
    </View>
  );
}

function renderSegment({ value, style, typographyVariant }: BulletSegment, index: number) {
  // A bare string inherits the paragraph's typography and needs no key. Either a style or a
  // variant is enough to get an element of its own.
  if (!style && !typographyVariant) return value;
  return (
    <Typography
      key={index}
      useVariant={typographyVariant}
      style={style}
      testID={BulletList.testIds.EMPHASIZED_TEXT}
    >
      {value}
    </Typography>
  );
}

BulletList.testIds = createTestIds('kernwell-native-bullet-list', {
  LIST_ITEM: 'item',
  EMPHASIZED_TEXT: 'emphasized-text',
});

/**
 * The text may shrink but the bullet may not, so long lines wrap beside the bullet instead of
 * under it.
 */
const styles = createTessalStyles(({ spacing }) => ({
  item: { flexDirection: 'row', marginBottom: spacing(1) },
  bullet: { flexShrink: 0 },
  text: { flexShrink: 1 },
}));
