/*
 * Supplies two writers that each switch on one flag of a company's achievement, through a write
 * that reports its outcome by promise.
 */
import type { CompanyV2 } from '@/schemas';
import { companyDocument, setConfirmed } from '@/services/firestore';
import { useCompanyId } from '@/session';

type Achievements = NonNullable<CompanyV2['achievements']>;
export type Achievement = Achievements['onboarding'];
/**
 * The caller passes the achievement it holds, so the other flag is written back unchanged:
 * completing { completed: false, completionMessageSeen: false } changes only the first. A refusal
 * is the caller's to catch.
 */
export type AchievementWriter = (key: keyof Achievements, held: Achievement) => Promise<unknown>;

export function useAchievements() {
  const companyId = useCompanyId(
    'Unable to retrieve achievements information, there was a problem retrieving the companyId',
  );

  // A plain write shows at once: the dialog would open, though the server may still refuse.
  const writerOf =
    (change: Partial<Achievement>): AchievementWriter =>
    (key, held) =>
      setConfirmed({
        ...companyDocument(companyId),
        document: { achievements: { [key]: { ...held, ...change } } },
      });

  return {
    completeAchievement: writerOf({ completed: true }),
    setCompletionMessageSeen: writerOf({ completionMessageSeen: true }),
  };
}
