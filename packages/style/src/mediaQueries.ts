import { useWindowDimensions } from 'react-native';

export type WindowBounds = {
  minWidth?: number;
  maxWidth?: number;
  minHeight?: number;
  maxHeight?: number;
};

/** Whether the window lies within every given bound, ends included. */
export function useMediaQuery({ minWidth, maxWidth, minHeight, maxHeight }: WindowBounds) {
  if ((minWidth ?? maxWidth ?? minHeight ?? maxHeight ?? null) === null) {
    throw new Error('At least one dimension must be defined!');
  }
  const { width, height } = useWindowDimensions();
  return (
    width >= (minWidth ?? -Infinity) &&
    width <= (maxWidth ?? Infinity) &&
    height >= (minHeight ?? -Infinity) &&
    height <= (maxHeight ?? Infinity)
  );
}

export const useMobileSmallScreenMediaQuery = () => useMediaQuery({ maxWidth: 359 });
export const useMobileLargeScreenMediaQuery = () => useMediaQuery({ minWidth: 360, maxWidth: 767 });
export const useMobileMediaQuery = () => useMediaQuery({ maxWidth: 767 });
export const useTabletMediaQuery = () => useMediaQuery({ minWidth: 768, maxWidth: 1023 });
export const useDesktopMediaQuery = () => useMediaQuery({ minWidth: 1024 });
export const useLargeDesktopMediaQuery = () => useMediaQuery({ minWidth: 1200 });
export const useXLargeDesktopMediaQuery = () => useMediaQuery({ minWidth: 1920 });
