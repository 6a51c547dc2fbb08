import { Typography, type TypographyStyleName } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View } from 'react-native';

interface JobCardContentProps {
  title: string;
  description: string;
  titleVariant?: TypographyStyleName;
  /** How much of the description is shown; all of it when not given. */
  numberOfLines?: number;
  markAsUnread?: boolean;
  textColor?: string;
  /** Tighter spacing. */
  small?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  descriptionStyle?: StyleProp<TextStyle>;
  /** Stands between the title and the description. */
  children?: ReactNode;
  testID: string;
}

/** What a job is about. A job without a title goes by its description. */
export function JobCardContent({
  title,
  description,
  titleVariant = 'bodyMedium',
  numberOfLines,
  markAsUnread = false,
  textColor,
  small = false,
  titleStyle,
  descriptionStyle,
  children,
  testID,
}: JobCardContentProps) {
  const colour = textColor ? { color: textColor } : undefined;

  return (
    <View style={small ? styles.tight : styles.content}>
      <View style={styles.title}>
        {markAsUnread && <View style={styles.unreadMark} testID={`${testID}-header-unread`} />}
        <Typography
          use={titleVariant}
          selectable
          numberOfLines={title ? undefined : 1}
          accessibilityLabel={title || description}
          style={[styles.titleText, titleStyle, colour]}
          testID={`${testID}-header`}
        >
          {title || description}
        </Typography>
      </View>
      {children}
      <Typography
        use="bodySmall"
        selectable
        numberOfLines={numberOfLines}
        accessibilityLabel={description}
        style={[descriptionStyle, colour]}
      >
        {description}
      </Typography>
    </View>
  );
}

const styles = createTessalStyles(({ palette, spacing }) => ({
  content: { gap: spacing(1) },
  tight: { gap: spacing(0.5) },
  title: { flexDirection: 'row', gap: spacing(1) },
  titleText: { flexShrink: 1, minWidth: 0 },
  unreadMark: {
    width: spacing(1),
    height: spacing(1),
    marginTop: spacing(1),
    borderRadius: spacing(0.5),
    backgroundColor: palette.tessal.tokenColorPrimaryRed,
  },
}));
