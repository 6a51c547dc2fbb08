import { Icon } from '@bwk/kit';
import { TapShield } from '@bwk/kit/overlay';
import { createTessalStyles, palette } from '@bwk/style';
import { View } from 'react-native';
import { BaseToast, type ToastConfigParams } from 'react-native-toast-message';
import { useHasLasted } from '../useHasLasted';

const { tokenSuccess500, tokenAttention500, tokenDefault700 } = palette.tessalV3;

const LAYOUTS = {
  success: { icon: 'check-circle-fill', iconColor: tokenSuccess500, hasLink: true },
  error: { icon: 'warning-circle-fill', iconColor: tokenAttention500, hasLink: false },
  info: { icon: 'info-fill', iconColor: tokenDefault700, hasLink: false },
  undo: { icon: undefined, iconColor: undefined, hasLink: true },
} as const;

const EXIT_TIME = 500;

interface ToastLayoutProps extends ToastConfigParams<unknown> {
  type: keyof typeof LAYOUTS;
  width: number;
}

export function ToastLayout({ type, width, isVisible, text1, text2, onPress }: ToastLayoutProps) {
  const { icon, iconColor, hasLink } = LAYOUTS[type];
  // The host draws an empty toast before the first one, and keeps the last after it has slid out.
  const hasSlidOut = useHasLasted(!isVisible, EXIT_TIME);
  if (hasSlidOut || !(text1 || text2)) return null;

  return (
    <View>
      <BaseToast
        text1={text1}
        text2={text2}
        text1NumberOfLines={2}
        text2NumberOfLines={3}
        onPress={onPress}
        style={[styles.frame, { width }]}
        contentContainerStyle={[styles.content, !icon && styles.contentWithoutIcon]}
        text1Style={styles.message}
        text2Style={hasLink ? styles.link : styles.note}
        touchableContainerProps={{ role: 'alert', accessibilityLiveRegion: 'polite' }}
        renderLeadingIcon={() =>
          icon && <Icon name={icon} size={18} color={iconColor} style={styles.icon} />
        }
      />
      <TapShield key={text1} />
    </View>
  );
}

const styles = createTessalStyles(({ palette: { tessal, tessalV3 } }) => ({
  frame: {
    // Large texts need more than `minHeight`.
    height: 'auto',
    minHeight: 56,
    paddingVertical: 2,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderLeftWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
    borderLeftColor: tessal.tokenColorLighterGrey,
    borderRadius: 4,
    boxShadow: '0 4px 16px rgba(0, 17, 44, 0.16)',
    elevation: 16,
    userSelect: 'none',
  },
  icon: { marginLeft: 16 },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-start',
    paddingHorizontal: 12,
    gap: 8,
  },
  contentWithoutIcon: { paddingLeft: 8 },
  message: {
    flex: 3,
    width: 'auto',
    marginBottom: 0,
    fontFamily: 'openSans_semi-bold',
    fontWeight: 'normal',
    fontSize: 14,
    lineHeight: 24,
    color: tessal.tokenColorBlack,
  },
  link: {
    flex: 1,
    width: 'auto',
    fontFamily: 'openSans_bold',
    fontSize: 14,
    lineHeight: 24,
    textAlign: 'right',
    color: tessalV3.tokenDefault700,
  },
  note: {
    flex: 1,
    // A quarter of a narrow phone would cut the text short.
    minWidth: 84,
    width: 'auto',
    fontFamily: 'openSans_regular',
    fontSize: 11,
    color: tessal.tokenColorBlueGrey,
  },
}));
