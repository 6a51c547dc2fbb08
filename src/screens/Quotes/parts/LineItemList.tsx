/*
 * Lists the lines of a quote with their amounts, either to look at or to edit. One optional
 * callback decides which: with it, the lines can be pressed and a row for adding a line follows
 * them. Without it, the same lines appear disabled and the adding row is missing.
 */
import { Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { Pressable, View } from 'react-native';
import { amountFormatter, IconInput, Separator } from '@/components';
import type { LineItem as Item } from '@/schemas';
import { vatFormatter } from '../rules/formats';
import { lineItemCopy as copy } from '../texts';
import { Section } from './Section';

interface LineItemListProps {
  /**
   * Shown in the given order. An empty list leaves only the heading and, when editing, the row for
   * adding.
   */
  lineItems: Item[];
  /** Gets the pressed line, or nothing for a new one. Without it the lines are only shown. */
  onOpen?: (item?: Item) => void;
}

const testIds = createTestIds('line-item-list', { ITEM: 'item', ADD_BUTTON: 'add-item-button' });

/**
 * Each line hands over its own item. The adding row calls onOpen with nothing, rather than passing
 * the press event on as if it were an item.
 */
export const LineItemList = ({ lineItems, onOpen }: LineItemListProps) => (
  <Section header={copy.HEADING} testID={testIds.ROOT}>
    <View style={styles.list}>
      {lineItems.map((item, index) => (
        // Not by its id: two stored lines can have the same.
        <LineItem key={index} item={item} onPress={onOpen && (() => onOpen(item))} />
      ))}
      {onOpen && (
        <IconInput iconName="plus-circle" onPress={() => onOpen()} testID={testIds.ADD_BUTTON}>
          <Typography style={styles.muted}>{copy.ADD_ITEM}</Typography>
        </IconInput>
      )}
    </View>
  </Section>
);

/**
 * Without onPress the line has no button role, and its title is muted, so it doesn't look or sound
 * pressable.
 */
function LineItem({ item, onPress }: { item: Item; onPress?: () => void }) {
  // Only the subtotal is worked out here: 3 units at 20 give 60. The VAT and the total are shown
  // as the item holds them, so a changed quantity needs both updated before it gets here.
  return (
    <Pressable
      role={onPress && 'button'}
      disabled={!onPress}
      onPress={onPress}
      style={styles.item}
      testID={testIds.ITEM}
    >
      <View>
        <Typography use="bodySemiBold" style={onPress ? styles.title : styles.muted}>
          {item.title}
        </Typography>
        {item.description ? (
          <Typography use="bodySmall" style={styles.muted}>
            {item.description}
          </Typography>
        ) : null}
      </View>
      <Amount label={copy.SUBTOTAL} amount={item.numberOfUnits * item.pricePerUnit} />
      <Amount label={vatFormatter(item.vatRate)} amount={item.vatAmount} />
      <Separator />
      <Amount label={copy.TOTAL} amount={item.totalAmount} isTotal />
    </Pressable>
  );
}

/**
 * The total stands out by its heavier text and by leaving out the muted colour. Label and amount
 * share one set of props, so they can't differ.
 */
function Amount({ label, amount, isTotal }: { label: string; amount: number; isTotal?: boolean }) {
  const text = isTotal
    ? ({ use: 'bodySMSemiBold' } as const)
    : ({ use: 'bodySmall', style: styles.muted } as const);
  return (
    <View style={styles.amount}>
      <Typography {...text}>{label}</Typography>
      <Typography {...text}>{amountFormatter(amount)}</Typography>
    </View>
  );
}

/**
 * The gap between lines belongs to the list, so the first and last line add no space outside it.
 */
const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  list: { gap: spacing(1) },
  item: {
    gap: spacing(0.75),
    paddingHorizontal: spacing(3),
    paddingVertical: spacing(1.75),
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  title: { color: tessal.tokenColorNavyBlue },
  muted: { color: tessal.tokenColorBlueGrey },
  amount: { flexDirection: 'row', justifyContent: 'space-between' },
}));
