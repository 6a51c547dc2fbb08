import type { ParamListBase } from '@react-navigation/native';
import type {
  NativeStackNavigationOptions,
  NativeStackNavigationProp,
} from '@react-navigation/native-stack';
import { NavBackIcon } from '@/components';
import { IS_WEB } from '@/config';
import { MobileNavigationHeaderTitle } from './MobileNavigationHeaderTitle';

/**
 * Only the header that is drawn in a browser reads these: a phone's own has its margins. Both sides
 * take the same room, which keeps the title in the middle. The web edition's icon has a margin itself.
 */
const browserHeader = {
  headerLeftContainerStyle: IS_WEB ? { paddingRight: 16 } : { paddingLeft: 16 },
  headerRightContainerStyle: { paddingRight: 16 },
};

/** The header of every stack: the title in the middle, the app's own back icon on the left. */
export const stackScreenOptions = ({
  navigation,
}: {
  navigation: NativeStackNavigationProp<ParamListBase>;
}): NativeStackNavigationOptions => ({
  ...browserHeader,
  headerBackVisible: false,
  headerTitleAlign: 'center',
  headerTitle: ({ children }) => (
    <MobileNavigationHeaderTitle hasLeftButton>{children}</MobileNavigationHeaderTitle>
  ),
  headerLeft: () => <NavBackIcon onPress={navigation.goBack} />,
});
