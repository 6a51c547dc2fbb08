import { Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { View } from 'react-native';
import { ExpandingDropdown, Separator } from '@/components';
import { layout } from '../../parts/layout';
import { CHANNELS, estimateCostPerLead, type PriceRow } from '../../rules/prices';
import { SET_YOUR_MONTHLY_BUDGET_COPY } from '../../texts';

const { ESTIMATION_TEXT, BUDGET_PRICE, CHANNEL_LIST_HEADER } = SET_YOUR_MONTHLY_BUDGET_COPY;

const TEST_IDS = createTestIds('pricing-dropdown', {
  ESTIMATION_TEXT: 'estimation-text',
  ESTIMATION_AMOUNT: 'estimation-amount',
});

interface PricingDropdownProps {
  item: PriceRow;
  isInitiallyExpanded: boolean;
  isManualBidding: boolean;
  isLastItem: boolean;
}

/** What a lead of each channel costs in one category or type of work. */
export const PricingDropdown = ({
  item,
  isInitiallyExpanded,
  isManualBidding,
  isLastItem,
}: PricingDropdownProps) => (
  <ExpandingDropdown
    collapsedText={item.name}
    isInitiallyExpanded={isInitiallyExpanded}
    alignChevronRight
    containerWrapperStyle={[styles.section, isLastItem && styles.lastSection]}
    containerStyleOverwrite={styles.header}
    onPressStyleOverwrite={styles.titleRow}
    testID={TEST_IDS.ROOT}
  >
    <View style={styles.content}>
      {!isManualBidding && (
        <Typography use="bodySMRegular" style={styles.navy} testID={TEST_IDS.ESTIMATION_TEXT}>
          {`${ESTIMATION_TEXT} `}
          <Typography use="bodySMSemiBold" style={styles.navy} testID={TEST_IDS.ESTIMATION_AMOUNT}>
            {BUDGET_PRICE(estimateCostPerLead(item))}
          </Typography>
        </Typography>
      )}
      <View style={layout.row}>
        {Object.values(CHANNEL_LIST_HEADER).map(heading => (
          <Typography key={heading} use="bodySMSemiBold" style={styles.navy}>
            {heading}
          </Typography>
        ))}
      </View>
      <Separator />
      {CHANNELS.map(({ name, field }) => (
        <View key={name} style={layout.row}>
          <Typography use="bodySMRegular">{name}</Typography>
          <Typography use="bodySMRegular">{BUDGET_PRICE(item[field])}</Typography>
        </View>
      ))}
    </View>
  </ExpandingDropdown>
);

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  section: { borderTopWidth: 1, borderColor: tessal.tokenColorLightGrey },
  lastSection: { borderBottomWidth: 1 },
  header: { marginTop: 0 },
  titleRow: { flex: 1, minHeight: spacing(7) },
  content: { gap: spacing(1), paddingBottom: spacing(2) },
  navy: { color: tessal.tokenColorNavyBlue },
}));
