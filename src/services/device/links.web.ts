export const canOpenLink = async (_url: string) => true;

/** Web pages open beside the app; a mail or phone link needs no tab of its own. */
export async function openLink(url: string) {
  window.open(url, /^https?:/i.test(url) ? '_blank' : '_self', 'noopener');
}

export const openInBrowser = openLink;
