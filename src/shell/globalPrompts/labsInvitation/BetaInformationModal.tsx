/*
 * Shows the invitation while the flag is on and `useBetaParticipation` says the company has yet to
 * answer. Both buttons go through `answer`, which hands the choice to the hook and deals with a
 * failed write.
 */
import { InformationModalV2, showFailureToast } from '@/components';
import { captureException, EVENT_TYPE } from '@/services/telemetry';
import { useFeatureFlag } from '@/state';
import { BetaIllustration } from './BetaIllustration';
import {
  BETA_INFORMATION_MODAL_CANCEL_BUTTON,
  BETA_INFORMATION_MODAL_OPT_IN_BUTTON,
  BETA_INFORMATION_MODAL_PARAGRAPH,
  BETA_INFORMATION_MODAL_SUBTITLE,
  BETA_INFORMATION_MODAL_TITLE,
} from './texts';
import { useBetaParticipation } from './useBetaParticipation';

/** Asks a company, once, whether it wants to test new features. */
export function BetaInformationModal() {
  const isOn = useFeatureFlag('enable_labs_modal', { enabledInDev: true });
  const [shouldAsk, updateBetaParticipation] = useBetaParticipation();

  // The hook's function is async, so a missing `companyId` arrives here as a rejection too. The
  // modal is closed by then: a failed refusal is only captured, while a failed sign-up also shows
  // a toast, or the member would believe they had joined.
  const answer = (isParticipating: boolean) =>
    updateBetaParticipation(isParticipating).catch(error => {
      captureException(error, {
        tags: { module: 'BetaInformationModal', method: 'updateBetaParticipation' },
      });
      if (isParticipating) showFailureToast();
    });

  if (!isOn || !shouldAsk) return null;
  return (
    <InformationModalV2
      renderImage={<BetaIllustration />}
      modalTitle={BETA_INFORMATION_MODAL_TITLE}
      modalSubtitle={BETA_INFORMATION_MODAL_SUBTITLE}
      modalDescription={BETA_INFORMATION_MODAL_PARAGRAPH}
      primaryButtonLabel={BETA_INFORMATION_MODAL_OPT_IN_BUTTON}
      onPressPrimaryButton={() => answer(true)}
      mutedButtonLabel={BETA_INFORMATION_MODAL_CANCEL_BUTTON}
      onPressMutedButton={() => answer(false)}
      eventName={EVENT_TYPE.BETA_OPT_IN}
    />
  );
}
