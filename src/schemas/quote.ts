import { z } from 'zod';
import {
  coerceNullishToDefault,
  coerceNullishToOptional,
  defaultWhenMissing,
  optionalDate,
  optionalText,
  safeNativeEnum,
  text,
} from './fieldRules';

export enum QuoteStatus {
  DRAFT = 'DRAFT',
  SHARED = 'SHARED',
  PAID = 'PAID',
  OVERDUE = 'OVERDUE',
}

export enum LineItemType {
  TIME = 'TIME',
  MATERIAL = 'MATERIAL',
  MISCELLANEOUS = 'MISCELLANEOUS',
}

const amount = () => coerceNullishToDefault(z.number(), 0);

export const LineItemSchema = z.object({
  description: optionalText(),
  discountAmount: amount(),
  id: z.string(),
  numberOfUnits: amount(),
  pricePerUnit: amount(),
  subtotalAmount: amount(),
  title: text(),
  totalAmount: amount(),
  type: safeNativeEnum(LineItemType),
  vatAmount: amount(),
  vatRate: amount(),
});
export type LineItem = z.infer<typeof LineItemSchema>;

const HomeownerDetailsSchema = z.object({
  address: optionalText(),
  addressLine2: optionalText(),
  city: optionalText(),
  emailAddress: optionalText(),
  name: optionalText(),
  postcode: optionalText(),
  phoneNumber: optionalText(),
});
export type HomeownerDetails = z.infer<typeof HomeownerDetailsSchema>;

/** A quote, which becomes an invoice once converted. */
export const QuoteSchema = z.object({
  converted: coerceNullishToOptional(z.boolean()),
  createdDate: optionalDate(),
  discountAmount: amount(),
  lastGeneratedPdfDate: optionalDate(),
  homeownerDetails: defaultWhenMissing(coerceNullishToOptional(HomeownerDetailsSchema), {}),
  invoiceCreatedDate: optionalDate(),
  invoiceDueDate: optionalDate(),
  invoicePaidDate: optionalDate(),
  jobId: z.string().nullish(),
  lastSharedDate: optionalDate(),
  lastUpdatedAt: optionalDate(),
  lineItems: defaultWhenMissing(coerceNullishToOptional(z.array(LineItemSchema)), []),
  pdfReference: optionalText(),
  quoteId: z.string(),
  referenceNumber: text(),
  status: defaultWhenMissing(safeNativeEnum(QuoteStatus), QuoteStatus.DRAFT),
  subtotalAmount: amount(),
  terms: text(),
  title: text(),
  totalAmount: amount(),
  vatAmount: amount(),
  vatRegistrationNumber: text(),
});
export type Quote = z.infer<typeof QuoteSchema>;
