/*
 * Gives a screen the function that opens the credits dialog, and the dialog itself as an element
 * to draw. Opening logs the click and sets a flag; the dialog then mounts and asks for the leads
 * through useTradeLeads. Until they are there it shows a loader, then a sheet with either an error
 * box or the credits split into those of the subscription and the extra ones. The total in the
 * text comes from the trade, not from those lists.
 */
import { TextLink, Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { counted, Loader, Separator } from '@/components';
import { SOMETHING_WENT_WRONG, TRY_AGAIN } from '@/config';
import type { JBTrade } from '@/schemas';
import { useToday } from '@/services/clock';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { useTradeLeads } from '../hooks/records';
import { useLearnMore } from '../hooks/useLearnMore';
import { Paragraph } from '../parts/Paragraph';
import { Sheet } from '../parts/Sheet';
import { type Countdown, endOf, renewalOf } from '../rules/credits';
import { EXTRA_LEAD_INFO_MODAL } from '../texts';

const { MODAL_TITLE, HELP_TEXT, RENEW_IN, END_IN, LEARN_MORE } = EXTRA_LEAD_INFO_MODAL;

/** The dialog about the member's credits, and what opens it. Draw it last: its loader covers the screen. */
export function useExtraLeadsInfo(
  trade: JBTrade | undefined,
  detail: 'opportunities_screen' | 'job_details',
): [show: () => void, modal: ReactNode] {
  const [isOpen, setIsOpen] = useState(false);

  // Without a trade the count is logged as undefined. The flag is set all the same, so the dialog
  // appears as soon as the trade is known.
  function show() {
    const number_of_leads = trade?.leadsRemaining;
    logEvent(EVENT_TYPE.JOBS_BOARD_LEADS_INFO_CLICKED, { number_of_leads, detail });
    setIsOpen(true);
  }

  // While closed or without a trade this is false or undefined, which React draws as nothing, so
  // the caller can place it unconditionally.
  const modal = isOpen && trade && (
    <ExtraLeadsInfoModal trade={trade} onClose={() => setIsOpen(false)} />
  );
  return [show, modal];
}

function ExtraLeadsInfoModal({ trade, onClose }: { trade: JBTrade; onClose: () => void }) {
  // Only the card depends on this read. On an error the sentence with the total and the help link
  // still show, because they need just the trade.
  const { subscriptionLeads, extraLeads, loading, error } = useTradeLeads();
  const learnMore = useLearnMore();
  const now = useToday();

  // Closes the dialog before help opens, so it is not still there when the member comes back.
  function onHelpClick() {
    onClose();
    learnMore('leads_info_modal');
  }

  // The loader takes the place of the whole sheet, so there is no title or close control until the
  // read ends.
  if (loading) return <Loader />;
  return (
    <Sheet title={MODAL_TITLE} onClose={onClose}>
      <Paragraph
        runs={[HELP_TEXT[0], counted(trade.leadsRemaining, 'extra lead'), HELP_TEXT[1]]}
        use="bodySmall"
        bold="bodySMSemiBold"
      />
      {error ? (
        <View style={[styles.card, styles.row]} role="alert">
          <Typography use="bodySemiBold">{SOMETHING_WENT_WRONG}</Typography>
          <Typography use="bodySmall">{TRY_AGAIN}</Typography>
        </View>
      ) : (
        <View style={styles.card}>
          <CreditsRow
            count={subscriptionLeads.length}
            verb={RENEW_IN}
            countdown={renewalOf(trade.currentSubscriptionEndDate, now)}
          />
          {extraLeads.length > 0 && (
            <>
              <Separator />
              <CreditsRow
                count={extraLeads.length}
                verb={END_IN}
                countdown={endOf(extraLeads, now)}
              />
            </>
          )}
        </View>
      )}
      <TextLink variant="small" label={LEARN_MORE} hitSlop={12} onPress={onHelpClick} />
    </Sheet>
  );
}

/**
 * Without a countdown only the count is shown. The subscription row appears even with a count of
 * 0, whereas the caller leaves out the row for extra leads when there are none.
 */
interface CreditsRowProps {
  count: number;
  verb: string;
  countdown?: Countdown;
}

/**
 * The empty first run puts the countdown second, the same place that the count has in the help
 * text above. The verb is joined to the days without a space, so it must bring its own.
 */
const CreditsRow = ({ count, verb, countdown }: CreditsRowProps) => (
  <View style={styles.row}>
    <Typography use="headingSMSemiBold" isBranded>
      {counted(count, 'extra lead')}
    </Typography>
    {countdown && (
      <Paragraph
        runs={['', verb + countdown.days, ` (${countdown.date})`]}
        use="bodySmall"
        bold="bodySMSemiBold"
      />
    )}
  </View>
);

/**
 * The error box combines card and row, which gives it the same padding as a row of credits.
 */
const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  card: {
    borderWidth: 1,
    borderRadius: spacing(1),
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorLightBlue,
  },
  row: { padding: spacing(2), gap: spacing(0.5) },
}));
