/*
 * Fills the screen with a notice that the installed version is no longer supported and offers one
 * button, which opens the store. It takes no props and has no way to be closed, so whoever renders
 * it decides how long it stays.
 */
import { Button, Icon, Typography } from '@bwk/kit';
import {
  createTessalStyles,
  createTestIds,
  getTestID,
  palette,
  useTabletMediaQuery,
} from '@bwk/style';
import { View } from 'react-native';
import { openStore } from './openStore';

/** Only the new version leads past this screen. */
export function ForceUpgradeScreen() {
  const isTablet = useTabletMediaQuery();

  return (
    <View
      style={[styles.screen, isTablet && styles.tabletScreen]}
      testID={getTestID(ForceUpgradeScreen.testIds.ROOT)}
    >
      <Icon name="warning-circle-fill" color={palette.tessal.tokenColorSystemOrange} size={40} />
      <Typography use="header" style={styles.heading}>
        App update required
      </Typography>
      <Typography use="bodyRegular" isCentred style={styles.message}>
        This version of the app isn't supported anymore. You must update it before you can continue
        to use the app.
      </Typography>
      <Button
        label="Update App"
        variant="secondary"
        style={styles.button}
        onPress={openStore}
        testID={getTestID(ForceUpgradeScreen.testIds.UPGRADE_BUTTON)}
      />
    </View>
  );
}

// ROOT is used above but not listed here: createTestIds supplies it besides the names it is given.
ForceUpgradeScreen.testIds = createTestIds('force-upgrade', { UPGRADE_BUTTON: 'upgrade-button' });

/**
 * tabletScreen comes after screen in the style array, so on tablets its side padding of 120
 * replaces the 40.
 */
const styles = createTessalStyles(({ palette: { tessal } }) => ({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 40,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  tabletScreen: { paddingHorizontal: 120 },
  heading: { marginTop: 20, marginBottom: 16 },
  message: { marginBottom: 32 },
  button: { width: 240 },
}));
