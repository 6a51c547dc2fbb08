/*
 * Shows a loader over an area until children arrive, then fades it out above them. Whether content
 * is there follows from children in each render; isCovered only keeps the cover mounted for the
 * length of the fade, which a timer ends.
 */
import { createTessalStyles, createTestIds } from '@bwk/style';
import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { Loader } from '../Loader';

type LoadingGuardProps = {
  /** Falsy while the content is not there. */
  children?: ReactNode;
  message?: string;
  spinnerSize?: number;
  /** Milliseconds in which the cover fades away. */
  duration?: number;
  style?: StyleProp<ViewStyle>;
};

/** Covers its area with a loader until its content arrives. */
export function LoadingGuard({
  children,
  message,
  spinnerSize,
  duration = 250,
  style,
}: LoadingGuardProps) {
  // An empty string or 0 also counts as loading, an empty array as content.
  const isLoading = !children;
  const [isCovered, setIsCovered] = useState(isLoading);
  // Set during render and not in an effect, so React renders again before it shows anything and no
  // frame lacks the cover.
  if (isLoading && !isCovered) setIsCovered(true);

  // The cleanup matters when content goes and returns during a fade: after 200 of 250, a leftover
  // timer would end the new fade 50 later.
  useEffect(() => {
    if (isLoading) return;
    const removal = setTimeout(() => setIsCovered(false), duration);
    return () => clearTimeout(removal);
  }, [isLoading, duration]);

  // While loading the transition takes 0, so the cover returns at once. During the fade it lets
  // touches through to the content.
  return (
    <View style={[styles.guard, style]} testID={LoadingGuard.testIds.ROOT}>
      {isCovered ? (
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            styles.cover,
            {
              opacity: isLoading ? 1 : 0,
              transitionProperty: 'opacity',
              transitionDuration: isLoading ? 0 : duration,
            },
          ]}
          pointerEvents={isLoading ? 'auto' : 'none'}
          testID={LoadingGuard.testIds.OVERLAY}
        >
          <Loader message={message} spinnerSize={spinnerSize} />
        </Animated.View>
      ) : null}
      {isLoading ? null : children}
    </View>
  );
}

LoadingGuard.testIds = createTestIds('loading-guard', { OVERLAY: 'overlay' });

const styles = createTessalStyles(({ palette }) => ({
  guard: { position: 'relative' },
  cover: { zIndex: 10, backgroundColor: palette.tessal.tokenColorPrimaryWhite },
}));
