import { Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { useRoute } from '@react-navigation/native';
import { addDays } from 'date-fns/addDays';
import { startOfSecond } from 'date-fns/startOfSecond';
import { useState } from 'react';
import {
  Faded,
  InformationModal,
  SimpleDatePicker,
  showToast,
  useLeaveGuard,
  useSingleAction,
} from '@/components';
import { SAVED_INVOICE_SCREEN, type ScreenRoute } from '@/config';
import type { Quote } from '@/schemas';
import { EVENT_TYPE, isError } from '@/services/telemetry';
import { COMPANY_NOT_FOUND_ERROR_MESSAGE } from '../hooks/quoteOperations';
import { useQuoteDetails } from '../hooks/useQuoteDetails';
import { useQuoteNavigation } from '../hooks/useQuoteNavigation';
import { CostsSummary } from '../parts/CostsSummary';
import { CustomerAddress } from '../parts/CustomerAddress';
import { DocumentForm } from '../parts/DocumentForm';
import { LineItemList } from '../parts/LineItemList';
import { GiveWayToInvoice, NoDocument } from '../parts/standIns';
import { TextWithIcon } from '../parts/TextWithIcon';
import { VatRegNumber } from '../parts/VatRegNumber';
import {
  CONVERT_TO_INVOICE_MODAL,
  REVERT_TO_QUOTE_MODAL,
  INVOICE_DETAILS_FORM as texts,
} from '../texts';

const DAYS_TO_PAY = 7;

type InvoiceFields = Partial<
  Pick<Quote, 'referenceNumber' | 'invoiceCreatedDate' | 'invoiceDueDate'>
>;

const testIds = createTestIds('invoice-details', {
  INVOICE_NUMBER_INPUT: 'invoice-number-input',
  INVOICE_DATE_PICKER: 'invoice-date-picker',
  DUE_DATE_PICKER: 'due-date-picker',
  CLOSE_BUTTON: 'cross-nav-button',
  SAVE_BUTTON: 'save-button',
});

/** Turns a quote into an invoice: the member gives it a number and two dates. */
export function InvoiceDetails() {
  const { quoteId } = useRoute<ScreenRoute<'Quotes and invoices - Invoice Details'>>().params;
  const { data: quote, hookState, convertToInvoice } = useQuoteDetails(quoteId);

  if (!quote) return <NoDocument hookState={hookState} />;
  return <Conversion key={quoteId} quote={quote} onConvert={convertToInvoice} />;
}

interface ConversionProps {
  quote: Quote;
  onConvert: (invoice: Quote) => Promise<void>;
}

function Conversion({ quote, onConvert }: ConversionProps) {
  const { replaceWith, goBack } = useQuoteNavigation();
  const [openedAt] = useState(() => new Date());
  // Only what the member has set: the rest follows the document.
  const [typed, setTyped] = useState<InvoiceFields>({});
  const [isConfirming, setIsConfirming] = useState(false);

  const openInvoice = () => replaceWith(SAVED_INVOICE_SCREEN, { invoiceId: quote.quoteId });
  const [convert, isConverting] = useSingleAction(() =>
    onConvert(invoice)
      .then(() => exit.leaveBy(openInvoice), showConversionFailure)
      .finally(() => setIsConfirming(false)),
  );

  const invoice = {
    ...quote,
    invoiceCreatedDate: openedAt,
    invoiceDueDate: addDays(openedAt, DAYS_TO_PAY),
    ...typed,
  };
  const set = (fields: InvoiceFields) => setTyped(before => ({ ...before, ...fields }));
  const isDirty =
    invoice.referenceNumber !== quote.referenceNumber ||
    Boolean(typed.invoiceCreatedDate ?? typed.invoiceDueDate);
  const exit = useLeaveGuard({
    hasUnsavedWork: isDirty && !quote.converted,
    isSaving: isConverting,
  });

  if (quote.converted && !isConverting) return <GiveWayToInvoice invoiceId={quote.quoteId} />;
  return (
    <>
      <DocumentForm
        saveLabel={texts.SAVE}
        canSave={invoice.referenceNumber !== '' && !isConverting}
        onSave={() => setIsConfirming(true)}
        onClose={isDirty ? () => exit.askBefore(goBack) : goBack}
        testIds={testIds}
      >
        <Typography use="pageHeader" useVariant="subHeadingSemiBold" style={styles.title}>
          {quote.title}
        </Typography>
        <TextWithIcon
          sectionHeader={texts.INVOICE_NUMBER}
          placeholderText={texts.ADD_INVOICE_NUMBER}
          iconName="hash"
          showIcon={invoice.referenceNumber === ''}
          value={invoice.referenceNumber}
          onChange={referenceNumber => set({ referenceNumber })}
          testID={testIds.INVOICE_NUMBER_INPUT}
        />
        <SimpleDatePicker
          sectionHeader={texts.INVOICE_DATE}
          shownDate={invoice.invoiceCreatedDate}
          onConfirm={date => set({ invoiceCreatedDate: startOfSecond(date) })}
          testID={testIds.INVOICE_DATE_PICKER}
        />
        <SimpleDatePicker
          sectionHeader={texts.DUE_DATE}
          shownDate={invoice.invoiceDueDate}
          onConfirm={date => set({ invoiceDueDate: startOfSecond(date) })}
          testID={testIds.DUE_DATE_PICKER}
        />
        <FixedDetails quote={quote} />
      </DocumentForm>
      {isConfirming && (
        <Question
          texts={CONVERT_TO_INVOICE_MODAL}
          eventName={EVENT_TYPE.QUOTE_CONVERT_TO_INVOICE_MODAL}
          onYes={convert}
          onCancel={() => setIsConfirming(false)}
          // A conversion that has begun can't be called back.
          isBusy={isConverting}
        />
      )}
      {exit.isAsking && (
        <Question
          texts={REVERT_TO_QUOTE_MODAL}
          eventName={EVENT_TYPE.QUOTE_INVOICE_REVERT_TO_QUOTE}
          onYes={exit.discard}
          onCancel={exit.stay}
        />
      )}
    </>
  );
}

interface QuestionProps {
  texts: typeof CONVERT_TO_INVOICE_MODAL | typeof REVERT_TO_QUOTE_MODAL;
  eventName: string;
  onYes: () => void;
  onCancel: () => void;
  isBusy?: boolean;
}

const Question = ({ texts: copy, eventName, onYes, onCancel, isBusy }: QuestionProps) => (
  <InformationModal
    icon="warning-circle-fill"
    iconColor={palette.tessal.tokenColorSystemOrange}
    modalTitle={copy.TITLE}
    modalDescription={copy.DESCRIPTION}
    primaryButtonLabel={copy.PRIMARY_BUTTON_LABEL}
    onPressPrimaryButton={onYes}
    mutedButtonLabel={copy.MUTED_BUTTON_LABEL}
    onPressMutedButton={onCancel}
    loading={isBusy}
    eventName={eventName}
  />
);

function showConversionFailure(error: unknown) {
  const lacksAddress = isError(error) && error.message.includes(COMPANY_NOT_FOUND_ERROR_MESSAGE);
  showToast({
    type: 'error',
    text1: lacksAddress ? texts.TOAST_COMPANY_ADDRESS_ERROR : texts.TOAST_ERROR,
    text2: lacksAddress ? texts.TOAST_COMPANY_ADDRESS_ERROR_ADDITIONAL_INFO : undefined,
  });
}

const FixedDetails = ({ quote }: { quote: Quote }) => (
  <Faded isEnabled opacity={0.65} wrapperStyles={styles.fixed}>
    <CustomerAddress customerAddress={quote.homeownerDetails ?? {}} hasFullAddress />
    <LineItemList lineItems={quote.lineItems ?? []} />
    <CostsSummary {...quote} />
    {quote.vatAmount > 0 && <VatRegNumber vatRegNumber={quote.vatRegistrationNumber} />}
    <TextWithIcon
      sectionHeader={texts.TERMS_AND_CONDITIONS}
      value={quote.terms}
      multiline
      editable={false}
    />
  </Faded>
);

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  title: {
    paddingHorizontal: spacing(3),
    paddingVertical: spacing(1.75),
    color: tessal.tokenColorBlack,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  fixed: {
    flexGrow: 0,
    flexBasis: 'auto',
    gap: spacing(2.5),
    backgroundColor: tessal.tokenColorLightBlue,
  },
}));
