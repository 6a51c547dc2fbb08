import { Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { useRoute } from '@react-navigation/native';
import { addDays } from 'date-fns/addDays';
import { startOfSecond } from 'date-fns/startOfSecond';
import { useState } from 'react';
import {
  InformationModal,
  Overlay,
  SimpleDatePicker,
  showToast,
  useSingleAction,
} from '@/components';
import { SAVED_INVOICE_SCREEN } from '@/config';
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
  const { quoteId } = useRoute().params as { quoteId: string };
  return <Conversion key={quoteId} quoteId={quoteId} />;
}

function Conversion({ quoteId }: { quoteId: string }) {
  const { data: quote, hookState, convertToInvoice } = useQuoteDetails(quoteId);
  const { replaceWith, goBack } = useQuoteNavigation();
  const [openedAt] = useState(() => new Date());
  // Only what the member has set: the rest follows the document.
  const [typed, setTyped] = useState<InvoiceFields>({});
  const [question, setQuestion] = useState<'convert' | 'revert'>();

  const [convert, isConverting] = useSingleAction((invoice: Quote) =>
    convertToInvoice(invoice)
      .then(() => replaceWith(SAVED_INVOICE_SCREEN, { invoiceId: quoteId }), showConversionFailure)
      .finally(() => setQuestion(undefined)),
  );

  if (!quote) return <NoDocument hookState={hookState} />;
  if (quote.converted && !isConverting) return <GiveWayToInvoice invoiceId={quoteId} />;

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
  const modal = question === 'convert' ? CONVERT_TO_INVOICE_MODAL : REVERT_TO_QUOTE_MODAL;

  return (
    <>
      <DocumentForm
        saveLabel={texts.SAVE}
        canSave={invoice.referenceNumber !== '' && !isConverting}
        onSave={() => setQuestion('convert')}
        onClose={isDirty ? () => setQuestion('revert') : goBack}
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
      {question && (
        <InformationModal
          icon="warning-circle-fill"
          iconColor={palette.tessal.tokenColorSystemOrange}
          modalTitle={modal.TITLE}
          modalDescription={modal.DESCRIPTION}
          primaryButtonLabel={modal.PRIMARY_BUTTON_LABEL}
          onPressPrimaryButton={() => {
            if (question === 'convert') return convert(invoice);
            setQuestion(undefined);
            goBack();
          }}
          mutedButtonLabel={modal.MUTED_BUTTON_LABEL}
          onPressMutedButton={() => setQuestion(undefined)}
          // A conversion that has begun can't be called back.
          loading={isConverting}
          eventName={
            question === 'convert'
              ? EVENT_TYPE.QUOTE_CONVERT_TO_INVOICE_MODAL
              : EVENT_TYPE.QUOTE_INVOICE_REVERT_TO_QUOTE
          }
        />
      )}
    </>
  );
}

function showConversionFailure(error: unknown) {
  const lacksAddress = isError(error) && error.message.includes(COMPANY_NOT_FOUND_ERROR_MESSAGE);
  showToast({
    type: 'error',
    text1: lacksAddress ? texts.TOAST_COMPANY_ADDRESS_ERROR : texts.TOAST_ERROR,
    text2: lacksAddress ? texts.TOAST_COMPANY_ADDRESS_ERROR_ADDITIONAL_INFO : undefined,
  });
}

const FixedDetails = ({ quote }: { quote: Quote }) => (
  <Overlay isEnabled opacity={0.65} wrapperStyles={styles.fixed}>
    <CustomerAddress customerAddress={quote.homeownerDetails ?? {}} hasFullAddress />
    <LineItemList lineItems={quote.lineItems ?? []} />
    <CostsSummary {...quote} />
    {quote.vatAmount > 0 && <VatRegNumber vatRegNumber={quote.vatRegistrationNumber} />}
    <TextWithIcon sectionHeader={texts.TERMS_AND_CONDITIONS} value={quote.terms} editable={false} />
  </Overlay>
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
