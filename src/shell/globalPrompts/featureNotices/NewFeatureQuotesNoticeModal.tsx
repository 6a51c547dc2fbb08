/*
 * Announces quotes to members who have that screen, until they close the notice or follow it.
 * Unlike the dashboard notice, it hands its conditions to `useFeatureNotice`.
 */
import { palette } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { InformationModal } from '@/components';
import { QUOTES_SCREEN, STORAGE_KEY_QUOTES_FEATURE_NOTICE_VIEWED } from '@/config';
import { useHasScreen } from '@/navigation';
import { EVENT_TYPE } from '@/services/telemetry';
import { useFeatureFlag } from '@/state';
import { QUOTES_NEW_FEATURE_NOTICE as texts } from './texts';
import { useFeatureNotice } from './useFeatureNotice';

export function NewFeatureQuotesNoticeModal() {
  const { navigate } = useNavigation();
  const areQuotesOn = useHasScreen(QUOTES_SCREEN);
  const isNoticeOn = useFeatureFlag('enable_quotes_intro_modal');
  // The device is read only once both conditions hold. If one fails later, the result already read
  // is kept, so an open notice stays.
  const { isDue, close } = useFeatureNotice(
    STORAGE_KEY_QUOTES_FEATURE_NOTICE_VIEWED,
    areQuotesOn && isNoticeOn,
  );

  if (!isDue) return null;
  return (
    <InformationModal
      modalTitle={texts.TITLE}
      modalDescription={texts.BODY}
      icon="alert-circle-fill"
      iconColor={palette.tessal.tokenColorPrimaryBlue}
      primaryButtonLabel={texts.CTA}
      onPressPrimaryButton={() => {
        // Following the notice counts as having seen it, just like closing it.
        close();
        navigate(QUOTES_SCREEN);
      }}
      mutedButtonLabel={texts.CTA_CLOSE}
      onPressMutedButton={close}
      eventName={EVENT_TYPE.QUOTE_INTRO}
    />
  );
}
