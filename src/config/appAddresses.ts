import { DEEP_LINK_PREFIX, PROD_WEB_URL } from './constants';
import { config } from './environments';

/** A link that begins with one of them is for the app. */
export const APP_ADDRESSES = [
  config.webAppUrl,
  DEEP_LINK_PREFIX,
  PROD_WEB_URL,
  config.memberAppBaseUrl,
];
