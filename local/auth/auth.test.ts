import { initializeApp } from 'firebase/app';
import { connectAuthEmulator, getAuth, signInWithCustomToken, signOut } from 'firebase/auth';
import { createCustomToken, startAuth, verifyIdToken } from './server';

const auth = getAuth(initializeApp({ apiKey: 'local', projectId: 'brindlewick-local' }));
let server: Awaited<ReturnType<typeof startAuth>>;

beforeAll(async () => {
  server = await startAuth({ port: 0, log: () => {} });
  connectAuthEmulator(auth, `http://127.0.0.1:${server.port}`, { disableWarnings: true });
});

afterAll(async () => {
  await signOut(auth);
  await server.stop();
});

test('a custom token signs in, and a refreshed token says the same', async () => {
  const claims = { 'bwk.org': { 7: 'active' } };
  const token = createCustomToken('brindlewick-jobs-local', 'u7', claims);
  const { user } = await signInWithCustomToken(auth, token);
  expect(user.uid).toBe('u7');
  const expected = { sub: 'u7', aud: 'brindlewick-jobs-local', ...claims };
  const first = await user.getIdToken();
  const second = await user.getIdToken(true);
  expect(second).not.toBe(first);
  expect(verifyIdToken(first)).toMatchObject(expected);
  expect(verifyIdToken(second)).toMatchObject(expected);
});

test('refuses damaged tokens', async () => {
  await expect(signInWithCustomToken(auth, 'nonsense')).rejects.toMatchObject({
    code: 'auth/invalid-custom-token',
  });
  // A custom token is no proof of a sign-in.
  expect(verifyIdToken(createCustomToken('brindlewick-local', 'u7', {}))).toBeUndefined();
  expect(verifyIdToken('a.b.c')).toBeUndefined();
});
