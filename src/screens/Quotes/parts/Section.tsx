import { Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import type { ReactNode } from 'react';
import { View } from 'react-native';

interface SectionProps {
  header?: string;
  error?: string;
  errorId?: string;
  children: ReactNode;
  testID?: string;
  headerTestID?: string;
}

/** One part of a form: a small heading, white rows, and what is wrong with them. */
export const Section = ({
  header,
  error,
  errorId,
  children,
  testID,
  headerTestID,
}: SectionProps) => (
  <View testID={testID}>
    {header ? (
      <Typography use="header" useVariant="bodySmall" style={styles.header} testID={headerTestID}>
        {header}
      </Typography>
    ) : null}
    {children}
    {error ? (
      <Typography
        id={errorId}
        use="bodySmall"
        isBrandedSecondary
        aria-live="polite"
        style={styles.error}
      >
        {error}
      </Typography>
    ) : null}
  </View>
);

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  header: {
    marginHorizontal: spacing(3),
    marginBottom: spacing(1),
    color: tessal.tokenColorBlueGrey,
  },
  error: { marginHorizontal: spacing(3), marginTop: spacing(0.5) },
}));
