import { privateApi, QuotePdfType, tradesApi } from '@/api';
import { type CompanyV2, QuoteStatus } from '@/schemas';
import { setConfirmed, setDoc, updateConfirmed } from '@/services/firestore';
import { completeQuote } from '../rules/newQuote';
import { quoteOperations } from './quoteOperations';

jest.mock('@/api', () => ({
  QuotePdfType: { Invoice: 1, Quote: 2 },
  privateApi: { fetchCompanyById: jest.fn() },
  tradesApi: { generateQuoteInvoicePDF: jest.fn() },
}));
jest.mock('@/services/firestore', () => ({
  FirestoreCollection: { Companies: 'companies', Quotes: 'quotes' },
  setDoc: jest.fn(),
  setConfirmed: jest.fn(),
  updateDoc: jest.fn(),
  updateConfirmed: jest.fn(),
  serverTimestamp: () => 'server time',
  deleteField: () => 'removed',
}));

const requestPdf = jest.mocked(tradesApi.generateQuoteInvoicePDF);
const update = jest.fn();
const quote = completeQuote({ quoteId: 'q' }, new Date());
const company = {
  details: { vatRegistrationNumber: '111111111' },
  saasTempOnly: { companyAddress: '1 Mill Lane' },
} as CompanyV2;
const operations = quoteOperations(7, company);

function store(stored: object) {
  const write: typeof setConfirmed = async ({ document }) => {
    const changes = typeof document === 'function' ? document(stored) : document;
    if (changes) update(changes);
    return changes !== undefined;
  };
  jest.mocked(updateConfirmed).mockImplementation(write);
  jest.mocked(setConfirmed).mockImplementation(write);
}

beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(privateApi.fetchCompanyById).mockRejectedValue(new Error('down'));
  store({});
});

test.each([
  ['222222222', true],
  ['', true],
  ['111111111', false],
  ['2', false],
  ['22222222', false],
])('a new quote gives the company its VAT number "%s": %s', async (number, isCopied) => {
  await operations.createQuote({ ...quote, vatRegistrationNumber: number });
  const companyWrites = jest.mocked(setDoc).mock.calls.filter(([{ sub }]) => !sub);
  expect(companyWrites.map(([{ document }]) => document)).toEqual(
    isCopied ? [{ details: { vatRegistrationNumber: number } }] : [],
  );
});

test.each(['createQuote', 'editQuote', 'convertToInvoice'] as const)(
  '%s makes a draft, and succeeds without the address service and the PDF',
  async operation => {
    requestPdf.mockRejectedValueOnce(new Error('down'));
    await operations[operation]({ ...quote, status: QuoteStatus.SHARED, pdfReference: 'old.pdf' });
    expect(update.mock.lastCall[0]).toMatchObject({
      status: 'DRAFT',
      pdfReference: '',
      lastSharedDate: 'removed',
      converted: operation === 'convertToInvoice',
    });
  },
);

test('a screen that is out of date cannot change a paid invoice', async () => {
  store({ converted: true, status: 'PAID', pdfReference: 'invoice.pdf' });
  await operations.convertToInvoice(quote);
  await operations.updateDocumentStatus('q', QuoteStatus.OVERDUE);
  await expect(operations.editQuote(quote)).rejects.toThrow();
  expect(update).not.toHaveBeenCalled();
  expect(requestPdf).not.toHaveBeenCalled();
});

test('a conversion whose answer was lost is repeated, with what was changed since', async () => {
  store({ converted: true, status: 'DRAFT', pdfReference: '' });
  await operations.convertToInvoice({ ...quote, referenceNumber: 'INV-2' });
  expect(update).toHaveBeenCalledWith(expect.objectContaining({ referenceNumber: 'INV-2' }));
  expect(requestPdf).toHaveBeenCalledWith(7, 'q', QuotePdfType.Invoice);
});

test('a retry empties the reference before it asks', async () => {
  await operations.generatePDF('q', QuotePdfType.Quote, true);
  expect(update.mock.invocationCallOrder[0]).toBeLessThan(requestPdf.mock.invocationCallOrder[0]!);
});
