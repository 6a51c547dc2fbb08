import { config } from '@/config';
import { schemeOf } from '@/services/device';
import { WHATSAPP_CHAT_URL } from '../contact/phoneContact';

const BLOCKED = ['https://cdn.live-chat.example', 'https://heat-maps.example', 'about:blank'];
const ALLOWED = [config.memberAppBaseUrl, config.vettingUrl];
const NATIVE_APPS = [`${WHATSAPP_CHAT_URL}/`, 'tel:', 'mailto:', 'sms:'];
const BASE_PAGES = ['manage-albums', 'work-alert', 'my-feedback', 'privacy', config.vettingUrl];

/** Schemes that reach into the device or run code: no page may go there. */
const UNSAFE_SCHEMES = ['file', 'content', 'javascript'];

const startsWithOneOf = (url: string, starts: string[]) =>
  starts.some(start => url.startsWith(start));

/** Scheme, host with port, and path. An address with a user name in it is no address of ours. */
function parseAddress(url: string) {
  const parts = /^(https?):\/\/([a-z\d.-]+)(?::(\d+))?(?![^/?#])([^?#]*)/i.exec(url);
  if (!parts) return undefined;
  const [, scheme = '', host = '', port, path = ''] = parts;
  const defaultPort = scheme.toLowerCase() === 'https' ? '443' : '80';
  return { origin: `${scheme}://${host}:${port ?? defaultPort}`.toLowerCase(), path };
}

function isWithin(url: string, base: string) {
  const page = parseAddress(url);
  const home = parseAddress(base);
  if (!page || !home || page.origin !== home.origin) return false;
  return `${page.path}/`.startsWith(home.path.replace(/\/*$/, '/'));
}

export const isBlockedDomain = (url: string) =>
  startsWithOneOf(url, BLOCKED) || UNSAFE_SCHEMES.includes(schemeOf(url) ?? '');

export const isAllowedDomain = (url: string) => ALLOWED.some(base => isWithin(url, base));

/** Whether the app talks with a page: with the one that it opened, and with the members' own. */
export function isTrustedOrigin(origin: string, openedPage: string) {
  const sender = parseAddress(origin)?.origin;
  return !!sender && [openedPage, ...ALLOWED].some(page => parseAddress(page)?.origin === sender);
}

export const shouldOpenNativeApp = (url: string) => startsWithOneOf(url, NATIVE_APPS);

/** From a base page the only way back is out of the screen. */
export const isBasePage = (url: string, additionalBaseUrls: string[]) =>
  [...BASE_PAGES, ...additionalBaseUrls].some(marker => url.includes(marker));
