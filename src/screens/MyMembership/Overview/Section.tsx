/*
 * Stacks a heading, the content and an optional button at even distances. The heading's testID
 * comes from the section's own, so 'plans' would give 'plans-header'.
 */
import { Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import type { ReactNode } from 'react';
import { View } from 'react-native';

interface SectionProps {
  title: string;
  children: ReactNode;
  /**
   * A false value drops the wrapper too, so a caller can pass a condition such as IS_ANDROID && …
   * without leaving a gap.
   */
  button?: ReactNode;
  testID?: string;
}

/** One of the blocks under the membership card. */
export const Section = ({ title, children, button, testID }: SectionProps) => (
  <View style={styles.section} testID={testID}>
    <Typography use="subHeader" testID={testID && `${testID}-header`}>
      {title}
    </Typography>
    {children}
    {button ? <View style={styles.button}>{button}</View> : null}
  </View>
);

/**
 * The button's margin adds to the gap, so it stands twice as far from the content as the heading
 * does.
 */
const styles = createTessalStyles(({ spacing }) => ({
  section: { gap: spacing(1.5) },
  button: { marginTop: spacing(1.5) },
}));
