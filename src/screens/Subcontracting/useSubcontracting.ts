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

  // A damaged offer counts as none, and is replaced whole.
  const isDamaged = error instanceof DamagedDocumentError;

  // Not a plain write: it shows at once, and a refused first offer would stay on the screen.
  function saveOffer(offer: Offer, touched: Partial<Offer>) {
    const dateModified = new Date();
    return setConfirmed({
      ...path,
      document: stored => ({
        ...(stored && !isDamaged ? touched : offer),
        companyId,
        dateModified,
        dateCreated: stored?.dateCreated ? undefined : dateModified,
      }),
    });
  }

  // Once read, a later failure doesn't close the form.
  const [isKnown, setIsKnown] = useState(false);
  const isReadable = !loading && (!error || isDamaged);
  if (!isKnown && (data || isReadable)) setIsKnown(true);

  return { data, isKnown, hasFailed: !loading && !isReadable, saveOffer };
}
