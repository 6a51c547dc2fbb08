import { Button } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { View } from 'react-native';
import { ErrorScreen, useHasLasted } from '@/components';
import { SOMETHING_WENT_WRONG, TRY_AGAIN } from '@/config';
import { useLogOut } from '@/screens/More';
import { useNetwork } from '@/services/connectivity';
import { NoNetwork } from './connectivity/NoNetwork';
import { SplashScreen } from './SplashScreen';

/** The device reports itself offline for a moment whenever the app starts. */
const OFFLINE_LIMIT = 3_000;
const WAITING_LIMIT = 20_000;

/** Shown while the member and their company are not known yet. Nobody waits on it for ever. */
export function WaitingScreen({ onTryAgain }: { onTryAgain: () => void }) {
  const { isOnline } = useNetwork();
  const isOffline = useHasLasted(isOnline === false, OFFLINE_LIMIT);
  const isLate = useHasLasted(isOnline !== false, WAITING_LIMIT);
  const logOut = useLogOut();

  if (isOffline) return <NoNetwork />;
  if (!isLate) return <SplashScreen />;
  return (
    <ErrorScreen title={SOMETHING_WENT_WRONG} message={TRY_AGAIN} style={styles.screen}>
      <View style={styles.buttons}>
        <Button label="Try again" variant="secondary" block onPress={onTryAgain} />
        <Button label="Log out" variant="tertiary" block onPress={logOut} />
      </View>
    </ErrorScreen>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  screen: { flex: 1, paddingBottom: 0, backgroundColor: tessal.tokenColorPrimaryWhite },
  buttons: { width: 216, marginTop: spacing(3), gap: spacing(2) },
}));
