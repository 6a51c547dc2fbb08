/*
 * Lays out a stored document, with the PDF preview behind and a bottom sheet over its lower part.
 * `useQuotePdf` supplies the states that choose the content: loading shows a loader alone, a
 * failure replaces the menu with a retry view, and lateness adds a notice under either. An awaited
 * invoice is also announced by a toast. A retry asks for a new PDF and stays busy until the
 * quote's reference arrives or `PDF_WAIT` is over.
 */
import { Button, Typography } from '@bwk/kit';
import { SheetBackground, SheetHandle, silentSheet, TapShield } from '@bwk/kit/overlay';
import { createTessalStyles, createTestIds, spacing } from '@bwk/style';
import BottomSheet, { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { type ComponentType, useEffect, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { QuotePdfType } from '@/api';
import { Loader, showToast, useHasLasted, useSingleAction } from '@/components';
import { QUOTES_SCREEN } from '@/config';
import type { Quote } from '@/schemas';
import { captureException } from '@/services/telemetry';
import { useQuoteDetails } from '../hooks/useQuoteDetails';
import { useQuoteNavigation } from '../hooks/useQuoteNavigation';
import {
  FAILED_GENERATION_INFO,
  GENERATING_INVOICE_TOAST_MESSAGE,
  GENERATING_QUOTE_ERROR_MESSAGE,
  IS_GENERATING_PDF_INFO,
} from '../texts';
import { PdfPreview } from './PdfPreview';
import { PDF_WAIT, useQuotePdf } from './useQuotePdf';

/**
 * In milliseconds, like `SHORT_WAIT`.
 */
const TOAST_TIME = 4000;
/** A PDF that comes sooner needs no announcement, which would only lie over the buttons. */
const SHORT_WAIT = 1000;
/** Parts of the screen's height. */
const SHEET_LOWERED = 0.35;
const SHEET_AT_MOST = 0.8;
const MAX_SHEET_WIDTH = 840;

export interface MenuProps {
  quote: Quote;
  /** Where the PDF can be had on the web, once it has been fetched. */
  pdfAddress?: string;
}

interface SavedDocumentProps {
  quote: Quote;
  type: QuotePdfType;
  /** The summary and the actions. */
  Menu: ComponentType<MenuProps>;
  testID: string;
}

/** A stored quote or invoice: its PDF, and over it a sheet with what the member can do. */
export function SavedDocument({ quote, type, Menu, testID }: SavedDocumentProps) {
  // Address, file path and the flags for loading, fetching, late and failed all come from this one
  // hook. The code below only maps them to views.
  const pdf = useQuotePdf(quote);
  const { replaceWith } = useQuoteNavigation();
  const { bottom } = useSafeAreaInsets();
  const window = useWindowDimensions();
  // The window's size serves for the first render, until `onLayout` reports the room that the
  // screen really has. A layout without height is ignored, so the last usable size stays.
  const [{ width, height }, setSize] = useState({ width: window.width, height: window.height });
  // With a height of 800 the lowered sheet takes 280, and the raised one at most 640. The
  // preview's bottom margin is a little smaller than `lowered`, so the preview reaches under the
  // sheet's upper edge and leaves no gap.
  const lowered = Math.round(height * SHEET_LOWERED);

  // A quote's wait is announced by its editor.
  const isInvoiceAwaited = type === QuotePdfType.Invoice && !quote.pdfReference && !pdf.hasFailed;
  // The dependency is a boolean, so a new quote object doesn't restart the timer. A PDF or a
  // failure within the first second turns it false, and the cleanup cancels the toast, as it does
  // when the screen closes.
  useEffect(() => {
    if (!isInvoiceAwaited) return;
    const announcement = { text1: GENERATING_INVOICE_TOAST_MESSAGE, visibilityTime: TOAST_TIME };
    const timer = setTimeout(() => showToast({ type: 'info', ...announcement }), SHORT_WAIT);
    return () => clearTimeout(timer);
  }, [isInvoiceAwaited]);

  // `index={1}` is the snap point that the sheet adds for its content's height, after `lowered`.
  // The `minHeight` keeps the content at least that tall, so the two stay in order. The side
  // margins limit the sheet to 840: a screen 1000 wide gets 80 on each side, a narrower one than
  // 840 gets 0. `TapShield` is mounted anew whenever its joined key changes, which starts its
  // protection again.
  return (
    <View
      style={styles.screen}
      onLayout={({ nativeEvent: { layout } }) => layout.height > 0 && setSize(layout)}
      testID={testID}
    >
      {pdf.isLoading ? (
        <Loader />
      ) : (
        <>
          <View style={[styles.preview, { marginBottom: lowered - spacing(2) }]}>
            <PdfPreview localFilePath={pdf.localFilePath} onUnreadable={pdf.onUnreadable} />
          </View>
          {/* The sheet opens no higher than its content, so that the PDF stays in sight. */}
          <BottomSheet
            {...silentSheet}
            index={1}
            snapPoints={[lowered]}
            maxDynamicContentSize={height * SHEET_AT_MOST}
            handleComponent={SheetHandle}
            handleIndicatorStyle={styles.handle}
            backgroundComponent={SheetBackground}
            backgroundStyle={styles.sheet}
            style={{ marginHorizontal: Math.max(0, (width - MAX_SHEET_WIDTH) / 2) }}
          >
            <BottomSheetScrollView
              showsVerticalScrollIndicator={false}
              contentContainerStyle={{ minHeight: lowered, paddingBottom: bottom }}
            >
              {pdf.hasFailed ? (
                <RetryView
                  quote={quote}
                  type={type}
                  isFetching={pdf.isFetching}
                  testID={`${testID}-menu-content-retry-pdf-view`}
                />
              ) : (
                <Menu quote={quote} pdfAddress={pdf.address} />
              )}
              {pdf.isLate && (
                <InfoActionView
                  message={
                    type === QuotePdfType.Invoice
                      ? IS_GENERATING_PDF_INFO.INVOICE_MESSAGE
                      : IS_GENERATING_PDF_INFO.QUOTE_MESSAGE
                  }
                  buttonLabel={IS_GENERATING_PDF_INFO.BUTTON}
                  onPress={() => replaceWith(QUOTES_SCREEN)}
                />
              )}
              {/* When one of these changes, other buttons move to where the member has just pressed. */}
              <TapShield
                key={[quote.status, !quote.pdfReference, pdf.hasFailed, pdf.isLate].join()}
              />
            </BottomSheetScrollView>
          </BottomSheet>
        </>
      )}
    </View>
  );
}

/**
 * Takes the menu's place after a failure. The request's success says only that it was accepted;
 * the PDF itself shows up later as `quote.pdfReference`, through the props.
 */
function RetryView({
  quote,
  type,
  isFetching,
  testID,
}: Omit<SavedDocumentProps, 'Menu'> & { isFetching: boolean }) {
  const { generatePDF } = useQuoteDetails();
  const [isAccepted, setIsAccepted] = useState(false);

  const [handleRegeneratePDF, isAsking] = useSingleAction(async () => {
    // Ends the previous wait before a new one. Otherwise a second attempt would leave `isAccepted`
    // true throughout, and the time would count from the first.
    setIsAccepted(false);
    // The rejection is handled here, so the single action ends normally and the button can be
    // pressed again.
    await generatePDF(quote.quoteId, type, true).then(
      () => setIsAccepted(true),
      ({ message }: Error) => {
        captureException(new Error(`${QuotePdfType[type]} PDF generation error: ${message}`));
        showToast({
          type: 'error',
          text1: GENERATING_QUOTE_ERROR_MESSAGE,
          visibilityTime: TOAST_TIME,
        });
      },
    );
  });
  // Ends in two ways: the reference arrives, or a new attempt resets `isAccepted`.
  const isAwaited = isAccepted && !quote.pdfReference;
  // Without this limit, a request that is accepted but brings no PDF would keep the button busy
  // for good. Accepted at second 0, it is free again at second 10.
  const hasWaitedEnough = useHasLasted(isAwaited, PDF_WAIT);

  // Busy for three successive reasons: the request is under way, the PDF is awaited, or its file
  // is being fetched.
  return (
    <InfoActionView
      message={FAILED_GENERATION_INFO.MESSAGE}
      buttonLabel={FAILED_GENERATION_INFO.BUTTON}
      onPress={handleRegeneratePDF}
      isLoading={isAsking || isFetching || (isAwaited && !hasWaitedEnough)}
      testId={testID}
    />
  );
}

interface InfoActionViewProps {
  message: string;
  buttonLabel: string;
  onPress: () => void;
  isLoading?: boolean;
  testId?: string;
}

const infoTestIds = createTestIds('info-action-view', { CTA: 'cta' });

/**
 * Used for the retry and for the notice of a late PDF. The live region lets screen readers
 * announce a changed message, and the arrow function around `onPress` keeps the press event from
 * reaching the handler as an argument.
 */
const InfoActionView = ({
  message,
  buttonLabel,
  onPress,
  isLoading,
  testId = infoTestIds.ROOT,
}: InfoActionViewProps) => (
  <View style={styles.info} testID={testId}>
    <Typography use="bodySmall" aria-live="polite">
      {message}
    </Typography>
    <Button
      block
      variant="secondary"
      label={buttonLabel}
      onPress={() => onPress()}
      isLoading={isLoading}
      testID={infoTestIds.CTA}
    />
  </View>
);

const styles = createTessalStyles(({ palette: { tessal } }) => ({
  screen: { flex: 1, backgroundColor: tessal.tokenColorLightBlue },
  preview: { flex: 1 },
  sheet: { boxShadow: `0 -2px 16px ${tessal.tokenColorLightGrey}` },
  handle: { backgroundColor: tessal.tokenColorLightGrey },
  info: { gap: spacing(2), paddingHorizontal: spacing(3), paddingVertical: spacing(2) },
}));
