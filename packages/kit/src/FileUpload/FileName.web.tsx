import { StyleSheet, View } from 'react-native';
import { Typography } from '../Typography/Typography';
import type { FileNameProps } from './FileName';

const END_LENGTH = 10;

/** Browsers only cut a text at its end: the start gives way, the end stands in a text of its own. */
export function FileName({ name, style }: FileNameProps) {
  // `slice` of the text itself could cut an emoji in two, or an accent off: macOS stores it apart.
  const characters = [...name.normalize()];
  return (
    <View style={styles.line}>
      <Typography style={[style, styles.start]} numberOfLines={1}>
        {characters.slice(0, -END_LENGTH).join('')}
      </Typography>
      <Typography style={[style, styles.end]} numberOfLines={1}>
        {characters.slice(-END_LENGTH).join('')}
      </Typography>
    </View>
  );
}

// A space at the seam would be dropped.
const keepsSpaces: object = { whiteSpace: 'pre' };

const styles = StyleSheet.create({
  line: { flexDirection: 'row' },
  start: { ...keepsSpaces, flexShrink: 1 },
  end: { ...keepsSpaces, flexShrink: 0 },
});
