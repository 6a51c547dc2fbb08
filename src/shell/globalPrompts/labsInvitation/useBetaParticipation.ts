import { useState } from 'react';
import {
  betaParticipationDocument,
  companyDocument,
  runTransaction,
  timestampNow,
} from '@/services/firestore';
import { useCompanyContext, useUserContext } from '@/session';

/** Whether the company still has to be asked to test new features, and how to record the answer. */
export function useBetaParticipation() {
  const { companyId } = useUserContext();
  const { companyV2 } = useCompanyContext();
  const [hasAnswered, setHasAnswered] = useState(false);

  async function updateBetaParticipation(isParticipating: boolean) {
    // An answer that isn't stored is asked for again at the next start.
    setHasAnswered(true);
    if (!companyId) throw new Error('`companyId` not defined!');
    await runTransaction({
      ...companyDocument(companyId),
      transaction(company, include) {
        company.set({ details: { hasBeenPromptedForBeta: true } }, { merge: true });
        if (!isParticipating) return;
        const participation = include(betaParticipationDocument(companyId));
        participation.set({ companyId, dateCreated: timestampNow() }, { merge: true });
      },
    });
  }

  const shouldAsk = !!companyV2 && !companyV2.details?.hasBeenPromptedForBeta && !hasAnswered;
  return [shouldAsk, updateBetaParticipation] as const;
}
