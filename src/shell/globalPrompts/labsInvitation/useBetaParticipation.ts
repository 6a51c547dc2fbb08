import { useRef, useState } from 'react';
import {
  deleteConfirmed,
  FirestoreCollection,
  setConfirmed,
  timestampNow,
} from '@/services/firestore';
import { useCompanyContext, useUserContext } from '@/session';

/** Whether the company still has to be asked to test new features, and how to record the answer. */
export function useBetaParticipation() {
  const { companyId } = useUserContext();
  const { companyV2 } = useCompanyContext();
  const [hasAnswered, setHasAnswered] = useState(false);
  // A sign-up that failed may be stored all the same, and the member may then decline.
  const mayHaveJoined = useRef(false);

  async function updateBetaParticipation(isParticipating: boolean) {
    if (!companyId) throw new Error('`companyId` not defined!');
    const doc = String(companyId);
    const participation = { collection: FirestoreCollection.BetaParticipation, doc };
    if (isParticipating) {
      mayHaveJoined.current = true;
      const document = { companyId, dateCreated: timestampNow() };
      await setConfirmed({ ...participation, document });
    } else if (mayHaveJoined.current) {
      await deleteConfirmed(participation);
    }
    // Last, as it closes the invitation for good: an answer that failed can then be given again.
    await setConfirmed({
      collection: FirestoreCollection.Companies,
      doc,
      document: { details: { hasBeenPromptedForBeta: true } },
    });
    setHasAnswered(true);
  }

  const shouldAsk = !!companyV2 && !companyV2.details?.hasBeenPromptedForBeta && !hasAnswered;
  return [shouldAsk, updateBetaParticipation] as const;
}
