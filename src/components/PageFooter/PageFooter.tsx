/*
 * Turns the state of the next page into a spinner, an error with a retry button, or nothing. It
 * holds no state: the list's owner sets nextPage and does the loading.
 */
import { Button, Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { View } from 'react-native';
import { SOMETHING_WENT_WRONG } from '@/config';
import { Spinner } from '../Spinner/Spinner';

interface PageFooterProps {
  nextPage: 'some' | 'none' | 'loading' | 'failed';
  /**
   * Can be called only while nextPage is "failed", as the button is not drawn otherwise.
   */
  onRetry: () => void;
}

/** The end of a list that loads a page at a time. */
export function PageFooter({ nextPage, onRetry }: PageFooterProps) {
  // After this line only "loading" and "failed" remain. A state added to the union would land in
  // the error branch unless handled here.
  if (nextPage === 'none' || nextPage === 'some') return null;
  return (
    <View style={styles.footer}>
      {nextPage === 'loading' ? (
        <Spinner size={24} />
      ) : (
        <>
          <Typography use="bodySmall">{SOMETHING_WENT_WRONG}</Typography>
          <View>
            <Button label="Retry" size="small" variant="outlineSecondary" onPress={onRetry} />
          </View>
        </>
      )}
    </View>
  );
}

const styles = createTessalStyles(({ spacing }) => ({
  footer: { alignItems: 'center', gap: spacing(1), padding: spacing(2) },
}));
