import { useWindowDimensions } from 'react-native';
import { MOBILE_LARGE_WIDTH_BREAKPOINT, MOBILE_WIDTH_BREAKPOINT } from './constants';

/** The window's metrics, followed as they change, with the kit's two width classes. */
export function useWindowDimensExtended() {
  const window = useWindowDimensions();
  return {
    ...window,
    isMobile: window.width < MOBILE_WIDTH_BREAKPOINT,
    isLargeMobile: window.width < MOBILE_LARGE_WIDTH_BREAKPOINT,
  };
}
