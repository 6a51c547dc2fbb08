import { sendRequest } from './sendRequest';

const fetchMock = jest.spyOn(globalThis, 'fetch');
const request = { method: 'GET', url: 'https://api.example/a' };
const json = { 'content-type': 'application/json' };

test.each([
  ['less than its length', 'Thank y', { 'content-length': '9' }],
  ['nothing of its length', '', { ...json, 'content-length': '9' }],
  ['half its JSON', '{"jobs":[1,', json],
])('a body with %s is a lost connection', async (_, body, headers) => {
  fetchMock.mockResolvedValueOnce(new Response(body, { headers }));
  await expect(sendRequest(request)).rejects.toMatchObject({ code: 'ERR_NETWORK' });
});

test.each([
  ['£5', { 'content-length': '3' }],
  ['OK', { 'content-length': '22', 'content-encoding': 'gzip' }],
  ['OK', json],
  ['', json],
])('the body "%s" with %j is whole', async (body, headers) => {
  fetchMock.mockResolvedValueOnce(new Response(body, { headers }));
  await expect(sendRequest(request)).resolves.toMatchObject({ data: body });
});

test('a body that the time limit ends is no answer, though a phone hands over what came', async () => {
  fetchMock.mockImplementationOnce(async (_, init) =>
    Object.assign(new Response(), {
      text: () =>
        new Promise(resolve => init!.signal!.addEventListener('abort', () => resolve('T'))),
    }),
  );
  await expect(sendRequest({ ...request, timeout: 5 })).rejects.toMatchObject({
    code: 'ETIMEDOUT',
  });
});
