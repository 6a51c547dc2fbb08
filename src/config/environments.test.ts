/*
 * Checks that a build name selects its settings by exact match, and that an empty, shortened or
 * wrongly cased one falls back to the emulator.
 */
import { selectEnvironment } from './environments';

test.each([
  ['dev', 'dev', 'Welcome/'],
  ['staging', 'staging', 'Welcome/'],
  ['production', 'production', 'login/'],
  ['', 'emulator', 'Welcome/'],
  ['prod', 'emulator', 'Welcome/'],
  ['Production', 'emulator', 'Welcome/'],
])('the build name "%s" selects the %s settings', (name, environmentName, redirectPath) => {
  expect(selectEnvironment(name)).toMatchObject({
    environmentName,
    identityServerRedirectPath: redirectPath,
    useLocalFirebaseEmulator: environmentName === 'emulator',
  });
});

test('no other environment is ever pointed at this machine', () => {
  for (const name of ['dev', 'staging', 'production']) {
    // As text, the settings can be searched at any depth; `http:` does not match `https:`.
    expect(JSON.stringify(selectEnvironment(name))).not.toMatch(/localhost|http:/);
  }
});
