import { config, DEEP_LINK_PREFIX } from '@/config';

/** Where the identity server sends the member back to. */
export const REDIRECT_URI = DEEP_LINK_PREFIX + config.identityServerRedirectPath;
