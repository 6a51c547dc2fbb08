import { renderHook } from '@testing-library/react-native';
import { useWindowDimensions } from 'react-native';
import {
  breakpoints,
  getColorTuple,
  palette,
  spacing,
  typographyV2,
  useDesktopMediaQuery,
  useMediaQuery,
  useMobileLargeScreenMediaQuery,
  useMobileMediaQuery,
  useMobileSmallScreenMediaQuery,
  useTabletMediaQuery,
} from '.';

jest.mock('react-native/Libraries/Utilities/useWindowDimensions', () => ({
  __esModule: true,
  default: jest.fn(),
}));

test('spacing gives one length or a list of them', () => {
  expect(spacing(1.5)).toBe(12);
  expect(spacing(0)).toBe(0);
  expect(spacing()).toEqual([]);
  expect(spacing(1, 2, 3, 4)).toEqual([8, 16, 24, 32]);
  expect(() => spacing(1, 2, 3, 4, 5)).toThrow('Too many values provided to spacing utility.');
  expect(breakpoints.between(360, 767)).toBe('@media (min-width: 360) and (max-width: 767)');
});

test('every colour of the palette can be read', () => {
  const colors = Object.values(palette).flatMap(family => Object.values<string>(family));
  expect(colors).toHaveLength(102);
  for (const color of colors) expect(getColorTuple(color)).toHaveLength(3);
});

test('only headings have a letter spacing', () => {
  expect(typographyV2.tokenTypographyHeadingLgRegularLetterSpacing).toEqual({
    original: '-0.64px',
    number: -0.64,
    decimal: -0.0064,
    scale: -10.24,
  });
  const tokens = Object.keys(typographyV2);
  expect(tokens).toHaveLength(118);
  expect(tokens.filter(token => token.endsWith('LetterSpacing'))).toHaveLength(9);
});

describe('window width classes', () => {
  const classesAt = async (width: number) => {
    jest
      .mocked(useWindowDimensions)
      .mockReturnValue({ width, height: 800, scale: 1, fontScale: 1 });
    const { result } = await renderHook(() => ({
      small: useMobileSmallScreenMediaQuery(),
      large: useMobileLargeScreenMediaQuery(),
      mobile: useMobileMediaQuery(),
      tablet: useTabletMediaQuery(),
      desktop: useDesktopMediaQuery(),
    }));
    return Object.entries(result.current)
      .filter(([, isMatch]) => isMatch)
      .map(([name]) => name);
  };

  test.each([
    [359, ['small', 'mobile']],
    [359.5, ['mobile']],
    [360, ['large', 'mobile']],
    [767, ['large', 'mobile']],
    [767.5, []],
    [768, ['tablet']],
    [1023, ['tablet']],
    [1024, ['desktop']],
  ])('%d wide', async (width, classes) => {
    expect(await classesAt(width)).toEqual(classes);
  });

  test('a query needs a bound', async () => {
    await expect(renderHook(() => useMediaQuery({}))).rejects.toThrow(
      'At least one dimension must be defined!',
    );
  });
});
