import { createTessalStyles, getTestID, tessal, useDesktopMediaQuery } from '@bwk/style';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { InformationModal, isImageFlagged } from '@/components';
import { IS_WEB, PROFILE_SCREEN } from '@/config';
import { SuggestBanner } from '@/screens/Upgrade';
import { captureException } from '@/services/telemetry';
import { useCompanyContext } from '@/session';
import { useFeatureFlag } from '@/state';
import { DashboardHeader } from './DashboardHeader';
import { ChannelPerformance } from './Performance/ChannelPerformance';
import { NoStats } from './Performance/NoStats';
import { hasChannelPerformance } from './Performance/performanceRules';
import { InLifeOptimisation } from './Todos/InLifeOptimisation';
import { Onboarding } from './Todos/Onboarding';
import { useAchievements } from './Todos/useAchievements';
import { useInLifeCompletion } from './Todos/useInLifeCompletion';
import {
  COMPLETION_MODAL_EVENT_NAME,
  IN_LIFE_COMPLETION_MODAL,
  IN_LIFE_COMPLETION_MODAL_EVENT_NAME,
  ONBOARDING_COMPLETION_MODAL,
} from './texts';
import { useInLifeOptimisation } from './useInLifeOptimisation';

/**
 * Stands in while the company or its achievements are absent. With both flags false the onboarding
 * list shows and no praise can appear. As a module constant it is the same object on each render.
 */
const NOT_ONBOARDED = { completed: false, completionMessageSeen: false };

export function Dashboard() {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  // The hook stands on the left of && so that it runs on each render, whatever the platform.
  const isFramed = useDesktopMediaQuery() && IS_WEB;
  const { company, companyV2 } = useCompanyContext();
  const { completeAchievement, setCompletionMessageSeen } = useAchievements();
  const isInLifeEnabled = useFeatureFlag('enable_in_life_optimisation_v1');
  const optimisation = useInLifeOptimisation();
  // The double negation turns absent optimisation data into false, so that it counts as not
  // optimised here.
  const inLifeCompletion = useInLifeCompletion(!!optimisation?.userIsOptimised);

  const logo = companyV2?.details?.logo;
  const onboarding = companyV2?.achievements?.onboarding ?? NOT_ONBOARDED;
  // Local half of the acknowledgement: it hides the praise at once, without waiting for the stored
  // flag to come back through the company context.
  const [hasReadPraise, setHasReadPraise] = useState(false);
  const isPraised = onboarding.completionMessageSeen || hasReadPraise;
  // Completing the tasks isn't enough. With completed true and completionMessageSeen false, the
  // onboarding list stays behind the modal until closePraise runs; then isPraised turns true and
  // the in-life list may take its place.
  const isOnboarded = onboarding.completed && isPraised;

  // Sets the local flag first, so the modal closes even if storing fails; a failure is only
  // reported.
  function closePraise() {
    setHasReadPraise(true);
    // If this isn't stored, the praise comes back at the next start.
    setCompletionMessageSeen('onboarding', onboarding).catch(captureException);
  }

  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <DashboardHeader
        logoUrl={logo?.url}
        isLogoFlagged={isImageFlagged(logo?.status)}
        onPress={() => navigation.navigate(PROFILE_SCREEN)}
      />
      <ScrollView
        style={styles.page}
        contentContainerStyle={isFramed && styles.framed}
        testID={getTestID('dashboard')}
      >
        <SuggestBanner />
        {!isOnboarded && (
          <Onboarding onboardingAchievement={onboarding} onComplete={completeAchievement} />
        )}
        {isOnboarded && isInLifeEnabled && optimisation?.userIsOptimised === false && (
          <InLifeOptimisation inLifeOptimisationData={optimisation} />
        )}
        {hasChannelPerformance(company, companyV2) ? <ChannelPerformance /> : <NoStats />}
      </ScrollView>
      {isFocused && onboarding.completed && !isPraised && (
        <CompletionModal
          texts={ONBOARDING_COMPLETION_MODAL}
          eventName={COMPLETION_MODAL_EVENT_NAME}
          onDismiss={closePraise}
        />
      )}
      {inLifeCompletion.isDue && (
        <CompletionModal
          texts={IN_LIFE_COMPLETION_MODAL}
          eventName={IN_LIFE_COMPLETION_MODAL_EVENT_NAME}
          onDismiss={inLifeCompletion.acknowledge}
        />
      )}
    </SafeAreaView>
  );
}

interface CompletionModalProps {
  /**
   * Both sets of texts pass through this type, so the in-life texts must have the shape of the
   * onboarding ones.
   */
  texts: typeof ONBOARDING_COMPLETION_MODAL;
  eventName: string;
  onDismiss: () => void;
}

const CompletionModal = ({ texts, eventName, onDismiss }: CompletionModalProps) => (
  <InformationModal
    icon="star-circle-fill"
    iconColor={tessal.tokenColorPrimaryBlue}
    modalTitle={texts.TITLE}
    modalDescription={texts.DESCRIPTION}
    primaryButtonLabel={texts.BUTTON_LABEL}
    onPressPrimaryButton={onDismiss}
    eventName={eventName}
  />
);

const styles = createTessalStyles(({ spacing }) => ({
  screen: { flex: 1, backgroundColor: tessal.tokenColorPrimaryWhite },
  page: { backgroundColor: tessal.tokenColorLightBlue },
  framed: { padding: spacing(3), gap: spacing(1) },
}));
