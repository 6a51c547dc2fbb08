import { createTestIds, palette } from '@bwk/style';
import { useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { QuotePdfType } from '@/api';
import { DeleteConfirmation, showToast, useSingleAction } from '@/components';
import {
  EXISTING_QUOTE_SCREEN,
  IS_WEB,
  QUOTES_AND_INVOICES_INVOICE_DETAILS_SCREEN,
  QUOTES_SCREEN,
  type ScreenRoute,
} from '@/config';
import { QuoteStatus } from '@/schemas';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { SCREEN_TYPE } from '../constants';
import { useQuoteDetails } from '../hooks/useQuoteDetails';
import { useQuoteNavigation } from '../hooks/useQuoteNavigation';
import { GiveWay, GiveWayToInvoice, NoDocument } from '../parts/standIns';
import { SAVED_QUOTE_COPY as copy, SAVED_COPY, TOAST_SAVED_QUOTE } from '../texts';
import { MainAction } from './MainAction';
import { type MenuProps, SavedDocument } from './SavedDocument';
import { ActionLink, Summary } from './sheetParts';
import { useSavedHeader } from './useSavedHeader';
import { useSharePdf } from './useSharePdf';

const { tokenColorDarkGrey, tokenColorPrimaryBlue, tokenColorPrimaryRed } = palette.tessal;

export function SavedQuote() {
  const { quoteId, screenType } = useRoute<ScreenRoute<'Saved Quote'>>().params;
  const { data: quote, hookState } = useQuoteDetails(quoteId);
  const { replaceWith, goBack } = useQuoteNavigation();
  useSavedHeader(
    quote?.title,
    screenType === SCREEN_TYPE.Lead ? () => replaceWith(QUOTES_SCREEN) : goBack,
  );

  if (!quote) return <NoDocument hookState={hookState} />;
  if (quote.converted) return <GiveWayToInvoice invoiceId={quoteId} />;
  return (
    <SavedDocument
      key={quoteId}
      quote={quote}
      type={QuotePdfType.Quote}
      Menu={SavedQuoteMenuContent}
      testID="saved-quote"
    />
  );
}

const testIds = createTestIds('saved-quote-menu-content', {
  SHARE_BUTTON: 'share-quote-button',
  CONVERT_BUTTON: 'convert-invoice-button',
  EDIT_BUTTON: 'edit-quote-button',
  RESHARE_BUTTON: 'reshare-button',
  DELETE_BUTTON: 'delete-button',
  STATUS_PILL: 'status-pill',
  STATUS_DATE: 'status-pill-date',
});

function SavedQuoteMenuContent({ quote, pdfAddress }: MenuProps) {
  const { quoteId, lastSharedDate, totalAmount } = quote;
  const isShared = quote.status === QuoteStatus.SHARED;
  const navigation = useNavigation();
  const { deleteQuote } = useQuoteDetails();
  const [isAskingToDelete, setIsAskingToDelete] = useState(false);
  const [isDeleted, setIsDeleted] = useState(false);

  const [handleShareQuote, isSharing] = useSharePdf(quote, {
    pdfAddress,
    // A quote keeps the date of its first share.
    marksAsShared: !isShared,
    logShare: () =>
      lastSharedDate
        ? logEvent(EVENT_TYPE.QUOTE_RESHARE, { quote_id: quoteId })
        : logEvent(EVENT_TYPE.QUOTE_SHARED_QUOTE, { quote_id: quoteId, job_value: totalAmount }),
  });

  const [handleQuoteDelete, isDeleting] = useSingleAction(async () => {
    await deleteQuote(quoteId).then(
      () => {
        showToast({ type: 'success', text1: TOAST_SAVED_QUOTE.DELETE_QUOTE_SUCCESS });
        setIsDeleted(true);
      },
      () => showToast({ type: 'error', text1: TOAST_SAVED_QUOTE.DELETE_QUOTE_ERROR }),
    );
    setIsAskingToDelete(false);
  });

  const open = (
    screen: typeof EXISTING_QUOTE_SCREEN | typeof QUOTES_AND_INVOICES_INVOICE_DETAILS_SCREEN,
    event: string,
  ) => {
    logEvent(event, { quote_id: quoteId });
    navigation.navigate(screen, { quoteId });
  };

  if (isDeleted) return <GiveWay to={[QUOTES_SCREEN]} />;
  return (
    <>
      <Summary
        heading={copy.QUOTE}
        quote={quote}
        date={lastSharedDate}
        dateColor={tokenColorPrimaryBlue}
        testIds={testIds}
      >
        {!lastSharedDate && (
          <MainAction
            quote={quote}
            label={IS_WEB ? SAVED_COPY.DOWNLOAD_AS_PDF : copy.SHARE_QUOTE}
            onPress={() => handleShareQuote()}
            isDisabled={!pdfAddress}
            isLoading={isSharing}
            testID={testIds.SHARE_BUTTON}
          />
        )}
      </Summary>
      {quote.pdfReference ? (
        <>
          <ActionLink
            label={copy.CONVERT_TO_INVOICE}
            onPress={() =>
              open(QUOTES_AND_INVOICES_INVOICE_DETAILS_SCREEN, EVENT_TYPE.QUOTE_CONVERT_TO_INVOICE)
            }
            testID={testIds.CONVERT_BUTTON}
          />
          <ActionLink
            label={copy.EDIT_QUOTE}
            color={tokenColorDarkGrey}
            onPress={() => open(EXISTING_QUOTE_SCREEN, EVENT_TYPE.QUOTE_EDIT_QUOTE)}
            testID={testIds.EDIT_BUTTON}
          />
          {isShared && (
            <ActionLink
              label={IS_WEB ? SAVED_COPY.DOWNLOAD_AS_PDF : SAVED_COPY.RESHARE}
              isDisabled={isSharing || !pdfAddress}
              onPress={handleShareQuote}
              testID={testIds.RESHARE_BUTTON}
            />
          )}
          <ActionLink
            label={copy.DELETE}
            color={tokenColorPrimaryRed}
            onPress={() => setIsAskingToDelete(true)}
            testID={testIds.DELETE_BUTTON}
          />
        </>
      ) : null}
      <DeleteConfirmation
        deleteWarningText={copy.DELETE_QUOTE_WARNING}
        isVisible={isAskingToDelete}
        isRequestLoading={isDeleting}
        onClose={() => setIsAskingToDelete(false)}
        onDelete={handleQuoteDelete}
      />
    </>
  );
}
