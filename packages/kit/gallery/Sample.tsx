import { Typography } from '@bwk/kit';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** One component in one state, with a word on what to look at. */
export function Sample({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.sample}>
      <Typography use="caption" isMuted>
        {title}
      </Typography>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ sample: { gap: 8, marginBottom: 24 } });
