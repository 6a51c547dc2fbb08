import { FirestoreCollection, type PathDescriptor } from '@/services/firestore';

export const leadDocument = (companyId: number, jobId: string): PathDescriptor => ({
  collection: FirestoreCollection.Companies,
  doc: String(companyId),
  sub: { collection: FirestoreCollection.Leads, doc: jobId },
});
