import { useState } from 'react';
import type { Subcontracting } from '@/schemas';
import {
  DamagedDocumentError,
  setConfirmed,
  subcontractingDocument,
  useFirestoreDocument,
} from '@/services/firestore';
import { useUserContext } from '@/session';

export type Offer = Pick<Subcontracting, 'available' | 'dailyRate'>;

/** The company's offer to work for other members. */
export function useSubcontracting() {
  const { companyId } = useUserContext();
  const path = subcontractingDocument(companyId);
  const [data, loading, error] = useFirestoreDocument({
    ...path,
    enabled: Boolean(companyId),
  });

  // A plain write that is refused would leave its record on the screen, as a document that goes away
  // keeps its last one.
  function saveOffer(offer: Offer) {
    const dateModified = new Date();
    const dateCreated = data?.dateCreated ? undefined : dateModified;
    const document = { ...offer, companyId, dateModified, dateCreated };
    return setConfirmed({ ...path, document });
  }

  // A damaged offer counts as none. Once read, a later failure doesn't close the form.
  const [isKnown, setIsKnown] = useState(false);
  const isReadable = !loading && (!error || error instanceof DamagedDocumentError);
  if (!isKnown && (data || isReadable)) setIsKnown(true);

  return { data, isKnown, hasFailed: !loading && !isReadable, saveOffer };
}
