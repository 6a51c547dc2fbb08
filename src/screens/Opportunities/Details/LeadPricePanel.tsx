import { Button, TextLink, Typography } from '@bwk/kit';
import { createTessalStyles, useDesktopMediaQuery } from '@bwk/style';
import { View } from 'react-native';
import type { JBTrade } from '@/schemas';
import { formatPrice, getLeadsRemainingText } from '../rules/formats';
import { JOB_DETAILS } from '../texts';

interface LeadPricePanelProps {
  trade: JBTrade;
  price?: number;
  /** The price is being read, or the interest has been sent: the button takes no further press. */
  isBusy: boolean;
  handleLeadsRemainingPress: () => void;
  showExpressInterestModal: () => void;
}

/** What the lead costs, and the button that asks for it. */
export function LeadPricePanel({
  trade: { canViewPrices, leadsRemaining },
  price,
  isBusy,
  handleLeadsRemainingPress,
  showExpressInterestModal,
}: LeadPricePanelProps) {
  const isRow = useDesktopMediaQuery() || !canViewPrices;

  return (
    <View style={[styles.panel, isRow && styles.row]}>
      {!canViewPrices && (
        <TextLink
          label={getLeadsRemainingText(leadsRemaining)}
          hitSlop={12}
          onPress={handleLeadsRemainingPress}
        />
      )}
      {canViewPrices && price ? (
        <View style={[styles.row, isRow && styles.grown]}>
          <Typography use="bodySmall" style={styles.note}>
            {JOB_DETAILS.EXPRESS_INTEREST_JOB_MESSAGE_IF_PPL}
          </Typography>
          <Typography use="headingSMBold">{`£${formatPrice(price)}`}</Typography>
        </View>
      ) : null}
      <View style={isRow && styles.button}>
        <Button
          block
          variant="secondary"
          label={JOB_DETAILS.EXPRESS_INTEREST_BUTTON}
          isLoading={isBusy}
          onPress={showExpressInterestModal}
        />
      </View>
    </View>
  );
}

const styles = createTessalStyles(({ spacing }) => ({
  panel: { paddingHorizontal: spacing(3), paddingVertical: spacing(2), gap: spacing(2) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing(2),
  },
  grown: { flex: 1 },
  note: { flexShrink: 1, maxWidth: 300 },
  button: { flex: 1, maxWidth: 400, marginLeft: 'auto' },
}));
