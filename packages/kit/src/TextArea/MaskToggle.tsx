/*
 * Draws the eye button at the right edge of a secret field. It keeps no state: the parent passes
 * isMasked and flips it in onPress. The icon shows the present state, while the aria-label names
 * what a press will do.
 */
import { createTessalStyles } from '@bwk/style';
import { Pressable } from 'react-native';
import { Icon } from '../Icon';

type MaskToggleProps = {
  isMasked: boolean;
  onPress: () => void;
  testIds: { SENSITIVE: string; ICON: string };
};

/** Shows or hides the text of a secret field. */
export const MaskToggle = ({ isMasked, onPress, testIds }: MaskToggleProps) => (
  <Pressable
    testID={testIds.SENSITIVE}
    role="button"
    aria-label={isMasked ? 'Show text' : 'Hide text'}
    onPress={onPress}
    hitSlop={8}
    style={styles.toggle}
  >
    <Icon testID={testIds.ICON} name={isMasked ? 'eye-closed' : 'eye'} />
  </Pressable>
);

/**
 * Pinning both top and bottom stretches the button over the field's height, which lets
 * justifyContent centre the icon.
 */
const styles = createTessalStyles(() => ({
  toggle: { position: 'absolute', right: 13, top: 0, bottom: 0, justifyContent: 'center' },
}));
