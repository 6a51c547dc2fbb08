import { Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';

interface UploadRulesProps {
  /** Which files may be added. */
  rules: string;
  /** What was wrong with the last one. It takes the place of the rules. */
  message?: string;
  testID?: string;
}

/** The line under a button that adds a document. */
export function UploadRules({ rules, message, testID }: UploadRulesProps) {
  return (
    <Typography
      use="labelRegular"
      isCentred
      aria-live="polite"
      style={message ? styles.message : styles.rules}
      testID={testID}
    >
      {message ?? rules}
    </Typography>
  );
}

const styles = createTessalStyles(({ palette: { tessal } }) => ({
  rules: { color: tessal.tokenColorBlueGrey },
  message: { color: tessal.tokenColorPrimaryRed },
}));
