/*
 * Draws one tab: the icon with its badge on top and the caption below, the whole of it pressable.
 * Colours and accessibility state both follow from `active`. Much of the code fits the caption on
 * one line when the system's font is large or the window narrow: its size, its scaling and its
 * width are decided separately and work together.
 */
import { Typography } from '@bwk/kit';
import { createTessalStyles, useMobileMediaQuery } from '@bwk/style';
import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { PixelRatio, Pressable, useWindowDimensions, View } from 'react-native';
import {
  FONT_SCALING_BREAKPOINT,
  IS_ANDROID,
  OPPORTUNITIES_FONT_SCALING_BREAKPOINT,
} from '@/config';
import { Badge } from './Badge';
import { IconSwitch } from './IconSwitch';

const LARGE_FONT_SCALE = 1.3;
/** The letters of the two outer captions, which must not reach beyond the window. */
const SHORT_CAPTION = 4;

/**
 * The first matching rule wins, and undefined leaves the size to the caption style. Outside
 * Android, a phone wider than the breakpoint gets 9, which still scales: at a font scale of 1.5 it
 * shows as 13.5.
 */
function useCaptionSize(isJobsBoardEnabled?: boolean): number | undefined {
  const { width } = useWindowDimensions();
  const isPhone = useMobileMediaQuery();

  if (isPhone && PixelRatio.getFontScale() > LARGE_FONT_SCALE) {
    return IS_ANDROID || width < FONT_SCALING_BREAKPOINT ? 14 : 9;
  }
  if (isJobsBoardEnabled) return width < OPPORTUNITIES_FONT_SCALING_BREAKPOINT ? 10 : 11;
  return undefined;
}

interface BottomTabNavigationIconProps {
  icon: string;
  active: boolean;
  size?: number;
  onPress: () => void;
  onLongPress: () => void;
  options: Pick<BottomTabNavigationOptions, 'tabBarAccessibilityLabel'>;
  testID?: string;
  /**
   * A 0 or an empty text counts as no badge.
   */
  tabBarBadge?: string | number;
  isJobsBoardEnabled?: boolean;
}

export function BottomTabNavigationIcon({
  icon,
  active,
  size = 24,
  onPress,
  onLongPress,
  options,
  testID,
  tabBarBadge,
  isJobsBoardEnabled,
}: BottomTabNavigationIconProps) {
  const { width } = useWindowDimensions();
  const fontSize = useCaptionSize(isJobsBoardEnabled);
  // Jobs has 4 letters and keeps to its tab's width; Reviews has 7 and may take 130% of it.
  const isLong = icon.length > SHORT_CAPTION;

  return (
    <Pressable
      onPress={onPress}
      onLongPress={onLongPress}
      role="button"
      accessibilityState={{ selected: active }}
      aria-current={active ? 'page' : undefined}
      accessibilityLabel={options.tabBarAccessibilityLabel}
      style={styles.tab}
      testID={testID}
    >
      <View>
        <IconSwitch
          icon={icon.toLowerCase().replaceAll(' ', '-')}
          isJobsBoardEnabled={isJobsBoardEnabled}
          active={active}
          size={size}
        />
        {tabBarBadge ? <Badge style={styles.badge}>{tabBarBadge}</Badge> : null}
      </View>
      <Typography
        use="caption"
        isCentred
        isMuted={!active}
        isBranded={active}
        allowFontScaling={width > FONT_SCALING_BREAKPOINT}
        numberOfLines={1}
        style={[isLong && styles.longCaption, fontSize ? { fontSize } : undefined]}
      >
        {icon}
      </Typography>
    </Pressable>
  );
}

const styles = createTessalStyles(() => ({
  tab: {
    flex: 1,
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 2,
  },
  // A long caption may reach into the free space beside its neighbours'.
  longCaption: { width: '130%', maxWidth: '130%' },
  badge: { top: -4, right: -12 },
}));
