import { IS_WEB } from '@/config';

const currentAddress = () => window.location.pathname + window.location.search;

/** The page that the member asked the browser for. It is theirs once they are logged in. */
let wanted = IS_WEB ? currentAddress() : '/';

/** Navigation containers start at the browser's address: sets that of the next one. */
export function prepareBrowserAddress() {
  if (!IS_WEB) return;
  window.history.replaceState(null, '', /^\/login(?![\w-])/.test(wanted) ? '/' : wanted);
  wanted = '/';
}
