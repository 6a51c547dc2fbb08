import { View, type ViewProps } from 'react-native';
import { useHasLasted } from '@/navigation';

const DOUBLE_TAP_MS = 400;

/** For what appears under the finger: the second tap of a double tap must not press it. */
export function DoubleTapGuard(props: ViewProps) {
  const takesPresses = useHasLasted(true, DOUBLE_TAP_MS);
  return <View {...props} pointerEvents={takesPresses ? 'auto' : 'none'} />;
}
