import { createTessalStyles } from '@bwk/style';
import { type TouchEvent, useRef } from 'react';
import { type RefreshControlProps, View } from 'react-native';
import { Spinner } from '../Spinner/Spinner';

const PULL_DISTANCE = 80;

/** React Native's own control does nothing in a browser: this one follows the finger itself. */
export function PullToRefresh({ refreshing, onRefresh, style, children }: RefreshControlProps) {
  const start = useRef<{ x: number; y: number }>(undefined);

  const touchProps: object = {
    onTouchStart({ currentTarget, touches }: TouchEvent<HTMLElement>) {
      const isAtTop = (currentTarget.firstElementChild?.scrollTop ?? 0) <= 0;
      const finger = touches[0];
      start.current = isAtTop && finger ? { x: finger.clientX, y: finger.clientY } : undefined;
    },
    onTouchEnd({ changedTouches }: TouchEvent<HTMLElement>) {
      const finger = changedTouches[0];
      if (!start.current || !finger || refreshing) return;
      const down = finger.clientY - start.current.y;
      if (down > Math.max(PULL_DISTANCE, Math.abs(finger.clientX - start.current.x))) onRefresh?.();
    },
  };

  return (
    <View style={[style, styles.frame]} {...touchProps}>
      {children}
      {refreshing && (
        <View style={styles.indicator} testID="refresh-indicator">
          <Spinner size={20} />
        </View>
      )}
    </View>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  frame: { flex: 1 },
  indicator: {
    position: 'absolute',
    top: spacing(1),
    alignSelf: 'center',
    padding: spacing(1),
    borderWidth: 1,
    borderRadius: spacing(3),
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
    pointerEvents: 'none',
  },
}));
