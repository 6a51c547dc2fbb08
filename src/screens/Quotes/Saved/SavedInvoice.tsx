/*
 * Loads the invoice named by the route and hands it to `SavedDocument`, along with the menu for
 * its sheet. The menu's buttons follow from the invoice's status, its last shared date and its
 * PDF, so an action changes the stored invoice and the new buttons come with the updated prop.
 * Opening a shared invoice past its due date also marks it as overdue. Coming from the list, the
 * member may be asked in a modal whether it has been paid.
 */
import { Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import { QuotePdfType } from '@/api';
import { InformationModal, showFailureToast, useSingleAction } from '@/components';
import { IS_WEB, QUOTES_SCREEN, type ScreenRoute } from '@/config';
import { type Quote, QuoteStatus } from '@/schemas';
import { useToday } from '@/services/clock';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { INVOICES_TAB_NAME, SCREEN_TYPE } from '../constants';
import { useQuoteDetails } from '../hooks/useQuoteDetails';
import { useQuoteNavigation } from '../hooks/useQuoteNavigation';
import { NoDocument } from '../parts/standIns';
import { quoteDateFormatter } from '../rules/formats';
import { getDateFieldForStatus, isPastDue, isPaymentExpected } from '../rules/status';
import { SAVED_INVOICE_COPY as copy, IS_PAID_MODAL_COPY, SAVED_COPY } from '../texts';
import { MainAction } from './MainAction';
import { type MenuProps, SavedDocument } from './SavedDocument';
import { ActionLink, Summary } from './sheetParts';
import { useSavedHeader } from './useSavedHeader';
import { useSharePdf } from './useSharePdf';

const { DRAFT, SHARED, PAID, OVERDUE } = QuoteStatus;
const { tokenColorPrimaryBlue, tokenColorPrimaryRed } = palette.tessal;
/**
 * A status without an entry, such as `PAID`, gives undefined, so the summary gets no colour from
 * here.
 */
const DATE_COLORS: Partial<Record<QuoteStatus, string>> = {
  [SHARED]: tokenColorPrimaryBlue,
  [OVERDUE]: tokenColorPrimaryRed,
};

export function SavedInvoice() {
  const { invoiceId, screenType } = useRoute<ScreenRoute<'Saved Invoice'>>().params;
  const { data: invoice, hookState } = useQuoteDetails(invoiceId);
  const { replaceWith, goBack } = useQuoteNavigation();
  // This hook and the next one run before the early return, since hooks must be called in the same
  // order at every render. Both therefore have to accept an invoice that isn't there yet. Back
  // returns to the list if the member came from it; otherwise the screen is replaced by the
  // invoices tab.
  useSavedHeader(
    invoice?.title,
    screenType === SCREEN_TYPE.List
      ? goBack
      : () => replaceWith(QUOTES_SCREEN, { screen: INVOICES_TAB_NAME }),
  );
  useOverdueCheck(invoice);

  if (!invoice) return <NoDocument hookState={hookState} />;
  // The key remounts everything when the route gets another id, so a retry, a timer or an answer
  // given for one invoice doesn't carry over to the next.
  return (
    <SavedDocument
      key={invoiceId}
      quote={invoice}
      type={QuotePdfType.Invoice}
      Menu={SavedInvoiceMenuContent}
      testID="saved-invoice"
    />
  );
}

/** Marks a shared invoice whose due date has passed. It tries once: the next opening tries again. */
function useOverdueCheck(invoice?: Quote) {
  const { updateDocumentStatus } = useQuoteDetails();
  // A ref, since remembering the attempt needs no render. It holds an id and not a flag, so
  // another invoice in the same screen still gets its own attempt.
  const triedId = useRef<string>(undefined);
  const now = useToday();
  // Reduced to an id, so that the effect runs when lateness begins and not for each new invoice
  // object. Once the status is `OVERDUE` this is undefined again, and the effect returns early.
  const lateId =
    invoice?.status === SHARED && isPastDue(invoice, now) ? invoice.quoteId : undefined;

  // Reaches the current `updateDocumentStatus` without making it a dependency, which would run the
  // effect again whenever the function changes.
  const markOverdue = useEffectEvent((id: string) => updateDocumentStatus(id, OVERDUE));
  useEffect(() => {
    if (!lateId || lateId === triedId.current) return;
    triedId.current = lateId;
    // No toast: the member asked for nothing, and sees the due date in red either way.
    markOverdue(lateId).catch(() => {});
  }, [lateId]);
}

const testIds = createTestIds('saved-invoice-menu-content', {
  MAIN_BUTTON: 'share-invoice-button',
  RESHARE_BUTTON: 'reshare-button',
  STATUS_PILL: 'status-pill',
  STATUS_DATE: 'status-pill-date',
  DUE_DATE: 'due-date',
});

function SavedInvoiceMenuContent({ quote: invoice, pdfAddress }: MenuProps) {
  // Read from the route, because `MenuProps` carries only the quote and the PDF's address.
  const isFromList =
    useRoute<ScreenRoute<'Saved Invoice'>>().params.screenType === SCREEN_TYPE.List;
  // An invoice without a status is treated as a draft.
  const { quoteId, status = DRAFT, lastSharedDate, pdfReference } = invoice;
  const { updateDocumentStatus } = useQuoteDetails();
  const isFocused = useIsFocused();
  const now = useToday();
  // Paid and overdue invoices are not open. They can be shared again, but `marksAsShared` is then
  // false, so that sharing doesn't turn them back into `SHARED`.
  const isOpen = status === DRAFT || status === SHARED;
  const eventParams = { quote_id: quoteId, job_value: invoice.totalAmount };
  // The invoice that the member was asked about: the question comes back when it changes.
  const [answeredFor, setAnsweredFor] = useState<Quote>();

  const [handleShareInvoice, isSharing] = useSharePdf(invoice, {
    pdfAddress,
    marksAsShared: isOpen,
    // An invoice that already has a last shared date is logged as reshared, one without it as
    // shared.
    logShare: () =>
      logEvent(
        lastSharedDate ? EVENT_TYPE.QUOTE_INVOICE_RESHARED : EVENT_TYPE.QUOTE_INVOICE_SHARED,
        eventParams,
      ),
  });

  // The answer is noted before the update starts, so the modal closes at once. If the update
  // fails, a toast tells of it and the invoice stays the same object, so the question doesn't pop
  // up again, but the main button can still be used.
  const [handleMarkAsPaid, isMarking] = useSingleAction(() => {
    setAnsweredFor(invoice);
    logEvent(EVENT_TYPE.QUOTE_INVOICE_MARK_AS_PAID, eventParams);
    return updateDocumentStatus(quoteId, PAID).catch(showFailureToast);
  });

  // On the web the same action is labelled as a download.
  const shareLabel = IS_WEB ? SAVED_COPY.DOWNLOAD_AS_PDF : copy.SHARE_INVOICE;

  // The last shared date decides what the main button does. Without it the button shares, which
  // needs the fetched address. With it the button marks as paid, for which the reference is
  // enough. A shared invoice whose PDF is still being fetched can thus be marked as paid while the
  // link for sharing again is disabled. The modal also needs focus, so that it doesn't lie over
  // another screen.
  return (
    <>
      <Summary
        heading={copy.INVOICE}
        quote={invoice}
        date={status === DRAFT ? undefined : getDateFieldForStatus(invoice)}
        dateColor={DATE_COLORS[status]}
        testIds={testIds}
      >
        {isOpen && (
          <View style={styles.dueDate} testID={testIds.DUE_DATE}>
            <Typography use="bodySmall" style={styles.label}>
              {copy.DUE_DATE}
            </Typography>
            <Typography use="bodySMSemiBold" isBrandedSecondary={isPastDue(invoice, now)}>
              {quoteDateFormatter(invoice.invoiceDueDate)}
            </Typography>
          </View>
        )}
        {status !== PAID && (
          <MainAction
            quote={invoice}
            label={lastSharedDate ? copy.MARK_AS_PAID : shareLabel}
            onPress={() => (lastSharedDate ? handleMarkAsPaid() : handleShareInvoice())}
            isDisabled={lastSharedDate ? !pdfReference : !pdfAddress}
            // Sharing turns it into "Mark as paid", which a second tap must not press.
            isLoading={isMarking || isSharing}
            testID={testIds.MAIN_BUTTON}
          />
        )}
      </Summary>
      {pdfReference && status !== DRAFT ? (
        <ActionLink
          label={IS_WEB ? SAVED_COPY.DOWNLOAD_AS_PDF : SAVED_COPY.RESHARE}
          isDisabled={isSharing || !pdfAddress}
          onPress={handleShareInvoice}
          testID={testIds.RESHARE_BUTTON}
        />
      ) : null}
      {isFromList && isFocused && isPaymentExpected(invoice, now) && answeredFor !== invoice && (
        <InformationModal
          icon="info-fill"
          iconColor={tokenColorPrimaryBlue}
          modalTitle={IS_PAID_MODAL_COPY.TITLE}
          modalDescription={IS_PAID_MODAL_COPY.DESCRIPTION}
          primaryButtonLabel={IS_PAID_MODAL_COPY.PRIMARY_BUTTON_LABEL}
          onPressPrimaryButton={handleMarkAsPaid}
          mutedButtonLabel={IS_PAID_MODAL_COPY.MUTED_BUTTON_LABEL}
          onPressMutedButton={() => setAnsweredFor(invoice)}
          eventName={EVENT_TYPE.QUOTE_INVOICE_MARK_AS_PAID_MODAL}
        />
      )}
    </>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  dueDate: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: spacing(1.5),
    paddingTop: spacing(1.5),
    borderTopWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
  },
  label: { color: tessal.tokenColorBlueGrey },
}));
