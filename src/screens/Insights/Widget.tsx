/*
 * Frames a header and any content in a panel that looks different on the web.
 */
import { Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import type { ReactNode } from 'react';
import { ContentSegment } from '@/components';
import { IS_WEB } from '@/config';

interface WidgetProps {
  header: string;
  children: ReactNode;
  testID: string;
  /**
   * Separate from testID, which marks the whole panel.
   */
  headerTestID?: string;
}

/** The white panel in which each part of the dashboard stands. */
export function Widget({ header, children, testID, headerTestID }: WidgetProps) {
  return (
    <ContentSegment style={[styles.panel, IS_WEB && styles.webPanel]} testID={testID}>
      <Typography use="subHeader" useVariant="textLinkSmallBold" isBranded testID={headerTestID}>
        {header}
      </Typography>
      {children}
    </ContentSegment>
  );
}

/**
 * On the web the second style comes later and so wins: it restores the top border that the first
 * removes, and centres the panel at no more than 768 wide.
 */
const styles = createTessalStyles(({ spacing }) => ({
  panel: { gap: spacing(1), borderTopWidth: 0 },
  webPanel: {
    width: '100%',
    maxWidth: 768,
    alignSelf: 'center',
    borderTopWidth: 1,
    borderRadius: spacing(1),
  },
}));
