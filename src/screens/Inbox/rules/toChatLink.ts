import { APP_ADDRESSES, config, DEEP_LINK_PREFIX } from '@/config';

/** Any other scheme could run a script, or act in another app in the member's name. */
const SAFE_LINK = /^(https?:\/\/|mailto:|tel:)/i;

/** Browsers find the same host behind other signs: wide letters, other dots, unseen hyphens. */
const lettersOf = ({ hostname }: URL) =>
  hostname
    .normalize('NFKC')
    .toLowerCase()
    .replace(/[^a-z\d]/g, '');

const OWN_HOSTS = APP_ADDRESSES.filter(address => address !== DEEP_LINK_PREFIX).map(address =>
  lettersOf(new URL(address)),
);

/**
 * What a link in a chat opens, if anything. Homeowners write them: one into the app may show a job,
 * but not answer it in the member's name.
 */
export function toChatLink(address: string): string | undefined {
  const link = address.replace(DEEP_LINK_PREFIX, `${config.webAppUrl}/`);
  if (!SAFE_LINK.test(link) || !URL.canParse(link)) return undefined;
  const url = new URL(link);
  if (!OWN_HOSTS.includes(lettersOf(url))) return link;
  url.searchParams.delete('action');
  url.hash = '';
  return url.href;
}
