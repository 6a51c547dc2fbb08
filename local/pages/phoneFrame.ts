/*
 * Serves one page that holds the app in a frame shaped like a phone, next to a list of accounts to
 * log in with. The list is built anew for each request, and the app itself loads from `appUrl`
 * inside the iframe. The page shares no state with the app; its back key works through the
 * browser's history alone.
 */
import type { Accounts } from '../accounts';
import { escapeHtml } from '../html';
import { Reply, type Service } from '../http';

/**
 * The phone takes 896px or the window less 24px, whichever is smaller: in a window 800px high it
 * is 776px, of which 12px of padding and the 40px key leave 724px for the app. Phone, gap and list
 * need 414 + 64 + 340 = 818px across, so the list goes at 860px and below. At 480px and below the
 * app fills the window.
 */
const STYLE = `
  * { box-sizing: border-box }
  body { display: flex; justify-content: center; align-items: center; gap: 64px; height: 100vh; margin: 0;
    background: #eaf1f9; color: #15253a; font: 15px/1.5 "Open Sans", system-ui, sans-serif }
  main { display: flex; flex-direction: column; height: min(896px, 100vh - 24px); padding: 12px 12px 0;
    background: #15253a; border-radius: 36px; box-shadow: 0 20px 60px #15253a40 }
  iframe { flex: 1; width: 390px; min-height: 0; background: #fff; border: 0; border-radius: 24px }
  button { display: grid; place-items: center; height: 40px; background: none; border: 0; cursor: pointer }
  svg { fill: none; stroke: #fff; stroke-width: 2; stroke-linejoin: round }
  aside { width: 340px }
  h1 { margin: 0 0 4px; font-size: 26px; line-height: 1.25 }
  dt { margin-top: 16px; font-weight: 600; user-select: all }
  dd, p { margin: 0; color: #4a5a6e }
  @media (max-width: 860px) { aside { display: none } }
  @media (max-width: 480px) {
    main { width: 100%; height: 100%; padding: 0; border-radius: 0 }
    iframe { width: 100%; border-radius: 0 }
  }
`;

/** Shows the app at a phone's size in a desktop window, with a back key and the seeded accounts. */
export const createPhoneFrame = (accounts: Accounts, appUrl: string): Service => ({
  name: 'phone',
  path: '/phone',
  isUnrecorded: true,
  routes: [
    [
      'GET',
      '',
      () => {
        // `dt` and `dd` are left unclosed, as HTML ends each where the next one starts.
        const list = accounts
          .seeded()
          .map(({ email, about }) => `<dt>${escapeHtml(email)}<dd>${escapeHtml(about)}`);
        // Moves inside an iframe join the history of the whole tab, so `history.back()` out here
        // also steps the app back.
        return new Reply(
          200,
          `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Brindlewick Trader</title>
<link rel="icon" href="data:,">
<style>${STYLE}</style>
<main>
  <iframe title="The app" src="${escapeHtml(appUrl)}" allow="clipboard-write; web-share"></iframe>
  <button onclick="history.back()" aria-label="Android's back key" title="Android's back key">
    <svg width="18" height="18" viewBox="0 0 18 18"><path d="M14 2 3 9l11 7z"/></svg>
  </button>
</main>
<aside>
  <h1>Brindlewick Trader</h1>
  <p>Log in with any password as</p>
  <dl>${list.join('')}</dl>
</aside>
</html>`,
          { 'Content-Type': 'text/html; charset=utf-8' },
        );
      },
    ],
  ],
});
