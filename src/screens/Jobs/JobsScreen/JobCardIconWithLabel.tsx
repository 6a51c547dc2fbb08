import { Typography } from '@bwk/kit';
import type { IconComponent, IconComponentProps } from '@bwk/kit/iconography';
import { createTessalStyles, palette } from '@bwk/style';
import { View } from 'react-native';

interface JobCardIconWithLabelProps {
  icon: IconComponent;
  iconOverrides?: IconComponentProps;
  label: string;
  muted: boolean;
}

export const JobCardIconWithLabel = ({
  icon: CardIcon,
  iconOverrides,
  label,
  muted,
}: JobCardIconWithLabelProps) => (
  <View style={styles.row}>
    <View style={styles.icon}>
      <CardIcon size={16} color={palette.tessal.tokenColorDarkGrey} {...iconOverrides} />
    </View>
    <Typography use="caption" selectable style={[styles.label, muted && styles.muted]}>
      {label}
    </Typography>
  </View>
);

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  row: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: spacing(0.5) },
  icon: { width: 20, height: 20, alignItems: 'center', justifyContent: 'center' },
  label: { flexShrink: 1 },
  muted: { color: tessal.tokenColorMediumGrey },
}));
