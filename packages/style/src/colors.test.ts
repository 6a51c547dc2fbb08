import { alpha, blend, darken, getColorTuple, interpolate, lighten, toHex } from '.';

test('reads the three forms of a colour', () => {
  for (const color of ['#0058A2', '#0058a2', 'rgb(0, 88, 162)', 'rgba(0, 88, 162, 0.4)']) {
    expect(getColorTuple(color)).toEqual([0, 88, 162]);
  }
  for (const color of ['blue', '#00', 'rgb(0, 88, 256)', 'rgba(0, 88, 162)']) {
    expect(() => getColorTuple(color)).toThrow(`Color \`${color}\` is not a correct color value`);
  }
});

test('mixes colours, halves rounded up', () => {
  expect(lighten('#0058A2', 0.033)).toBe('#085ea5');
  expect(lighten('#0058A2', 0.1)).toBe('#1a69ab');
  expect(darken('#D10A38', 0.2)).toBe('#a7082d');
  expect(alpha('#FFFFFF', 0.9)).toBe('rgba(255, 255, 255, 0.9)');
  expect(toHex([0, 88, 162], 0.5)).toBe('#0058a280');
  expect(toHex([0, 88, 162], 0)).toBe('#0058a200');
  expect(() => blend('#000000', '#ffffff', 1.5)).toThrow(
    'Weight should be a value between 0 and 1',
  );
  expect(() => blend('nope', '#ffffff', 1.5)).toThrow('Color `nope`');
});

test('interpolates between points and stops at the ends', () => {
  const fade = interpolate([0, 100], [1, 0.6]);
  expect([-5, 25, 100, 150].map(fade)).toEqual([1, 0.9, 0.6, 0.6]);
  const jump = interpolate([0, 1, 1, 2], [0, 10, 20, 30]);
  expect([1, 1.5].map(jump)).toEqual([10, 25]);
  expect(interpolate([3], [7])(100)).toBe(7);
  expect(() => interpolate([0], [1, 2])).toThrow('must have the same length.');
  expect(() => interpolate([0, 10, 2], [1, 2, 3])).toThrow('not ascending order');
});
