import {
  type HomeownerDetails,
  type Lead,
  type LineItem,
  type Quote,
  QuoteStatus,
} from '@/schemas';
import { isSameValue } from '@/services/firestore/isSameValue';
import { DEFAULT_TITLE } from '../texts';

/** A quote with everything that the editor shows. */
export type QuoteRecord = Quote & {
  createdDate: Date;
  homeownerDetails: HomeownerDetails;
  lineItems: LineItem[];
};

export const BLANK_CUSTOMER_DETAILS: Required<HomeownerDetails> = {
  name: '',
  address: '',
  addressLine2: '',
  city: '',
  postcode: '',
  emailAddress: '',
  phoneNumber: '',
};

const DEFAULT_NEW_QUOTE = {
  quoteId: '',
  title: DEFAULT_TITLE,
  jobId: null,
  referenceNumber: '',
  lineItems: [],
  subtotalAmount: 0,
  discountAmount: 0,
  vatAmount: 0,
  totalAmount: 0,
  terms: '',
  status: QuoteStatus.DRAFT,
  converted: false,
  vatRegistrationNumber: '',
  homeownerDetails: BLANK_CUSTOMER_DETAILS,
} satisfies Quote;

/** The given fields, and for the missing ones those of a quote that was started at `startedAt`. */
export const completeQuote = (fields: Partial<Quote>, startedAt: Date): QuoteRecord => ({
  ...DEFAULT_NEW_QUOTE,
  createdDate: startedAt,
  lastUpdatedAt: startedAt,
  // A missing customer is read as one without any field.
  ...Object.fromEntries(
    Object.entries(fields).filter(([, value]) => !isSameValue(value ?? {}, {})),
  ),
});

export const fieldsOfLead = (lead: Lead): Partial<Quote> => ({
  jobId: lead.jobId,
  title: lead.title || DEFAULT_TITLE,
  homeownerDetails: {
    ...BLANK_CUSTOMER_DETAILS,
    name: lead.consumerName ?? '',
    postcode: lead.postcode ?? '',
    emailAddress: lead.consumerDetails?.email ?? '',
    phoneNumber: lead.consumerDetails?.phone ?? '',
  },
});
