/*
 * Centres a spinner, with an optional muted message under it, on a white area. It holds no state;
 * the caller decides when it is there.
 */
import { createTessalStyles } from '@bwk/style';
import { View } from 'react-native';
import { Spinner } from '../Spinner/Spinner';
import { Typography } from '../Typography/Typography';

/**
 * An empty message counts as none and takes up no room.
 */
type LoaderProps = { message?: string; spinnerSize?: number };

/** Fills its parent. */
export function Loader({ message, spinnerSize }: LoaderProps) {
  return (
    <View style={styles.loader} testID={Loader.testIds.ROOT}>
      <Spinner size={spinnerSize} />
      {message ? (
        <Typography use="bodyRegular" isMuted isCentred style={styles.message}>
          {message}
        </Typography>
      ) : null}
    </View>
  );
}

Loader.testIds = { ROOT: 'loader' };

/**
 * The area grows by flex: 1, so the parent needs a size of its own.
 */
const styles = createTessalStyles(({ palette }) => ({
  loader: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.tessal.tokenColorPrimaryWhite,
  },
  message: { marginTop: 28, marginHorizontal: 50 },
}));
