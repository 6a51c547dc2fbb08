/*
 * Shows whether the system lets the app send notifications and, if so, a way to choose their
 * sound. The permission and the sound come from usePushNotificationPreferences, and the switch can
 * only open the system's settings. Android 8 and later get a link to the channel's settings, and
 * other systems get radio buttons whose choice goes back through the hook. When settings fail to
 * open, a toast says so.
 */
import { IconLabel, MenuLink, RadioButton, ToggleSwitch, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, useMobileMediaQuery } from '@bwk/style';
import { ScrollView, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { showFailureToast } from '@/components';
import {
  isAndroidEightOrLater,
  openAndroidNotificationChannelSettings,
  openAppNotificationSettings,
} from '@/services/device';
import { SoundType } from '@/services/push';
import { usePushNotificationPreferences } from './usePushNotificationPreferences';

/**
 * Serves as both the visible label and the switch's accessible name, so the two stay the same.
 */
const PUSH_LABEL = 'Push notifications';
const SOUND_LABEL = 'Notifications sound';
/**
 * The sound is also the React key of its radio button, so no sound may appear twice.
 */
const SOUNDS = [
  { label: 'Default', sound: SoundType.default },
  { label: 'Brindlewick jingle', sound: SoundType.jingle },
];

const testIds = createTestIds('push-notification-preferences', {
  TOGGLE: 'pn-toggle',
  SOUND: 'sound-preference',
  SOUND_OPTIONS: 'sound-options',
});

export function PushNotificationPreferences() {
  const isPhone = useMobileMediaQuery();
  // The sound is undefined while the user document can't be read, and then no radio button is
  // checked. A sound just pressed shows as chosen before its write has finished.
  const { isPermitted, soundPreference, updateSoundPreference } = usePushNotificationPreferences();

  // The switch stays where it is after a press, because isChecked follows the permission, which
  // the hook checks again as the app's state changes. Without permission the sound part is absent
  // altogether. From Android 8 a notification's sound belongs to its channel, and an app can't
  // change it once the channel exists, so radio buttons would have no effect there. Both variants
  // carry the same test id. The safe area covers only the left and right edges.
  return (
    <SafeAreaView edges={['left', 'right']} style={styles.page} testID={testIds.ROOT}>
      <ScrollView contentContainerStyle={[styles.content, isPhone && styles.phoneContent]}>
        <Typography use="bodySmall" isMuted>
          Choose how you'd like to receive updates from customers, including queries and reviews.
        </Typography>
        <View style={styles.permission}>
          <IconLabel
            icon="notification"
            label={PUSH_LABEL}
            size={24}
            labelTextStyle={styles.label}
          />
          {/* Only the system can change the permission. */}
          <ToggleSwitch
            isChecked={isPermitted}
            onToggle={() => openAppNotificationSettings().catch(showFailureToast)}
            accessibilityLabel={PUSH_LABEL}
            testID={testIds.TOGGLE}
          />
        </View>
        {isPermitted &&
          (isAndroidEightOrLater() ? (
            <MenuLink
              role="button"
              icon="music-note-simple"
              label={SOUND_LABEL}
              onPress={() => openAndroidNotificationChannelSettings().catch(showFailureToast)}
              style={styles.channel}
              testID={testIds.SOUND}
            />
          ) : (
            <View style={styles.sound} testID={testIds.SOUND}>
              <IconLabel
                icon="music-note-simple"
                label={SOUND_LABEL}
                size={24}
                labelTextStyle={styles.label}
              />
              <View
                role="radiogroup"
                aria-label={SOUND_LABEL}
                style={styles.options}
                testID={testIds.SOUND_OPTIONS}
              >
                {SOUNDS.map(({ label, sound }) => (
                  <RadioButton
                    key={sound}
                    label={label}
                    isChecked={sound === soundPreference}
                    onPress={() => updateSoundPreference(sound)}
                  />
                ))}
              </View>
            </View>
          ))}
      </ScrollView>
    </SafeAreaView>
  );
}

/**
 * On a phone, phoneContent comes later in the style array and narrows only the side padding. The
 * channel row drops its own side padding so that it lines up with the permission row above.
 */
const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  page: { flex: 1, backgroundColor: tessal.tokenColorPrimaryWhite },
  content: {
    width: '100%',
    maxWidth: 800,
    alignSelf: 'center',
    paddingVertical: spacing(2),
    paddingHorizontal: spacing(3),
  },
  phoneContent: { paddingHorizontal: spacing(2) },
  permission: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: spacing(1),
    paddingVertical: spacing(2),
    borderBottomWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
  },
  // The font of the menu row that can stand below.
  label: { fontFamily: 'openSans_regular', fontSize: 16, lineHeight: 24 },
  channel: { paddingHorizontal: 0 },
  sound: { gap: spacing(2), paddingVertical: spacing(2) },
  options: { gap: spacing(1) },
}));
