/*
 * Draws a pressable back arrow, or another glyph if one is named. It does no navigation itself:
 * the caller's onPress decides where a press leads.
 */
import { Icon, type IconName } from '@bwk/kit';
import { Pressable } from '@bwk/kit/Pressable';
import { createTestIds, palette } from '@bwk/style';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { IS_ANDROID, IS_WEB } from '@/config';

interface NavBackIconProps {
  testID?: string;
  color?: string;
  onPress?: () => void;
  style?: StyleProp<TextStyle>;
  /** Another glyph in place of the arrow. */
  iconName?: IconName;
  /**
   * Also stops presses, since it is passed on to Pressable.
   */
  isDisabled?: boolean;
}

/**
 * The default test id is looked up at each call, by which time the assignment below the component
 * has run.
 */
export function NavBackIcon({
  testID = NavBackIcon.testIds.ROOT,
  color = 'black',
  onPress,
  style,
  iconName,
  isDisabled = false,
}: NavBackIconProps) {
  return (
    <Pressable
      onPress={onPress}
      disabled={isDisabled}
      hitSlop={10}
      accessibilityLabel="Back button"
      accessibilityHint="Navigates back to previous screen "
      accessibilityRole="link"
      testID={testID}
    >
      {iconName ? (
        <Icon
          name={iconName}
          size={16}
          color={isDisabled ? palette.tessal.tokenColorLightGrey : color}
          style={[styles.icon, style]}
        />
      ) : (
        <Icon name={BACK_ICON} color={color} style={[styles.icon, style]} />
      )}
    </Pressable>
  );
}

NavBackIcon.testIds = createTestIds('nav-back-icon', {});

/**
 * Android gets an arrow and the other platforms a chevron, after their own conventions.
 */
export const BACK_ICON = IS_ANDROID ? 'arrow-left' : 'chevron-left';

/**
 * The caller's style comes later in the array, so its marginLeft replaces the 15 used on the web.
 */
const styles = StyleSheet.create({ icon: { marginLeft: IS_WEB ? 15 : 0 } });
