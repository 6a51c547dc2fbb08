import { Icon, Typography } from '@bwk/kit';
import { createTessalStyles, spacing, tessal } from '@bwk/style';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { applyAlpha } from '../format/applyAlpha';

const COLOURS = {
  info: tessal.tokenColorPrimaryBlue,
  danger: tessal.tokenColorPrimaryRed,
  warning: tessal.tokenColorSystemOrange,
};

type Props = {
  type: keyof typeof COLOURS;
  title: string;
  children?: ReactNode;
  testID?: string;
};

/** A tinted notice: an icon and a title, and below them whatever the caller has to say. */
export function PromptMessage({ type, title, children, testID = 'alert-message' }: Props) {
  const colour = COLOURS[type];

  return (
    <View style={[styles.box, { backgroundColor: applyAlpha(colour, 0.1) }]} testID={testID}>
      <View style={styles.titleRow}>
        <Icon name="info-fill" size={16} color={colour} />
        <Typography useVariant="bodySMSemiBold" style={styles.title}>
          {title}
        </Typography>
      </View>
      {children}
    </View>
  );
}

const styles = createTessalStyles(() => ({
  box: { marginTop: spacing(1), padding: spacing(1.5), borderRadius: 4, gap: spacing(0.5) },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: spacing(1) },
  title: { flex: 1, color: tessal.tokenColorBlack },
}));
