/** Red, green and blue, each from 0 to 255. */
export type ColorTuple = [red: number, green: number, blue: number];

const CHANNEL = '\\s*([\\d.]+)\\s*';
const HEX_STRING_REGEX = /^#[\da-f]{6}$/i;
const RGB_STRING_REGEX = new RegExp(`^rgb\\(${CHANNEL},${CHANNEL},${CHANNEL}\\)$`);
const RGBA_STRING_REGEX = new RegExp(`^rgba\\(${CHANNEL},${CHANNEL},${CHANNEL},${CHANNEL}\\)$`);

const hexPair = (channel: number) => channel.toString(16).padStart(2, '0');

export const toRgb = ([red, green, blue]: ColorTuple) => `rgb(${red}, ${green}, ${blue})`;

export const toRgba = ([red, green, blue]: ColorTuple, opacity: number) =>
  `rgba(${red}, ${green}, ${blue}, ${opacity})`;

export const toHex = (color: ColorTuple, opacity?: number) =>
  `#${[...color, ...(opacity === undefined ? [] : [Math.round(opacity * 255)])].map(hexPair).join('')}`;

export function hexToColorTuple(value: string): ColorTuple {
  if (!HEX_STRING_REGEX.test(value)) {
    throw new Error(`Color \`${value}\` is not a correct color hex value`);
  }
  const channelAt = (start: number) => Number.parseInt(value.slice(start, start + 2), 16);
  return [channelAt(1), channelAt(3), channelAt(5)];
}

function readChannels(value: string, form: RegExp, formName: string): ColorTuple {
  const channels = form.exec(value)?.slice(1, 4).map(Number) ?? [];
  if (channels.length !== 3 || !channels.every(channel => channel >= 0 && channel <= 255)) {
    throw new Error(`Color \`${value}\` is not a correct color ${formName} value`);
  }
  return channels as ColorTuple;
}

export const rgbToColorTuple = (value: string) => readChannels(value, RGB_STRING_REGEX, 'rgb');

/** The opacity is dropped. */
export const rgbaToColorTuple = (value: string) => readChannels(value, RGBA_STRING_REGEX, 'rgba');

export function getColorTuple(value: string): ColorTuple {
  for (const read of [hexToColorTuple, rgbaToColorTuple, rgbToColorTuple]) {
    try {
      return read(value);
    } catch {
      // Another form may fit.
    }
  }
  throw new Error(`Color \`${value}\` is not a correct color value`);
}

export const alpha = (color: string, opacity: number) => toRgba(getColorTuple(color), opacity);

/** Mixes two colours: weight 0 keeps the first, weight 1 gives the second. */
export function blend(first: string, second: string, weight: number) {
  const from = getColorTuple(first);
  const to = getColorTuple(second);
  if (weight < 0 || weight > 1) {
    throw new Error('Weight should be a value between 0 and 1');
  }
  const mix = (channel: 0 | 1 | 2) =>
    Math.round((from[channel] - to[channel]) * (1 - weight) + to[channel]);
  return toHex([mix(0), mix(1), mix(2)]);
}

export const darken = (color: string, weight: number) => blend(color, '#000000', weight);

export const lighten = (color: string, weight: number) => blend(color, '#ffffff', weight);
