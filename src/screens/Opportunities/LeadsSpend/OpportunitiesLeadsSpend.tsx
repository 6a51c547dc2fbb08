/*
 * Lets the member step through the months and shows what the leads of each one cost. The chosen
 * date goes to `useBilledLeads`, whose confirmed and pending leads `spendRows` turns into rows for
 * the card. A failed read replaces the whole screen, calendar included, while loading only puts a
 * spinner in the card, so the member can go on stepping.
 */
import { Typography } from '@bwk/kit';
import { createTessalStyles, useDesktopMediaQuery } from '@bwk/style';
import { isSameMonth } from 'date-fns/isSameMonth';
import { Fragment, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ErrorScreen, Separator, Spinner } from '@/components';
import { SOMETHING_WENT_WRONG, TRY_AGAIN } from '@/config';
import { useToday } from '@/services/clock';
import { useBilledLeads } from '../hooks/records';
import { withJobsBoard } from '../parts/withJobsBoard';
import { formatPrice } from '../rules/formats';
import { type SpendRow, spendRows } from '../rules/spend';
import { LEADS_SPEND } from '../texts';
import { Calendar } from './Calendar';

/** What a pay-per-lead member's leads from the board have cost, month by month. */
function OpportunitiesLeadsSpendBase() {
  const isDesktop = useDesktopMediaQuery();
  const { bottom } = useSafeAreaInsets();
  // Serves both as the default month and as the limit of the calendar, so the two agree on which
  // month is the present one.
  const now = useToday();
  // Unset for the present month, which may end while the screen is open.
  const [earlierDate, setEarlierDate] = useState<Date>();
  // The calendar's `onChange` unsets `earlierDate` on a return to the present month. Storing that
  // day instead would pin the screen: opened on 31 May, it would still show May when `now` has
  // moved on to June.
  const date = earlierDate ?? now;
  // `date` narrows the confirmed leads only. The pending ones are the same for every month, so
  // `spendRows` is also told whether the month shown is the present one.
  const { confirmedLeads, pendingLeads, loading, error } = useBilledLeads(date);

  // Must stay below the hooks, which React needs to run in the same order on every render.
  if (error) {
    return (
      <ErrorScreen
        title={SOMETHING_WENT_WRONG}
        message={TRY_AGAIN}
        style={styles.page}
        testID="jobs_board_opportunities_lead_spend-error_screen"
      />
    );
  }

  return (
    <ScrollView
      style={isDesktop ? styles.desktopPage : styles.page}
      contentContainerStyle={{ paddingBottom: bottom }}
    >
      <View style={styles.column}>
        <Typography use="subHeader" useVariant="subHeadingBold">
          {LEADS_SPEND.LEADS_SPEND_HEADER}
        </Typography>
        <Typography use="bodySmall" style={styles.intro}>
          {LEADS_SPEND.LEADS_SPEND_SUB_HEADER}
        </Typography>
        <Calendar
          date={date}
          today={now}
          onChange={day => setEarlierDate(isSameMonth(day, now) ? undefined : day)}
        />
        <View style={styles.card}>
          {loading ? (
            <Spinner size={32} style={styles.spinner} />
          ) : (
            <LeadsSpendPriceContainer
              spendData={spendRows(confirmedLeads, pendingLeads, isSameMonth(date, now))}
            />
          )}
        </View>
      </View>
    </ScrollView>
  );
}

export const OpportunitiesLeadsSpend = withJobsBoard(OpportunitiesLeadsSpendBase);

/**
 * "No spend" appears in two cases: once for the whole card if there are no rows, and in place of
 * any row whose amount is 0. With amounts 0 and 30 the card shows the message, a separator and
 * then the price. Headers are the keys, so they must differ between rows.
 */
function LeadsSpendPriceContainer({ spendData }: { spendData: SpendRow[] }) {
  if (spendData.length === 0) return <NoSpend />;
  return spendData.map((row, index) => (
    <Fragment key={row.header}>
      {index > 0 && <Separator />}
      {row.amount === 0 ? <NoSpend /> : <LeadsSpendPrice {...row} />}
    </Fragment>
  ));
}

/**
 * The words take up the free width, which pushes the figures to the right edge.
 */
const LeadsSpendPrice = ({ header, subHeader, amount, leadCount }: SpendRow) => (
  <View style={styles.row}>
    <View style={styles.words}>
      <Typography use="bodySemiBold">{header}</Typography>
      <Typography use="bodySmall">{subHeader}</Typography>
    </View>
    <View style={styles.figures}>
      <Typography use="bodySemiBold">{`£${formatPrice(amount)}`}</Typography>
      <Typography use="bodySmall" isMuted>
        {leadCount}
      </Typography>
    </View>
  </View>
);

const NoSpend = () => (
  <Typography use="bodySmall" isMuted isCentred style={styles.noSpend}>
    {LEADS_SPEND.NO_SPEND}
  </Typography>
);

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  page: { backgroundColor: tessal.tokenColorPrimaryWhite },
  desktopPage: { backgroundColor: tessal.tokenColorLightBlue },
  column: { width: '100%', maxWidth: 800, alignSelf: 'center', padding: spacing(3) },
  intro: { marginTop: spacing(1), marginBottom: spacing(3) },
  card: {
    marginTop: spacing(3),
    borderWidth: 1,
    borderRadius: spacing(1),
    borderColor: tessal.tokenColorLightGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  spinner: { alignSelf: 'center', marginVertical: spacing(3) },
  noSpend: { paddingHorizontal: spacing(2), paddingVertical: spacing(3.5) },
  row: { flexDirection: 'row', padding: spacing(2), gap: spacing(2) },
  words: { flex: 1 },
  figures: { alignItems: 'flex-end' },
}));
