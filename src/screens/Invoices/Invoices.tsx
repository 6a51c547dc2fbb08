/*
 * Lists the company's invoices with their date and amount, and opens the details of the one
 * pressed. The query hook supplies sorted rows, the response status and an error, from which the
 * list component picks a notice, an error screen, a loader or the list itself. Pay-per-lead
 * companies may also get a header with their current spend. An invoice that has no file yet keeps
 * its row, but a press on it does nothing.
 */
import { Icon, Typography } from '@bwk/kit';
import { ChevronForwardMedium } from '@bwk/kit/iconography';
import { createTessalStyles, tessal } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { format } from 'date-fns/format';
import { FlatList, Pressable, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import type { ZuoraInvoice } from '@/api';
import { ErrorScreen, Loader } from '@/components';
import { INVOICE_DETAILS_SCREEN } from '@/config';
import { useCompanyContext } from '@/session';
import { useFeatureFlag, useFeatureFlagWithBetaTesters } from '@/state';
import { CurrentSpendHeader } from './CurrentSpendHeader';
import { useZuoraInvoices } from './useZuoraInvoices';

export const Invoices = () => (
  <SafeAreaView edges={['left', 'right', 'bottom']} style={styles.page}>
    <InvoiceList />
  </SafeAreaView>
);

function InvoiceList() {
  const { invoicesData, statusCode, isLoading, error } = useZuoraInvoices();
  const hasBreakdown = useFeatureFlag('enable_ppl_invoice_breakdown_v1');
  // Stays undefined while the company has no companyV2, which hides the spend header just as false
  // would.
  const isPayPerLead = useCompanyContext().companyV2?.isPayPerLead;
  const hasPayPerLead = useFeatureFlagWithBetaTesters({
    featureFlagName: 'enable_ppl_experience_v1',
    betaTesterPoolName: 'test_companies',
  });

  // Must come before the general error check, which would take the 404 as well and show it as a
  // failure to load.
  if (error && statusCode === 404) {
    return (
      <NoInvoices
        title="Invoices unavailable"
        text="Please check your email for your latest invoices"
      />
    );
  }
  // The hook reports no error once it holds a response, so a failed refresh leaves the list on
  // screen and doesn't lead here.
  if (error)
    return (
      <ErrorScreen title="Sorry, invoices could not be loaded." message="Please try again later" />
    );
  // Without a company id the query is disabled and stays pending, so the loader stays too.
  if (isLoading) return <Loader />;

  // The spend header needs both flags and a pay-per-lead company, and then shows even above an
  // empty list. The title depends on the rows instead, so that "All invoices" never stands above
  // the notice that there are none.
  return (
    <FlatList
      data={invoicesData}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <InvoiceListItem invoice={item} />}
      initialNumToRender={15}
      contentContainerStyle={styles.list}
      ListHeaderComponent={
        <>
          {hasBreakdown && hasPayPerLead && isPayPerLead && <CurrentSpendHeader />}
          {invoicesData.length > 0 && (
            <Typography use="pageHeader" isBranded style={[styles.column, styles.title]}>
              All invoices
            </Typography>
          )}
        </>
      }
      ListEmptyComponent={
        <NoInvoices
          title="You have no invoices"
          text="You can view your future invoices here when they have been created"
        />
      }
    />
  );
}

/**
 * One row of the list. It can be opened only if the body has a fourth part when split at the
 * slashes: "/v1/files/abc" gives "", "v1", "files" and "abc", so index 3 is "abc". A missing body,
 * or one that ends at "/v1/files/", counts as no file.
 */
function InvoiceListItem({
  invoice: { id, invoiceDate, amount, body },
}: {
  invoice: ZuoraInvoice;
}) {
  const navigation = useNavigation();
  // The billing service names an invoice's file as "/v1/files/<id>" once there is one.
  const hasFile = Boolean(body?.split('/')[3]);

  // The press and the pressed background share the hasFile condition, so a row that can't open
  // gives no sign that it could. The details screen gets the id of the invoice, not the file id
  // found in the body.
  return (
    <Pressable
      role="button"
      onPress={() => hasFile && navigation.navigate(INVOICE_DETAILS_SCREEN, { invoiceId: id })}
      style={({ pressed }) => [styles.column, pressed && hasFile && styles.pressed]}
      testID="invoice-list-item"
    >
      <View style={styles.row}>
        <Typography style={styles.date}>{format(invoiceDate, 'do MMMM yyyy')}</Typography>
        <Typography use="bodyMedium">{`£${amount.toFixed(2)}`}</Typography>
        <ChevronForwardMedium size={14} color={tessal.tokenColorBlack} />
      </View>
    </Pressable>
  );
}

/**
 * Serves both as the notice for a 404, in place of the list, and as the content of an empty list.
 */
const NoInvoices = ({ title, text }: { title: string; text: string }) => (
  <View style={styles.empty}>
    <Icon name="receipt" size={80} color={tessal.tokenColorBlueGrey} />
    <Typography use="subHeader" isCentred>
      {title}
    </Typography>
    <Typography isMuted isCentred>
      {text}
    </Typography>
  </View>
);

/**
 * The list's content grows to the full height even with no rows, which gives the notice for an
 * empty list the room to centre itself.
 */
const styles = createTessalStyles(({ spacing }) => ({
  page: { flex: 1, backgroundColor: tessal.tokenColorPrimaryWhite },
  list: { flexGrow: 1, paddingBottom: spacing(3) },
  column: { width: '100%', maxWidth: 800, alignSelf: 'center', paddingHorizontal: spacing(3) },
  title: { paddingTop: spacing(3), paddingBottom: spacing(1) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(2),
    paddingVertical: spacing(2),
    borderBottomWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
  },
  pressed: { backgroundColor: tessal.tokenColorLightBlue },
  date: { flex: 1 },
  empty: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing(1),
    padding: spacing(5),
  },
}));
