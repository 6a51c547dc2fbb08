import { FirestoreCollection, type PathDescriptor } from '@/services/firestore';

export const companyDocument = (companyId: number): PathDescriptor => ({
  collection: FirestoreCollection.Companies,
  doc: String(companyId),
});

/** Without an id, all quotes and invoices of the company. */
export const quoteDocument = (companyId: number, quoteId?: string): PathDescriptor => ({
  ...companyDocument(companyId),
  sub: { collection: FirestoreCollection.Quotes, doc: quoteId },
});
