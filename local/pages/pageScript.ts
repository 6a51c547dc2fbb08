/**
 * Lets the app follow a page that it shows: README.md lists the messages. A phone's web view sees
 * addresses by itself; in a browser the page sits in a frame of a foreign origin and must tell.
 */
export const PAGE_SCRIPT = `(() => {
  const app = window.parent === window ? undefined : window.parent;
  const tell = (type, fields) =>
    app && app.postMessage({ source: 'bwk-page', type, url: location.href, ...fields }, '*');

  const cameFromHere = document.referrer.startsWith(location.origin + '/');
  if (cameFromHere && window.ReactNativeWebView) window.ReactNativeWebView.postMessage('navigated|true');
  tell('loaded', { title: document.title });
  if (cameFromHere) tell('message', { data: 'navigated|true' });
  if (!app) return;

  addEventListener('scroll', () => tell('scroll', { y: window.scrollY }), { passive: true });
  addEventListener('click', event => {
    const link = event.target.closest && event.target.closest('a[href]');
    if (!link) return;
    event.preventDefault();
    tell('navigate', { url: link.href });
  });
  addEventListener('message', ({ source, data }) => {
    if (source !== app || !data || data.source !== 'bwk-app') return;
    if (data.type === 'open' && /^https?:/.test(data.url)) location.assign(data.url);
    if (data.type === 'back') history.back();
    if (data.type === 'reload') location.reload();
  });
})();`;
