import { Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import type { ReactNode } from 'react';
import { ContentSegment } from '@/components';

interface JobDetailsSegmentProps {
  title?: string;
  description?: string;
  children?: ReactNode;
  testID?: string;
}

/** A titled section of a job's screen. */
export const JobDetailsSegment = ({
  title,
  description,
  children,
  testID,
}: JobDetailsSegmentProps) => (
  <ContentSegment style={styles.segment} testID={testID}>
    {title && <Typography use="bodyBold">{title}</Typography>}
    {description && (
      <Typography use="bodySmall" style={styles.description}>
        {description}
      </Typography>
    )}
    {children}
  </ContentSegment>
);

const styles = createTessalStyles(({ palette, spacing }) => ({
  segment: { width: '100%', gap: spacing(2) },
  description: { color: palette.tessal.tokenColorBlueGrey },
}));
