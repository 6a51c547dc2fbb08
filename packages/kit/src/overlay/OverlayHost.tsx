import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { PortalHost } from '@gorhom/portal';
import { type Context, createContext, type ReactNode, use, useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { SCREEN_PARTS } from './slide';

/** Counts an overlay in (1) or out (-1). */
export const CountOverlay = createContext<((change: 1 | -1) => void) | null>(null);

// biome-ignore lint/suspicious/noExplicitAny: their values are only passed on
type Contexts = readonly Context<any>[];

const NO_CONTEXTS: Contexts = [];
const CarriedContexts = createContext(NO_CONTEXTS);

/** Gives a function that puts the caller's contexts around content that the host will draw. */
export function useCarriedContexts() {
  const carried: { Provider: Contexts[number]; value: unknown }[] = [];
  for (const Provider of use(CarriedContexts)) carried.push({ Provider, value: use(Provider) });

  return (content: ReactNode) =>
    carried.reduce<ReactNode>(
      (inner, { Provider, value }) => <Provider value={value}>{inner}</Provider>,
      content,
    );
}

const isAlwaysInFront = () => true;
const OpenerWatch = createContext(isAlwaysInFront);

/** Whether the screen around the caller is in front. What it has opened is to be seen only then. */
export function useIsOpenerInFront() {
  const useIsInFront = use(OpenerWatch);
  return useIsInFront();
}

type OverlayHostProps = {
  /** Contexts that are provided inside the host, and go along into its sheets and overlays. */
  carries?: Contexts;
  /** A hook that tells whether the screen around its caller is in front. Always the same one. */
  useIsInFront?: () => boolean;
  children?: ReactNode;
};

/**
 * Keeps the layers in order, whichever opened last: its children with the sheets that are parts of
 * them, then sheets and overlays, for which screen readers pass over the rest. An overlay from outside
 * the host covers all of these. Never put a host inside a screen: in a browser all of them share one
 * measured height, and a hidden screen's is 0.
 */
export function OverlayHost({
  carries = NO_CONTEXTS,
  useIsInFront = isAlwaysInFront,
  children,
}: OverlayHostProps) {
  const [openCount, countOverlay] = useReducer(
    (count: number, change: 1 | -1) => count + change,
    0,
  );

  return (
    <CountOverlay value={countOverlay}>
      <CarriedContexts value={carries}>
        <OpenerWatch value={useIsInFront}>
          <BottomSheetModalProvider>
            <View
              collapsable={false}
              importantForAccessibility={openCount > 0 ? 'no-hide-descendants' : 'auto'}
              style={styles.beneath}
            >
              {children}
              <PortalHost name={SCREEN_PARTS} />
            </View>
          </BottomSheetModalProvider>
        </OpenerWatch>
      </CarriedContexts>
    </CountOverlay>
  );
}

const styles = StyleSheet.create({ beneath: { flex: 1 } });
