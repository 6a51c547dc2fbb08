import { getTestID, palette } from '@bwk/style';
import { StyleSheet, View } from 'react-native';
import { BrindlewickLogo } from '@/components';

/** Takes over from the launch splash until it is known what to show. */
export function SplashScreen() {
  return (
    <View style={styles.screen} testID={getTestID(SplashScreen.testIds.SPLASH_SCREEN)}>
      <BrindlewickLogo height={48} />
    </View>
  );
}

SplashScreen.testIds = { SPLASH_SCREEN: 'splash-screen' };

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.tessal.tokenColorPrimaryWhite,
  },
});
