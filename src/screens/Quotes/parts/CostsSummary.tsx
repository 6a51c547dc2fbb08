/*
 * Lists the costs of a quote as read-only rows, with the total in bold below a divider. The
 * amounts come ready from the caller, and nothing is added up here.
 */
import { createTessalStyles, palette } from '@bwk/style';
import { View } from 'react-native';
import { Separator } from '@/components';
import type { QuoteCosts } from '../rules/costs';
import { costsSummaryCopy as copy } from '../texts';
import { LabelledValue } from './LabelledValue';
import { Section } from './Section';

export const CostsSummary = (costs: QuoteCosts) => (
  <Section header={copy.COSTS} testID="costs-summary">
    <View style={styles.card}>
      <Cost label={copy.SUBTOTAL} amount={costs.subtotalAmount} />
      <Cost label={copy.DISCOUNT} amount={costs.discountAmount} />
      <Cost label={copy.VAT} amount={costs.vatAmount} />
      <View style={styles.divider}>
        <Separator />
      </View>
      <Cost label={copy.TOTAL} amount={costs.totalAmount} variant="BOLD" />
    </View>
  </Section>
);

/**
 * Two decimals always show: 12.5 becomes "12.50" and 0 becomes "0.00". With editable false,
 * pressing the row does nothing. The row's own borders are off because the card draws one above
 * and one below the whole group.
 */
const Cost = ({ amount, ...row }: { label: string; amount: number; variant?: 'BOLD' }) => (
  <LabelledValue
    {...row}
    value={amount.toFixed(2)}
    editable={false}
    textColor={palette.tessal.tokenColorDarkGrey}
    noBorderTop
    noBorderBottom
    style={styles.row}
  />
);

/**
 * The row's 34 replaces the taller minimum of LabelledValue, which applies the passed style last.
 */
const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  card: {
    paddingVertical: spacing(1),
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  row: { minHeight: 34 },
  divider: { marginVertical: spacing(1), paddingHorizontal: spacing(3) },
}));
