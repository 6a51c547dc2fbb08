import { useState } from 'react';
import { FirestoreCollection, setConfirmed, timestampNow } from '@/services/firestore';
import { useCompanyContext, useUserContext } from '@/session';

/** Whether the company still has to be asked to test new features, and how to record the answer. */
export function useBetaParticipation() {
  const { companyId } = useUserContext();
  const { companyV2 } = useCompanyContext();
  const [hasAnswered, setHasAnswered] = useState(false);

  async function updateBetaParticipation(isParticipating: boolean) {
    if (!companyId) throw new Error('`companyId` not defined!');
    const doc = String(companyId);
    if (isParticipating) {
      await setConfirmed({
        collection: FirestoreCollection.BetaParticipation,
        doc,
        document: { companyId, dateCreated: timestampNow() },
      });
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
