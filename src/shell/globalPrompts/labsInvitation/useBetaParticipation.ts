import { useState } from 'react';
import { FirestoreCollection, setDoc, timestampNow } from '@/services/firestore';
import { useCompanyContext, useUserContext } from '@/session';

/** Whether the company still has to be asked to test new features, and how to record the answer. */
export function useBetaParticipation() {
  const { companyId } = useUserContext();
  const { companyV2 } = useCompanyContext();
  const [hasAnswered, setHasAnswered] = useState(false);

  async function updateBetaParticipation(isParticipating: boolean) {
    if (!companyId) throw new Error('`companyId` not defined!');
    const doc = String(companyId);
    await Promise.all([
      setDoc({
        collection: FirestoreCollection.Companies,
        doc,
        document: { details: { hasBeenPromptedForBeta: true } },
      }),
      isParticipating &&
        setDoc({
          collection: FirestoreCollection.BetaParticipation,
          doc,
          document: { companyId, dateCreated: timestampNow() },
        }),
    ]);
    setHasAnswered(true);
  }

  const shouldAsk = !!companyV2 && !companyV2.details?.hasBeenPromptedForBeta && !hasAnswered;
  return [shouldAsk, updateBetaParticipation] as const;
}
