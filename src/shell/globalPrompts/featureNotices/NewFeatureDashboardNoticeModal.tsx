/*
 * Announces the insights screen until the member closes the notice or follows it.
 * `useFeatureNotice` reads from the device whether it was seen, and the feature flag is checked
 * separately at render.
 */
import { createTessalStyles } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { Image, View } from 'react-native';
import { InformationModal } from '@/components';
import { INSIGHTS_SCREEN, STORAGE_KEY_DASHBOARD_FEATURE_NOTICE_VIEWED } from '@/config';
import { EVENT_TYPE } from '@/services/telemetry';
import { useFeatureFlag } from '@/state';
import { DASHBOARD_NEW_FEATURE_NOTICE as texts } from './texts';
import { useFeatureNotice } from './useFeatureNotice';

export function NewFeatureDashboardNoticeModal() {
  const { navigate } = useNavigation();
  const isOn = useFeatureFlag('enable_insights_modal');
  const { isDue, close } = useFeatureNotice(STORAGE_KEY_DASHBOARD_FEATURE_NOTICE_VIEWED);

  // The flag isn't passed to the hook, so switching it off hides an open notice at once.
  if (!isDue || !isOn) return null;
  return (
    <InformationModal
      renderImage={
        <View style={styles.band}>
          <Image
            source={require('@/assets/images/dashboard/dashboard.png')}
            style={styles.picture}
          />
        </View>
      }
      overrideTitle={texts.TITLE}
      modalDescription={texts.BODY}
      primaryButtonLabel={texts.CTA}
      onPressPrimaryButton={() => {
        // Hides the notice through state and doesn't wait for the write, so a full store can't
        // hold up the navigation.
        close();
        navigate(INSIGHTS_SCREEN);
      }}
      mutedButtonLabel={texts.CTA_CLOSE}
      onPressMutedButton={close}
      eventName={EVENT_TYPE.DASHBOARD_INTRO}
    />
  );
}

/**
 * The picture has a fixed width: a narrower band crops it on both sides, a wider one shows blue
 * beside it.
 */
const styles = createTessalStyles(({ palette }) => ({
  band: {
    width: '100%',
    alignItems: 'center',
    overflow: 'hidden',
    backgroundColor: palette.tessal.tokenColorPrimaryBlue,
  },
  picture: { width: 400, height: 237.99 },
}));
