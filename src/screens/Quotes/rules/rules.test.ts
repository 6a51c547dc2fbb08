import { type Quote, QuoteSchema, QuoteStatus } from '@/schemas';
import { toAddressLine } from './formats';
import { completeQuote } from './newQuote';
import { hasPDFGenerationFailed, isPastDue, isPaymentExpected } from './status';
import { toVatDigits, validateCustomerDetails, validatePhoneNumber } from './validators';

test.each([
  ['', true],
  ['07700900123', true],
  ['07700 900-123', true],
  ['447700900123', true],
  ['+44 7700 900123', true],
  ['7700900123', false],
  ['0770090012', false],
  ['(07700) 900123', false],
  ['00447700900123', false],
])('the phone number "%s" is acceptable: %s', (text, expected) => {
  expect(validatePhoneNumber(text)).toBe(expected);
});

test.each([{}, { homeownerDetails: null }, { homeownerDetails: {} }])(
  'a stored quote with %j lacks its customer',
  fields => {
    const quote = completeQuote(QuoteSchema.parse({ quoteId: 'q', ...fields }), new Date());
    expect(validateCustomerDetails(quote.homeownerDetails)).toBe(false);
  },
);

test.each(['GB 123 4567 89 001', '\u06f1\u06f2\u06f3456789'])(
  'the VAT number "%s" keeps all nine digits',
  text => {
    expect(toVatDigits(text)).toBe('123456789');
  },
);

test.each([
  '1 Mill Lane<br />Bath<br/>BA1 5SR',
  '1 Mill Lane,<br /> Bath, <br /><br />BA1 5SR<br />',
])('%s goes on one line', displayAddress => {
  expect(toAddressLine(displayAddress)).toBe('1 Mill Lane, Bath, BA1 5SR');
});

describe('at noon on 10 March', () => {
  const at = (time: string) => new Date(`2025-03-${time}`);
  beforeAll(() => jest.useFakeTimers({ now: at('10T12:00') }));
  afterAll(() => jest.useRealTimers());

  test.each([
    [{}, false],
    [{ lastUpdatedAt: at('10T11:45') }, false],
    [{ lastUpdatedAt: at('10T11:44:59') }, true],
    [{ lastUpdatedAt: at('01T12:00'), pdfReference: 'a.pdf' }, false],
  ])('the PDF of %j has failed: %s', (quote, expected) => {
    expect(hasPDFGenerationFailed(quote as Quote)).toBe(expected);
  });

  test.each([
    [QuoteStatus.SHARED, '11T00:00', false, false],
    [QuoteStatus.SHARED, '10T00:00', false, true],
    [QuoteStatus.DRAFT, '10T09:00', false, false],
    [QuoteStatus.OVERDUE, '09T23:59', true, true],
    [QuoteStatus.PAID, '09T23:59', true, false],
  ])('a %s invoice due on the %s: past due %s, asked about %s', (status, due, isLate, isAsked) => {
    const invoice = { status, invoiceDueDate: at(due) } as Quote;
    const now = new Date();
    expect([isPastDue(invoice, now), isPaymentExpected(invoice, now)]).toEqual([isLate, isAsked]);
  });
});
