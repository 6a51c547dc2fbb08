/*
 * Draws a pressable row: an icon at the left, the message filling the rest, and an optional
 * highlighted text running on in the same paragraph. The pressable hands its pressed and hovered
 * state to a render function, which stacks the state styles over the base card and the caller's
 * style. The card keeps no state of its own: the unread dot, the disabled look and both texts
 * follow from the props.
 */
import { alpha, createTessalStyles, createTestIds, palette } from '@bwk/style';
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { Icon, type IconName } from '../Icon/Icon';
import { Typography } from '../Typography/Typography';

type NotificationCardProps = {
  message: string;
  /**
   * Set in red after the message with one space between; if missing or empty, neither the space
   * nor the text is rendered.
   */
  notification?: string;
  /**
   * Called without the press event; when it is missing, the pressable gets no handler.
   */
  onPress?: () => void;
  icon?: IconName;
  hasUnreadNotifications?: boolean;
  isDisabled?: boolean;
  /**
   * Laid over the base card but under the hovered, pressed and disabled styles, so a background
   * set here gives way to theirs.
   */
  style?: StyleProp<ViewStyle>;
  /**
   * Goes to the inner view, not to the pressable around it.
   */
  testID?: string;
};

export function NotificationCard({
  message,
  notification,
  onPress,
  icon = 'chat-centered-text',
  hasUnreadNotifications = false,
  isDisabled = false,
  style,
  testID = NotificationCard.testIds.ROOT,
}: NotificationCardProps) {
  return (
    <Pressable
      onPress={onPress && (() => onPress())}
      disabled={isDisabled}
      role="button"
      aria-disabled={isDisabled}
    >
      {({ pressed, hovered }) => (
        <View
          style={[
            styles.card,
            style,
            hovered && styles.hovered,
            pressed && styles.pressed,
            isDisabled && styles.disabled,
          ]}
          testID={testID}
        >
          <View>
            <Icon
              name={icon}
              size={40}
              color={
                isDisabled
                  ? palette.system.tokenLegacyColorTextDisabled
                  : palette.tessal.tokenColorPrimaryBlue
              }
              testID={NotificationCard.testIds.ICON}
            />
            {hasUnreadNotifications ? (
              <View style={styles.unreadDot} testID={NotificationCard.testIds.NOTIFICATIONS} />
            ) : null}
          </View>
          <View style={styles.text} testID={NotificationCard.testIds.CHILDREN}>
            <Typography use="bodyRegular" isDisabled={isDisabled}>
              {message}
              {notification ? (
                <>
                  {' '}
                  <Typography use="bodyMedium" isDisabled={isDisabled} style={styles.notification}>
                    {notification}
                  </Typography>
                </>
              ) : null}
            </Typography>
          </View>
        </View>
      )}
    </Pressable>
  );
}

// Attached after the function, which works because the `testID` default is read when the card
// renders, not when it is defined.
NotificationCard.testIds = createTestIds('kernwell-native-statistic-card', {
  LOADING: 'loading',
  ICON: 'icon',
  NOTIFICATIONS: 'notifications',
  CHILDREN: 'children',
});

/**
 * When several states hold at once the later style in the card's list wins: hovered and pressed
 * together give the pressed background.
 */
const styles = createTessalStyles(({ palette, spacing }) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(2),
    padding: spacing(2),
    borderWidth: 1,
    borderRadius: 5,
    borderColor: palette.tessal.tokenColorLighterGrey,
    backgroundColor: palette.tessal.tokenColorPrimaryWhite,
    boxShadow: `0 4px 1px ${alpha(palette.system.tokenLegacyColorShadowDefault, 0.12)}`,
  },
  hovered: { backgroundColor: palette.system.tokenLegacyColorSurfaceWarm },
  pressed: { backgroundColor: palette.tessal.tokenColorLighterGrey },
  disabled: {
    borderColor: palette.tessal.tokenColorLightGrey,
    backgroundColor: palette.tessal.tokenColorLightGrey,
  },
  unreadDot: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: palette.tessal.tokenColorPrimaryRed,
  },
  text: { flex: 1 },
  notification: { color: palette.tessal.tokenColorPrimaryRed },
}));
