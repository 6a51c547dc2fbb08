/*
 * Shows where a job stands, as small labels and as larger cards with an explanation. The labels
 * work out their wording and colour from a count or a lead status, whereas the cards leave it to
 * the caller to pick the right one. Awaiting and unavailable each keep one background colour
 * across label and card through the shared styles.
 */
import { Icon, Typography } from '@bwk/kit';
import { createTessalStyles, palette } from '@bwk/style';
import { View } from 'react-native';
import { counted } from '@/components';
import { isUnavailable } from '../rules/leadStatus';
import { FILTERS_MODAL, JOB_DETAILS } from '../texts';

interface InterestedTradesLabelProps {
  count: number;
  /**
   * Has an effect only while the count is 0; with one or more interested trades no arrow is drawn.
   */
  showArrowIcon?: boolean;
}

/**
 * A count of 0 becomes an invitation on a filled background; 1 gives "1 tradesperson interested"
 * in an outlined box.
 */
export function InterestedTradesLabel({ count, showArrowIcon }: InterestedTradesLabelProps) {
  const isFirst = count === 0;
  return (
    <View style={[styles.label, isFirst ? styles.first : styles.interested]}>
      <Typography use="labelBold" isBranded={!isFirst}>
        {isFirst
          ? FILTERS_MODAL.BE_THE_FIRST
          : `${counted(count, 'tradesperson', 'tradespeople')} interested`}
      </Typography>
      {isFirst && showArrowIcon && (
        <Icon name="arrow-right" size={24} color={palette.tessal.tokenColorSystemLinkBlue} />
      )}
    </View>
  );
}

/**
 * Whatever `isUnavailable` doesn't recognise is shown as awaiting, so pass only statuses for which
 * that is true.
 */
export function LeadStatusLabel({ leadStatus }: { leadStatus: string }) {
  const isGone = isUnavailable(leadStatus);
  return (
    <View style={[styles.label, isGone ? styles.unavailable : styles.awaiting]}>
      <Typography use="caption">
        {isGone ? JOB_DETAILS.UNAVAILABLE : JOB_DETAILS.AWAITING_RESPONSE}
      </Typography>
    </View>
  );
}

/**
 * The two messages differ in what the member gets back: no charge with prices visible, otherwise
 * the returned extra lead. Leaving the prop out gives the second.
 */
export const AwaitingResponseCard = ({ canViewPrices }: { canViewPrices?: boolean }) => (
  <View style={[styles.note, styles.awaiting]}>
    <Typography use="bodySMBold">{JOB_DETAILS.AWAITING_RESPONSE}</Typography>
    <Typography use="bodySmall">
      {canViewPrices
        ? JOB_DETAILS.AWAITING_RESPONSE_MESSAGE_IF_PPL
        : JOB_DETAILS.AWAITING_RESPONSE_MESSAGE}
    </Typography>
  </View>
);

export const UnavailableCard = () => (
  <View style={[styles.note, styles.unavailable]}>
    <Typography use="bodySMBold">{JOB_DETAILS.UNAVAILABLE}</Typography>
    <Typography use="bodySmall">{JOB_DETAILS.UNAVAILABLE_MESSAGE}</Typography>
  </View>
);

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: spacing(4.5),
    paddingHorizontal: spacing(1.5),
    borderRadius: spacing(0.5),
  },
  note: { padding: spacing(2), gap: spacing(0.5), borderRadius: spacing(1) },
  first: { backgroundColor: tessal.tokenColorBlueEight },
  interested: { borderWidth: 1, borderColor: tessal.tokenColorLightGrey },
  awaiting: { backgroundColor: '#FFF4ED' },
  unavailable: { backgroundColor: tessal.tokenColorLighterGrey },
}));
