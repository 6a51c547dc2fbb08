/*
 * Centres a spinner and an optional message on a white layer that hides what lies beneath.
 */
import { Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { View } from 'react-native';
import { Spinner } from '../Spinner/Spinner';

interface LoaderProps {
  message?: string;
  /**
   * Left out, it reaches Spinner as undefined, and the size is Spinner's to decide.
   */
  spinnerSize?: number;
}

/** Covers the whole of its parent while the content loads. */
export function Loader({ message, spinnerSize }: LoaderProps) {
  return (
    <View style={styles.layer} testID={Loader.testIds.ROOT}>
      <Spinner size={spinnerSize} />
      <Typography use="bodyRegular" isMuted isCentred style={styles.message}>
        {message}
      </Typography>
    </View>
  );
}

Loader.testIds = createTestIds('loader', {});

/**
 * Absolute with inset 0, the layer fills its parent without taking room in the layout. Siblings
 * rendered after it are drawn on top of it.
 */
const styles = createTessalStyles(({ palette, spacing }) => ({
  layer: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.tessal.tokenColorPrimaryWhite,
  },
  message: { marginTop: spacing(2), paddingHorizontal: spacing(3) },
}));
