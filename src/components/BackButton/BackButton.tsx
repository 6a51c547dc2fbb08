import { Icon, IconLabel } from '@bwk/kit';
import { createTestIds, palette } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { BACK_ICON } from '../NavBackIcon/NavBackIcon';

interface BackButtonProps {
  testID?: string;
  style?: StyleProp<ViewStyle>;
  /** Goes back one screen, unless given. */
  onPress?: () => void;
  title?: string;
  color?: string;
}

export function BackButton({
  testID = BackButton.testIds.ROOT,
  style,
  onPress,
  title = 'Back',
  color = palette.system.tokenLegacyColorTextLinkDefault,
}: BackButtonProps) {
  const navigation = useNavigation();

  return (
    <Pressable
      style={style}
      onPress={() => (onPress ? onPress() : navigation.goBack())}
      accessibilityRole="button"
      accessibilityLabel={title || 'Back'}
      testID={testID}
    >
      {title ? (
        <IconLabel icon={BACK_ICON} label={title} color={color} />
      ) : (
        <Icon name={BACK_ICON} color={color} />
      )}
    </Pressable>
  );
}

BackButton.testIds = createTestIds('back-button', {});
