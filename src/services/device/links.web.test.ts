/*
 * Tests the web version of `openLink` against a mocked `window.open`, whose return value plays the
 * new tab, or a blocked one when it is null.
 */
import { openLink } from './links.web';

const open = jest.fn();
window.open = open;

it('opens a page in a tab that has no hold on the app', async () => {
  const tab = { opener: window };
  open.mockReturnValue(tab);
  await openLink('https://example.com/quote.pdf');
  expect(tab.opener).toBeNull();
});

it.each([
  'javascript:alert(1)',
  'java\tscript:alert(1)',
  '\u0001 JavaScript\n:alert(1)',
  'data:text/html,<script>alert(1)</script>',
  'file:///etc/hosts',
  'intent://scan',
  '/jobs',
])('never opens %j', async url => {
  // The mock is shared, so calls from an earlier test would count here.
  open.mockClear();
  await expect(openLink(url)).rejects.toThrow();
  expect(open).not.toHaveBeenCalled();
});

it('fails when the browser blocks the tab; a phone link needs none', async () => {
  // The null fails only the web page: `tel:` opens in `_self`, where the result is ignored.
  open.mockReturnValue(null);
  await expect(openLink('https://example.com/quote.pdf')).rejects.toThrow('blocked');
  await expect(openLink('tel:0123')).resolves.toBeUndefined();
});
