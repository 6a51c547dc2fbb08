/*
 * Wraps an icon in a pressable square of 44 by 44, so a 16-point cross still gets a full-sized
 * target. The disabled flag goes three ways: to the press handling, to accessibility and to the
 * icon.
 */
import { Icon, type IconProps } from '@bwk/kit';
import { Pressable } from '@bwk/kit/Pressable';
import { StyleSheet } from 'react-native';

interface IconButtonProps extends Pick<IconProps, 'name' | 'size' | 'color' | 'isDisabled'> {
  /**
   * Read out by screen readers, as the icon itself carries no words.
   */
  label: string;
  onPress: () => void;
  testID?: string;
}

/** An icon with room for a thumb around it. */
export const IconButton = ({ label, onPress, testID, ...icon }: IconButtonProps) => (
  <Pressable
    role="button"
    aria-label={label}
    aria-disabled={icon.isDisabled}
    disabled={icon.isDisabled}
    onPress={() => onPress()}
    style={styles.button}
    testID={testID}
  >
    <Icon {...icon} />
  </Pressable>
);

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
