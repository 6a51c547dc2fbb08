import { requireOpenable, schemeOf } from './openableSchemes';

export const canOpenLink = async (_url: string) => true;

/** Web pages open beside the app; a mail or phone link needs no tab of its own. */
export async function openLink(url: string) {
  requireOpenable(url);
  if (!schemeOf(url)?.startsWith('http')) return void window.open(url, '_self', 'noopener');
  // With "noopener" a tab that opened could not be told from one that was blocked.
  const tab = window.open(url, '_blank');
  if (!tab) throw new Error('The browser blocked the new tab.');
  tab.opener = null;
}

export const openInBrowser = openLink;
