import type { Subcontracting } from '@/schemas';
import {
  DamagedDocumentError,
  FirestoreCollection,
  runTransaction,
  useFirestoreDocument,
} from '@/services/firestore';
import { useUserContext } from '@/session';

export type Offer = Pick<Subcontracting, 'available' | 'dailyRate'>;

/** The company's offer to work for other members. */
export function useSubcontracting() {
  const { companyId } = useUserContext();
  const path = { collection: FirestoreCollection.Subcontracting, doc: companyId?.toString() };
  const [data, loading, error] = useFirestoreDocument<Subcontracting>({
    ...path,
    enabled: Boolean(companyId),
  });

  // A transaction shows nothing until it has succeeded. A plain write that is refused would leave
  // its record on the screen, as a document that goes away keeps its last one.
  const saveOffer = (offer: Offer) =>
    runTransaction({
      ...path,
      transaction(document) {
        const fields = { ...offer, companyId, dateModified: new Date() };
        if (data?.dateCreated) document.update(fields);
        else document.set({ ...fields, dateCreated: fields.dateModified }, { merge: true });
      },
    });

  return {
    data,
    /** Until then a save could overwrite an offer unseen. A damaged one counts as none. */
    isKnown: Boolean(data) || (!loading && (!error || error instanceof DamagedDocumentError)),
    saveOffer,
  };
}
