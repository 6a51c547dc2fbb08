import { Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';

/** Heads a menu whose one action can't be taken back. */
export function MenuQuestion({ title, text }: { title: string; text: string }) {
  return (
    <>
      <Typography use="subHeader" isCentred style={styles.title}>
        {title}
      </Typography>
      <Typography use="bodySmall" isCentred>
        {text}
      </Typography>
    </>
  );
}

const styles = createTessalStyles(({ spacing }) => ({ title: { marginBottom: spacing(1) } }));
