/** Windows narrower than this are small phones. */
export const MOBILE_WIDTH_BREAKPOINT = 360;

/** Windows narrower than this get the kit's phone layout. */
export const MOBILE_LARGE_WIDTH_BREAKPOINT = 600;

const edition: string = process.env.EXPO_PUBLIC_EDITION || process.env.EXPO_OS || 'android';

/** Fixed by the edition that is built, not by where it runs. */
export const IS_WEB = edition === 'web';
export const IS_NATIVE = !IS_WEB;

export const isNumberRange = (min: number, max: number, value: number) =>
  min <= value && value <= max;
