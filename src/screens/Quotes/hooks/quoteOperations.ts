import { privateApi, QuotePdfType, tradesApi } from '@/api';
import { type CompanyV2, type Quote, QuoteStatus } from '@/schemas';
import {
  deleteConfirmed,
  deleteDoc,
  deleteField,
  type StoredFields,
  serverTimestamp,
  setConfirmed,
  setDoc,
  updateConfirmed,
  updateDoc,
} from '@/services/firestore';
import { captureException, EVENT_TYPE, isHttpOfflineError, logEvent } from '@/services/telemetry';
import { toAddressLine } from '../rules/formats';
import { setPdfRequestFailed } from './failedPdfRequests';
import { companyDocument, quoteDocument } from './quoteDocument';

export const COMPANY_NOT_FOUND_ERROR_MESSAGE = 'Company address was not found';

const HALF_TYPED_VAT_NUMBER = /^\d{1,8}$/;

const report = (error: unknown, method: string) =>
  captureException(error, { tags: { module: 'useQuoteDetails', method } });

/** Leaves out the dates that only a change of status or the server sets. */
const fieldsOf = ({ invoicePaidDate, lastSharedDate, lastGeneratedPdfDate, ...fields }: Quote) => ({
  ...fields,
  lastUpdatedAt: serverTimestamp(),
});

/** A changed document is a draft again, and has no PDF until the server has made a new one. */
const asNewDraft = (quote: Quote) => ({
  ...fieldsOf(quote),
  status: QuoteStatus.DRAFT,
  pdfReference: '',
  lastSharedDate: deleteField(),
});

/**
 * One without a PDF is an earlier attempt whose answer was lost. The member may have changed its number
 * or dates since, so it is converted again.
 */
const isIssuedInvoice = ({ converted, pdfReference, status }: StoredFields) =>
  converted === true && (Boolean(pdfReference) || status !== QuoteStatus.DRAFT);

export function quoteOperations(companyId: number, company?: CompanyV2) {
  const knownAddress = company?.saasTempOnly?.companyAddress;

  /** Updates a document unless its stored state forbids it, and tells whether it did. */
  const updateUnless = (
    quoteId: string,
    isForbidden: (stored: StoredFields) => boolean,
    changes: StoredFields,
  ) =>
    updateConfirmed({
      ...quoteDocument(companyId, quoteId),
      document: stored => (stored && isForbidden(stored) ? undefined : changes),
    });

  /** Changes a quote; an invoice stays as it is. */
  async function updateQuote(
    quoteId: string,
    changes: StoredFields,
    isForbidden = ({ converted }: StoredFields) => converted === true,
  ) {
    setPdfRequestFailed(quoteId, false);
    try {
      return await updateUnless(quoteId, isForbidden, changes);
    } catch (error) {
      // The change may have arrived all the same, and then nobody has asked for its PDF.
      setPdfRequestFailed(quoteId, true);
      throw error;
    }
  }

  /** Brings the address that the PDFs print up to date. Never fails. */
  async function fetchAddress() {
    try {
      const { data: legacy } = await privateApi.fetchCompanyById(companyId);
      const companyAddress = toAddressLine(legacy.data.displayAddress ?? '');
      if (companyAddress && companyAddress !== knownAddress) {
        const document = { saasTempOnly: { companyAddress } };
        await updateDoc({ ...companyDocument(companyId), document });
      }
      return companyAddress;
    } catch (error) {
      if (!isHttpOfflineError(error)) report(error, 'fetchAddress');
      return undefined;
    }
  }

  async function keepVatNumber(vatRegistrationNumber: string) {
    if (vatRegistrationNumber === company?.details?.vatRegistrationNumber) return;
    if (HALF_TYPED_VAT_NUMBER.test(vatRegistrationNumber)) return;
    const document = { details: { vatRegistrationNumber } };
    await setDoc({ ...companyDocument(companyId), document });
  }

  async function generatePDF(quoteId: string, type: QuotePdfType, reset = false) {
    try {
      // Before the request: a fast server has written its path by the time it answers.
      if (reset) {
        const document = { pdfReference: '', lastUpdatedAt: serverTimestamp() };
        await updateConfirmed({ ...quoteDocument(companyId, quoteId), document });
      }
      await tradesApi.generateQuoteInvoicePDF(companyId, quoteId, type);
      setPdfRequestFailed(quoteId, false);
    } catch (error) {
      setPdfRequestFailed(quoteId, true);
      report(error, 'generatePDF');
      throw error;
    }
  }

  /** The document is stored whatever becomes of this: its screen offers to ask again. */
  const requestPdf = (quoteId: string, type: QuotePdfType) =>
    generatePDF(quoteId, type).catch(() => {});

  return {
    generatePDF,

    async createQuote(quote: Quote) {
      const { quoteId, jobId, totalAmount } = quote;
      await Promise.all([
        setConfirmed({
          ...quoteDocument(companyId, quoteId),
          // Typed during the first save, and saved again: the first PDF lacks it.
          document: stored => (stored ? asNewDraft(quote) : fieldsOf(quote)),
        }),
        keepVatNumber(quote.vatRegistrationNumber),
      ]);
      await fetchAddress();
      await requestPdf(quoteId, QuotePdfType.Quote);
      logEvent(EVENT_TYPE.QUOTE_SAVED, {
        quote_id: quoteId,
        job_value: totalAmount,
        ...(jobId && { job_id: jobId }),
      });
    },

    async editQuote(quote: Quote) {
      const { quoteId } = quote;
      const isStored = await updateQuote(quoteId, asNewDraft(quote));
      if (!isStored) throw new Error('An invoice cannot be edited');
      await fetchAddress();
      await requestPdf(quoteId, QuotePdfType.Quote);
      logEvent(EVENT_TYPE.QUOTE_EDITED, { quote_id: quoteId });
    },

    async convertToInvoice(quote: Quote) {
      const { quoteId, totalAmount } = quote;
      const address = (await fetchAddress()) || knownAddress;
      if (!address) throw new Error(`${COMPANY_NOT_FOUND_ERROR_MESSAGE} for ${companyId}`);
      const isStored = await updateQuote(
        quoteId,
        { ...asNewDraft(quote), converted: true },
        isIssuedInvoice,
      );
      // An invoice already, perhaps a paid one: it stays as it is.
      if (!isStored) return;
      await requestPdf(quoteId, QuotePdfType.Invoice);
      logEvent(EVENT_TYPE.QUOTE_CONVERTED_TO_INVOICE, {
        quote_id: quoteId,
        job_value: totalAmount,
      });
    },

    async updateDocumentStatus(quoteId: string, status: QuoteStatus) {
      await updateUnless(quoteId, stored => stored.status === QuoteStatus.PAID, {
        status,
        ...(status === QuoteStatus.SHARED && { lastSharedDate: serverTimestamp() }),
        ...(status === QuoteStatus.PAID && { invoicePaidDate: serverTimestamp() }),
      });
    },

    /** Takes back a new quote whose save failed: it may have arrived. */
    discardQuote: (quoteId: string) =>
      deleteDoc(quoteDocument(companyId, quoteId)).catch(error => report(error, 'discardQuote')),

    async deleteQuote(quoteId: string) {
      await deleteConfirmed(quoteDocument(companyId, quoteId));
      logEvent(EVENT_TYPE.QUOTE_DELETED, { quote_id: quoteId });
    },
  };
}
