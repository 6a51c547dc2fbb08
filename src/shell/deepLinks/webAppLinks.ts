import { openExternalLink, showFailureToast } from '@/components';
import { APP_ADDRESSES, config, DEEP_LINK_PREFIX, IS_ANDROID, IS_WEB } from '@/config';
import { openInBrowser } from '@/services/device';

const signInRedirect = DEEP_LINK_PREFIX + config.identityServerRedirectPath;

/** What follows the first prefix that the link begins with; nothing for the links of others. */
export function extractPathFromURL(link: string): string | undefined {
  for (const prefix of APP_ADDRESSES) {
    if (!link.startsWith(prefix)) continue;
    const path = link.slice(prefix.length);
    // "https://trader.example.evil" only looks as if it began with "https://trader.example".
    if (prefix.endsWith('/') || /^(?:[/?#]|$)/.test(path)) return path;
  }
  return undefined;
}

function shouldRedirectUrlToWeb(link: string): boolean {
  if (link.startsWith(signInRedirect)) return false;
  return /payments|login/.test(extractPathFromURL(link) ?? '');
}

/** Some pages exist only in the member web app. */
export function shouldRedirectToWeb(link: string): boolean {
  if (IS_WEB) return false;
  const query = new URLSearchParams(link.slice(link.indexOf('?') + 1));
  return query.get('platform') === 'web' || shouldRedirectUrlToWeb(link);
}

export function redirectToBrowser(link: string) {
  if (IS_WEB) return;
  // The one "/" keeps a link's path from naming another host.
  const path = (extractPathFromURL(link) ?? '').replace(/^[/\\]+/, '');
  const url = path ? `${config.webAppUrl}/${path}` : config.webAppUrl;
  if (IS_ANDROID) openInBrowser(url).catch(showFailureToast);
  else void openExternalLink(url);
}

/** The browser session of the sign-in consumes its own redirect. */
export const shouldFilterUrlFromNavigation = (link: string) =>
  !link.startsWith(`${signInRedirect}?`);
