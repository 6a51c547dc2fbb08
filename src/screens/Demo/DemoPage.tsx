import { createTessalStyles } from '@bwk/style';
import type { PropsWithChildren } from 'react';
import { ScrollView } from 'react-native';

export const DemoPage = ({ children }: PropsWithChildren) => (
  <ScrollView style={styles.page} contentContainerStyle={styles.column}>
    {children}
  </ScrollView>
);

const styles = createTessalStyles(({ palette, spacing }) => ({
  page: { flex: 1, backgroundColor: palette.tessal.tokenColorPrimaryWhite },
  column: {
    width: '100%',
    maxWidth: 800,
    alignSelf: 'center',
    gap: spacing(2),
    padding: spacing(2),
  },
}));
