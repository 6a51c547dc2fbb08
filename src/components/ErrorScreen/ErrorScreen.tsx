/*
 * Fills a screen with a centred column: a picture, then title, message, refresh button and
 * children. Without an image or icon from the caller a warning icon stands in, so the picture is
 * there even when no props are given; the other parts appear only if provided. It keeps no state
 * and leaves it to the caller what a refresh does.
 */
import { Button, Icon, Typography } from '@bwk/kit';
import {
  createTessalStyles,
  createTestIds,
  isTruthy,
  palette,
  useMobileMediaQuery,
} from '@bwk/style';
import type { ComponentType, ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { IllustrationProps } from '../illustrations/createIllustration';

const ICON_SIZE = 72;

interface ErrorScreenProps {
  title?: string;
  message?: string;
  /**
   * Drawn without a size or colour from here. If `tessalIcon` is given too, both appear, this one
   * first.
   */
  ImageUri?: ComponentType<IllustrationProps>;
  tessalIcon?: ComponentType<{ color?: string; size?: number; testID?: string }>;
  /**
   * Without it there is no button. It is called with no arguments, so the press event does not
   * reach it.
   */
  handleRefresh?: () => void;
  testID?: string;
  /**
   * Applied last, so it wins over the screen's own padding on phones and wide windows alike.
   */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Says in place of a screen's content that it cannot be shown. */
export function ErrorScreen({
  title,
  message,
  ImageUri,
  tessalIcon: TessalIcon,
  handleRefresh,
  testID = ErrorScreen.testIds.ROOT,
  style,
  children,
}: ErrorScreenProps) {
  const isPhone = useMobileMediaQuery();
  const { tokenColorBlueGrey } = palette.tessal;

  return (
    <View style={[styles.screen, isPhone && styles.phoneScreen, style]} testID={testID}>
      {ImageUri && <ImageUri testID={ErrorScreen.testIds.ERROR_IMAGE} />}
      {TessalIcon && (
        <TessalIcon
          size={ICON_SIZE}
          color={tokenColorBlueGrey}
          testID={ErrorScreen.testIds.ERROR_ICON}
        />
      )}
      {!ImageUri && !TessalIcon && (
        <Icon
          name="warning"
          size={ICON_SIZE}
          color={palette.system.tokenLegacyColorAttentionDefault}
          testID={ErrorScreen.testIds.DEFAULT_ERROR_ICON}
        />
      )}
      {isTruthy(title) && (
        <Typography use="subHeader" isCentred style={styles.title}>
          {title}
        </Typography>
      )}
      {isTruthy(message) && (
        <Typography use="bodyRegular" isMuted isCentred style={styles.message}>
          {message}
        </Typography>
      )}
      {handleRefresh && (
        <View style={styles.refresh}>
          <Button label="Refresh page" variant="secondary" block onPress={() => handleRefresh()} />
        </View>
      )}
      {children}
    </View>
  );
}

ErrorScreen.testIds = createTestIds('error-screen', {
  ERROR_IMAGE: 'image',
  ERROR_ICON: 'icon',
  DEFAULT_ERROR_ICON: 'default-icon',
});

/**
 * The bottom padding lifts the centred block above the middle by half its size. On a phone 390
 * wide, 50% is 195, so the block stands about 97 higher.
 */
const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  screen: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing(3),
    paddingBottom: spacing(24),
  },
  // A share of the width: on wide windows it would push the block out of sight.
  phoneScreen: { paddingBottom: '50%' },
  title: { marginTop: spacing(2), color: tessal.tokenColorBlueGrey },
  message: { marginTop: spacing(1) },
  refresh: { width: 216, marginTop: spacing(3) },
}));
