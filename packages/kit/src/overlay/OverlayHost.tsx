import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { createContext, type ReactNode, useReducer } from 'react';
import { StyleSheet, View } from 'react-native';

/** Counts an overlay in (1) or out (-1). */
export const CountOverlay = createContext<((change: 1 | -1) => void) | null>(null);

/**
 * Draws sheets and overlays above its children, which screen readers then pass over. Never put one
 * inside a screen: in a browser all hosts share one measured height, and a hidden screen's is 0.
 */
export function OverlayHost({ children }: { children?: ReactNode }) {
  const [openCount, countOverlay] = useReducer(
    (count: number, change: 1 | -1) => count + change,
    0,
  );

  return (
    <CountOverlay value={countOverlay}>
      <BottomSheetModalProvider>
        <View
          collapsable={false}
          importantForAccessibility={openCount > 0 ? 'no-hide-descendants' : 'auto'}
          style={styles.beneath}
        >
          {children}
        </View>
      </BottomSheetModalProvider>
    </CountOverlay>
  );
}

const styles = StyleSheet.create({ beneath: { flex: 1 } });
