/*
 * Checks which value a window's width picks, with each row setting its own width. The rows cover
 * the fall to a smaller class, 0 and false as values that count, and null as one that doesn't.
 */
import { renderHook } from '@testing-library/react-native';
import { useWindowDimensions } from 'react-native';
import { useDeviceMediaQuery } from './useDeviceMediaQuery';

// `react-native` hands out this module's default export, so the mock also replaces the hook
// imported above.
jest.mock('react-native/Libraries/Utilities/useWindowDimensions', () => ({
  __esModule: true,
  default: jest.fn(),
}));

test.each([
  [767, { mobile: 2, largeDesktop: 4 }, 2],
  [1100, { mobile: 2, largeDesktop: 4 }, 2],
  [1200, { mobile: 2, largeDesktop: 4 }, 4],
  [800, { mobile: 2, desktop: 3 }, 2],
  [800, { mobile: 2, tablet: 0 }, 0],
  [800, { mobile: true, tablet: false }, false],
  [800, { mobile: true, tablet: null }, true],
  [400, { desktop: 3 }, undefined],
])('a window %d wide takes from %j: %s', async (width, values, value) => {
  jest.mocked(useWindowDimensions).mockReturnValue({ width, height: 800, scale: 1, fontScale: 1 });
  const { result } = await renderHook(() => useDeviceMediaQuery<unknown>(values));
  expect(result.current).toBe(value);
});
