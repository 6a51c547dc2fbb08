import { createTessalStyles, useDesktopMediaQuery } from '@bwk/style';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { IS_WEB } from '@/config';

interface ContentSegmentProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string | null;
}

export function ContentSegment({ children, style, testID }: ContentSegmentProps) {
  const isFramed = useDesktopMediaQuery() && IS_WEB;

  return (
    <View
      style={[styles.segment, isFramed && styles.framed, style]}
      testID={testID ?? 'content-segment'}
    >
      {children}
    </View>
  );
}

const styles = createTessalStyles(({ palette, spacing }) => ({
  segment: {
    padding: spacing(3),
    marginBottom: spacing(1),
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: palette.tessal.tokenColorLighterGrey,
    backgroundColor: palette.tessal.tokenColorPrimaryWhite,
  },
  framed: {
    borderLeftWidth: 1,
    borderRightWidth: 1,
    borderRadius: spacing(1),
    overflow: 'hidden',
  },
}));
