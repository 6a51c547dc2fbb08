/*
 * Draws an icon, 16 in size, in the middle of a bordered circle. The caller's `style` comes after
 * the default one, so it can place the badge or override its look.
 */
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Icon, type IconName } from '../Icon/Icon';

type FabProps = { icon: IconName; style?: StyleProp<ViewStyle>; testID?: string };

/** A small round badge; it takes no presses. */
export function Fab({ icon, style, testID = Fab.testIds.ROOT }: FabProps) {
  return (
    <View style={[styles.fab, style]} testID={testID}>
      <Icon
        name={icon}
        size={16}
        color={palette.system.tokenLegacyColorBorderActive}
        testID={Fab.testIds.ICON}
      />
    </View>
  );
}

// The default `testID` reads this at each drawing, by which time it is set.
Fab.testIds = createTestIds('kernwell-native-fab', { ICON: 'icon' });

const styles = createTessalStyles(({ palette }) => ({
  fab: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 12,
    borderColor: palette.tessal.tokenColorLighterGrey,
    backgroundColor: palette.tessal.tokenColorPrimaryWhite,
  },
}));
