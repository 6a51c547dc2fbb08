import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useNavigationLinks } from '@/navigation';
import { deviceStore } from '@/services/deviceStore';
import { createQueue } from '@/services/queue';
import { EVENT_TYPE } from '@/services/telemetry';
import { useUserContext } from '@/session';
import { logClicked, logCompleted, useLogViewed } from '../events';
import { GETTING_STARTED } from '../texts';
import { companyKey } from './companyKey';
import { MemberTodo } from './MemberTodo';
import { getOnboardingSteps, type OnboardingStep } from './onboardingSteps';
import type { Achievement, AchievementWriter } from './useAchievements';
import { useOnboarding } from './useOnboarding';

interface OnboardingProps {
  onboardingAchievement: Achievement;
  onComplete: AchievementWriter;
}

/** Leads a new member through the steps that make a profile work. */
export function Onboarding({ onboardingAchievement, onComplete }: OnboardingProps) {
  const navigation = useNavigation();
  const { globalRoutesKeyedByName } = useNavigationLinks();
  const { companyId } = useUserContext();
  const { onboardingData, revision } = useOnboarding();
  // Deleting the only quote doesn't take its tick away.
  const [hasSeenQuote, setHasSeenQuote] = useState(false);

  useLogViewed(EVENT_TYPE.ONBOARDING_WIDGET);

  const recordProgress = useEffectEvent(() => {
    if (!onboardingData) return;
    const steps = getOnboardingSteps(onboardingData);
    if (onboardingData.hasCreatedAQuote) setHasSeenQuote(true);
    // A step that could not be stored is tried again at the next change.
    if (!onboardingAchievement.completed && steps.every(({ isChecked }) => isChecked)) {
      onComplete('onboarding', onboardingAchievement).catch(() => {});
    }
    logNewlyCompleted(steps, companyId).catch(() => {});
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a refused write must not set off the next.
  useEffect(() => recordProgress(), [revision]);

  if (!onboardingData) return null;

  function open({ eventType, eventParams, getTarget }: OnboardingStep) {
    logClicked(eventType, eventParams);
    const target = getTarget();
    // A step's screen can be missing, as that of quotes is while they are switched off.
    if (target[0] in globalRoutesKeyedByName) navigation.navigate(...target);
  }

  const hasCreatedAQuote = onboardingData.hasCreatedAQuote || hasSeenQuote;
  const todos = getOnboardingSteps({ ...onboardingData, hasCreatedAQuote })
    .map(step => ({ ...step, cta: () => open(step) }))
    .sort((a, b) => Number(a.isChecked) - Number(b.isChecked));

  return (
    <MemberTodo
      headerText={GETTING_STARTED.HEADER}
      subheaderText={GETTING_STARTED.SUBHEADER}
      showProgress
      todos={todos}
    />
  );
}

const enqueue = createQueue();

/** One pass at a time: two that overlap would both find a marker missing. */
const logNewlyCompleted = (steps: OnboardingStep[], companyId: number | undefined) =>
  enqueue(async () => {
    const stored = await deviceStore.readAll(steps.map(step => companyKey(step.marker, companyId)));
    for (const [index, { isChecked, marker, eventType, eventParams }] of steps.entries()) {
      if (!isChecked || stored[index]) continue;
      logCompleted(eventType, eventParams);
      await deviceStore.write(companyKey(marker, companyId), 'true');
    }
  });
