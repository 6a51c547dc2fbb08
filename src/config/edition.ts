/**
 * The edition says which app this is; it is fixed when the bundle is built. Behaviour follows it.
 * Where the code runs (a phone or a browser) is another matter: that is split by file, `x.ts` beside `x.web.ts`.
 */
const edition: string = process.env.EXPO_PUBLIC_EDITION || process.env.EXPO_OS || 'android';

export const IS_ANDROID = edition === 'android';
export const IS_IOS = edition === 'ios';
export const IS_WEB = edition === 'web';

const PHONE_SIZED_BROWSER = 767;

/** The web edition in a phone-sized browser. */
export const IS_MOBILE_WEB =
  IS_WEB && typeof window !== 'undefined' && window.innerWidth <= PHONE_SIZED_BROWSER;

/** The web edition run by a developer. */
export const IS_LOCAL_DEV = IS_WEB && __DEV__;
