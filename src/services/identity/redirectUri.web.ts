import { config } from '@/config';

/** Where the identity server sends the member back to: a page of this site, registered without a last slash. */
export const REDIRECT_URI = `${globalThis.location?.origin}/${config.identityServerRedirectPath.replace(/\/$/, '')}`;
