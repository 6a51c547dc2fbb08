import { createTessalStyles } from '@bwk/style';
import { type ComponentType, memo, type ReactNode } from 'react';
import { View } from 'react-native';
import { SOMETHING_WENT_WRONG } from '@/config';
import { useSecondaryFirebaseAppContext } from '@/session';
import { ErrorScreen } from '../ErrorScreen/ErrorScreen';
import { Spinner } from '../Spinner/Spinner';

interface SecondaryFirebaseAppLoaderProps {
  firebaseAppName: string;
  getCustomAuthToken: () => Promise<string>;
  children: () => ReactNode;
}

/**
 * Shows its content once the additional Firebase app that it needs is signed in. Without `memo`, in
 * which React 19.2.3 never renews an effect event: the return to a screen would sign in once more.
 */
function SecondaryFirebaseAppLoader({
  firebaseAppName,
  getCustomAuthToken,
  children,
}: SecondaryFirebaseAppLoaderProps) {
  const { isAuthenticated, authError } = useSecondaryFirebaseAppContext(
    firebaseAppName,
    getCustomAuthToken,
  );

  if (isAuthenticated) return children();
  if (authError) {
    return (
      <ErrorScreen
        title={SOMETHING_WENT_WRONG}
        message="Restart the app and try again"
        style={styles.page}
      />
    );
  }
  return (
    <View style={[styles.page, styles.centred]}>
      <Spinner />
    </View>
  );
}

/** A screen that waits for its additional Firebase app. */
export function SecondaryFirebaseAppLoaderHOC<Props extends object>(
  Screen: ComponentType<Props>,
  firebaseAppName: string,
  getCustomAuthToken: () => Promise<string>,
) {
  return memo(function ScreenOfSecondaryFirebaseApp(props: Props) {
    return (
      <SecondaryFirebaseAppLoader
        firebaseAppName={firebaseAppName}
        getCustomAuthToken={getCustomAuthToken}
      >
        {() => <Screen {...props} />}
      </SecondaryFirebaseAppLoader>
    );
  });
}

const styles = createTessalStyles(({ palette }) => ({
  page: { flex: 1, backgroundColor: palette.tessal.tokenColorPrimaryWhite },
  centred: { alignItems: 'center', justifyContent: 'center' },
}));
