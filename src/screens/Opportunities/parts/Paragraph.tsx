/*
 * Sets text that changes weight within a line, and bullet points whose wrapped lines stay clear of
 * the dot.
 */
import { Typography, type TypographyProps, type TypographyStyleName } from '@bwk/kit';
import { StyleSheet, View } from 'react-native';

interface ParagraphProps extends Omit<TypographyProps, 'children'> {
  /** Normal and bold by turns. A paragraph that opens in bold starts with an empty run. */
  runs: readonly string[];
  bold: TypographyStyleName;
}

/**
 * The place in the list decides the weight: of ['Pay ', 'nothing', ' now'] only index 1 is bold.
 * Runs are joined as they are, so they must bring their own spaces.
 */
export const Paragraph = ({ runs, bold, ...text }: ParagraphProps) => (
  <Typography {...text}>
    {runs.map((run, index) =>
      index % 2 === 0 ? (
        run
      ) : (
        <Typography key={index} use={bold} isMuted={text.isMuted}>
          {run}
        </Typography>
      ),
    )}
  </Typography>
);

export const Bullet = ({ text, use }: { text: string; use?: TypographyStyleName }) => (
  <View style={styles.bullet}>
    <Typography use={use}>{'•  '}</Typography>
    <Typography use={use} style={styles.text}>
      {text}
    </Typography>
  </View>
);

const styles = StyleSheet.create({ bullet: { flexDirection: 'row' }, text: { flex: 1 } });
