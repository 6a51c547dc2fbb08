import { StyleSheet, View, type ViewProps } from 'react-native';
import { useHasLasted } from '@/navigation';

const DOUBLE_TAP_MS = 400;

/** For what appears under the finger: the second tap of a double tap must not press it. */
export function DoubleTapGuard({ children, style }: Pick<ViewProps, 'children' | 'style'>) {
  const takesPresses = useHasLasted(true, DOUBLE_TAP_MS);

  return (
    <View style={style}>
      {children}
      {/* A cover, so that the tap doesn't reach what lies beneath either. */}
      {!takesPresses && <View collapsable={false} style={StyleSheet.absoluteFill} />}
    </View>
  );
}
