import { createTestIds } from '@bwk/style';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** How far apart the two taps of a double tap can be. */
export const DOUBLE_TAP_MS = 400;

type TapShieldProps = {
  /** Keeps the shield beyond the first moment. */
  isHeld?: boolean;
};

/**
 * Swallows presses on the parent for its first moment: the second tap of a double tap was meant for
 * what lay there before. A new `key` starts it again, for content that changes or moves in place.
 */
export function TapShield({ isHeld = false }: TapShieldProps) {
  const [isFresh, setIsFresh] = useState(true);

  useEffect(() => {
    const timer = setTimeout(() => setIsFresh(false), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, []);

  if (!isFresh && !isHeld) return null;
  return <View collapsable={false} style={styles.shield} testID={TapShield.testIds.ROOT} />;
}

TapShield.testIds = createTestIds('tap-shield', {});

const styles = StyleSheet.create({
  shield: {
    position: 'absolute',
    inset: 0,
    zIndex: 1,
    // In a browser a drag would begin to select texts, and scroll towards them.
    userSelect: 'none',
    // Next to invisible. On a phone, gestures look through a view without any background.
    backgroundColor: 'rgba(255,255,255,0.01)',
  },
});
