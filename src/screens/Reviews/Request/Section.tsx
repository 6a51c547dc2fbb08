import { Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import type { ReactNode } from 'react';
import { View } from 'react-native';

interface SectionProps {
  title?: string;
  description?: string;
  /** The texts stand in a column beside the content, not above it. */
  isWide?: boolean;
  children: ReactNode;
  testID?: string;
}

/** A white band of the Request tab. */
export const Section = ({ title, description, isWide, children, testID }: SectionProps) => (
  <View style={[styles.band, isWide && styles.wideBand]} testID={testID}>
    <View style={[styles.texts, isWide && styles.wideTexts]}>
      {title ? (
        <Typography use={isWide ? 'pageHeader' : 'subHeader'} testID={testID && `${testID}-header`}>
          {title}
        </Typography>
      ) : null}
      {description ? (
        <Typography use="bodySmall" testID={testID && `${testID}-subtitle`}>
          {description}
        </Typography>
      ) : null}
    </View>
    <View style={isWide && styles.wideContent}>{children}</View>
  </View>
);

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  band: {
    gap: spacing(2),
    marginBottom: spacing(1),
    paddingHorizontal: spacing(3),
    paddingVertical: spacing(2),
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  wideBand: { flexDirection: 'row', gap: spacing(4), paddingVertical: spacing(3) },
  texts: { gap: spacing(0.5) },
  wideTexts: { width: 330 },
  wideContent: { flex: 1, maxWidth: 600, justifyContent: 'center' },
}));
