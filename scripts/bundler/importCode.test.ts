const mockImport = jest.fn();
jest.mock('expo/internal/async-require-module', () => mockImport);

const lost = Object.assign(new Error('Loading module /a.js failed'), { name: 'AsyncRequireError' });
const ranAsScript = new Error('Requiring unknown module "7".');
const answer =
  (status: number, type = 'text/javascript') =>
  () =>
    Promise.resolve({ status, headers: new Headers({ 'Content-Type': type }) });
const noAnswer = () => Promise.reject(new Error('Failed to fetch'));

test.each([
  ['the device is offline', lost, noAnswer, 'Failed to load code'],
  ['the server is busy', lost, answer(503), 'Failed to load code'],
  ['the script is gone', lost, answer(404), 'Outdated page'],
  ['the page comes in its place', lost, answer(200, 'text/html; charset=utf-8'), 'Outdated page'],
  // The loader remembers such a script as loaded, even when the server has the right one again.
  ['the page came in its place before', ranAsScript, answer(200), 'Outdated page'],
  ['the page came before, and the device is offline', ranAsScript, noAnswer, 'Failed to load code'],
  ['the code itself fails', new Error('x is undefined'), answer(200), 'x is undefined'],
])('an import fails: %s', async (_, cause, fetch, message) => {
  const __loadBundleAsync = () => Promise.resolve();
  Object.assign(globalThis, { sharedCodeUrl: '/s.js', __loadBundleAsync, fetch });
  mockImport.mockRejectedValue(cause);
  const importCode = require('./importCode.cjs');
  await expect(importCode(7, { 7: '/a.js' })).rejects.toThrow(message);
});
