/** The app's own chat over the wire, on a line that fails. */
import type { AddressInfo } from 'node:net';
import { getDefaultStore } from 'jotai';
import { WebSocket } from 'ws';
import { chatApi } from '@/api';
import { config } from '@/config';
import { leaveChannel } from '@/services/chat/channels';
import { createConversation } from '@/services/chat/conversation';
import { outboxAtom } from '@/services/chat/outbox';
import { streamManager } from '@/services/chat/streamManager';
import { type Failure, Failures } from '../failures';
import { close, createHttpServer, listen } from '../http';
import type { Local } from '../local';
import { Chat } from './chat';
import { createChatService } from './service';
import { attachChatSocket } from './socket';
import { createChatToken } from './tokens';

// Jest lifts these calls above the imports, so the app's modules load with the replacements.
// `beforeAll` adds the server's address to this same config object once it is known.
jest.mock('@/config', () => ({ config: { streamApiKey: 'key' } }));
jest.mock('@/api', () => ({ chatApi: { getChatToken: jest.fn() } }));
jest.mock('@/services/telemetry', () => ({ captureException: jest.fn() }));
jest.mock('@/services/sessionEnd', () => ({ memberAtom: jest.requireActual('jotai').atom }));
jest.mock('expo-crypto', () => jest.requireActual('node:crypto'));

// The client warns of running in Node.js, and would let a socket's late error end the process there.
jest.spyOn(console, 'warn').mockImplementation();
jest.spyOn(WebSocket.prototype, 'removeAllListeners').mockReturnThis();
// Its pauses and the app's own pass twenty times as fast, and don't hold up the end of the run. A
// request keeps its time limit, as a busy machine is slow to answer.
const REQUEST_LIMIT = 15_000;
/**
 * Kept before the replacement, so that the mock doesn't call itself and `until` waits in real
 * time.
 */
const { setTimeout: startTimer } = globalThis;
// A pause of 5,000 ms takes 250; one of exactly 15,000 is taken for a request's limit and keeps
// its length.
jest
  .spyOn(globalThis, 'setTimeout')
  .mockImplementation((run, delay = 0) =>
    startTimer(run, delay === REQUEST_LIMIT ? delay : delay / 20).unref(),
  );

/**
 * The tests share this one service, while each conversation gets a channel of its own with a
 * random id. The member '1' stays in the channels of earlier tests.
 */
const chat = new Chat();
const failures = new Failures();
const server = createHttpServer([createChatService(chat)], { failures, log: () => {} });
const cutSockets = attachChatSocket(server, { chat, failures } as unknown as Local);

const getChatToken = jest.mocked(chatApi.getChatToken) as jest.Mock;
const answerWithToken = async () => ({ data: { accessToken: createChatToken('1') } });

async function until(isSo: () => boolean) {
  // Looks before each wait of 10 ms and gives up after about three seconds. The error prints the
  // condition's source, which tells what was awaited.
  for (let tries = 0; !isSo(); tries++) {
    if (tries > 300) throw new Error(`It never came about: ${isSo}`);
    await new Promise(resolve => startTimer(resolve, 10));
  }
}

beforeAll(async () => {
  // Port 0 lets the system choose a free one, so the address can be read only after listening.
  await listen(server, 0, '127.0.0.1');
  const { port } = server.address() as AddressInfo;
  Object.assign(config, { localServicesUrl: `http://127.0.0.1:${port}` });
});

// The reset also drops a `mockRejectedValueOnce` that a test left unused; the usual answer has to
// be set again after it.
beforeEach(() => getChatToken.mockReset().mockImplementation(answerWithToken));

afterEach(async () => {
  // Failures go first, so that none is left for the disconnecting or for the next test.
  failures.clear();
  await streamManager.disconnect();
});

afterAll(async () => {
  // Open sockets would keep the server from closing.
  cutSockets();
  await close(server);
});

/** The company in a channel whose homeowner has said "Hello". */
async function openConversation() {
  const channel = chat.createChannel({ members: ['1', 'homeowner'] });
  const say = (text: string) => chat.addMessage(channel, 'homeowner', { text });
  // Said before the app connects, so that the first history has something to wait for and the
  // company starts with one unread message.
  say('Hello');
  await streamManager.connect({ id: '1' });
  await until(() => streamManager.getConnection().client !== undefined);
  const client = streamManager.getConnection().client!;
  const conversation = createConversation(client.channel('messaging', channel.id));
  const stop = conversation.start();
  const unsent = () => getDefaultStore().get(outboxAtom)[channel.cid] ?? [];
  await until(() => conversation.getState().history.length > 0);
  return {
    ...conversation,
    client,
    stop,
    say,
    unsent,
    async sendInVain(text: string) {
      // The outbox tells of the failure, not the call itself. Only its first entry is looked at,
      // so this suits a test with one unsent message at a time.
      conversation.send({ text, pictures: [] });
      await until(() => unsent()[0]?.delivery === 'failed');
      return unsent()[0]!;
    },
    fail: (request: string, how: Failure & { times?: number }) =>
      failures.add({ service: 'chat', path: `${channel.id}/${request}`, ...how }),
    // What the server holds, to be compared with `shown`, what the app displays. `join` puts
    // commas between the texts.
    stored: () => channel.messages.map(({ text }) => text).join(),
    shown: () =>
      conversation
        .getState()
        .history.map(({ text }) => text)
        .join(),
    unread: () => channel.members.get('1')?.unread,
    leave: () => chat.removeMember(channel, '1'),
    /** The next answer is as old as this call. */
    latePage: () =>
      jest.spyOn(chat, 'channelState').mockReturnValueOnce(chat.channelState(channel, '1')),
  };
}

test('a gap is caught up with until it is closed, and nothing is marked read across it', async () => {
  const { client, fail, say, shown, getState, markRead, unread, stop } = await openConversation();
  // So many failures are meant to outlast the app's attempts, so that the gap stays open until
  // `failures.clear()` below.
  fail('query', { status: 500, times: 1000 });
  cutSockets();
  say('Missed');
  await until(() => getState().gapAfter !== undefined);

  // The list of channels has more luck, so that the app hears of what comes next.
  await client.queryChannels({ members: { $in: ['1'] } });
  say('Later');
  await until(() => shown() === 'Hello,Later');
  expect(getState().gapAfter).toBe(getState().history[0]?.id);
  markRead(true);
  // This round trip gives a wrongly sent marking time to reach the server. The count of 3 is made
  // up of "Hello", "Missed" and "Later".
  await client.queryChannels({ members: { $in: ['1'] } });
  expect(unread()).toBe(3);

  failures.clear();
  await until(() => shown() === 'Hello,Missed,Later' && getState().gapAfter === undefined);
  markRead();
  await until(() => unread() === 0);
  stop();
});

test('what has been read stays read when an older answer comes late', async () => {
  const { client, latePage, getState, markRead, unread, stop } = await openConversation();
  const channel = Object.values(client.activeChannels)[0]!;
  await until(() => getState().gapAfter === undefined);
  // The answer is made now, while the server still counts one unread message, and kept for the
  // next request for the channel's state. `watch` below is to receive it after the count has gone
  // to 0.
  latePage();
  markRead();
  await until(() => unread() === 0 && channel.countUnread() === 0);
  await channel.watch();
  expect(channel.countUnread()).toBe(0);
  stop();
});

test('a chat left before its messages came counts as read, unless they bring a new one', async () => {
  const { client, say, start, stop, shown, markRead, unread } = await openConversation();
  const lookIn = () => {
    // Opens the chat and leaves it in the same turn, before an answer can come.
    const leave = start();
    markRead(true);
    leave();
  };
  stop();
  lookIn();
  await until(() => unread() === 0);

  lookIn();
  // Said right after the chat was left, so this is the one message that has to stay unread.
  say('Are you there?');
  await until(() => shown() === 'Hello,Are you there?');
  await client.queryChannels({ members: { $in: ['1'] } });
  expect(unread()).toBe(1);
});

test('a company that is taken out while its connection is away hears of it afterwards', async () => {
  const { client, leave, stop } = await openConversation();
  const channel = Object.values(client.activeChannels)[0]!;
  cutSockets();
  leave();
  await until(() => channel.disconnected);
  expect(client.activeChannels).toEqual({});
  stop();
});

describe('once its token has expired and a request for the next is lost', () => {
  function expireToken() {
    // The real function is kept, as the mock would otherwise call itself. App and server run in
    // one process, so the clock moves on by two hours, 7,200,000 ms, for both.
    const { now } = Date;
    jest.spyOn(Date, 'now').mockImplementation(() => now() + 2 * 3_600_000);
    // Only the next token request fails; the one after it gets `answerWithToken` again.
    getChatToken.mockRejectedValueOnce(new Error('Network Error'));
  }

  // The clock falls back by two hours here. The times that `Chat` gives still rise, as its `now`
  // goes on from the last one.
  afterEach(() => jest.mocked(Date.now).mockRestore());

  test('a message fails, and arrives at the next attempt', async () => {
    const { sendInVain, retry, stored, stop } = await openConversation();
    expireToken();
    retry(await sendInVain('At noon?'));
    await until(() => stored() === 'Hello,At noon?');
    stop();
  });

  test('the connection comes back', async () => {
    const { say, shown, stop } = await openConversation();
    expireToken();
    cutSockets();
    say('Missed');
    await until(() => shown() === 'Hello,Missed');
    stop();
  });
});

test('the first connection is tried again', async () => {
  getChatToken.mockRejectedValueOnce(new Error('Network Error'));
  const { shown, stop } = await openConversation();
  expect(shown()).toBe('Hello');
  stop();
});

describe('a message that arrived, though its answer was lost,', () => {
  test('takes the text that the member confirms last', async () => {
    const { fail, sendInVain, edit, stored, shown, unsent, stop } = await openConversation();
    // With the socket gone, no event can tell the app at once that the message arrived.
    cutSockets();
    fail('message', { loseAnswer: true });
    const message = await sendInVain('It is £50');
    // The first new text is refused, so the server keeps £50 while the outbox holds £500 as
    // failed.
    failures.add({ service: 'chat', path: `messages/${message.id}`, status: 500 });
    edit(message, 'It is £500');
    await until(() => shown() === 'Hello,It is £50' && unsent()[0]?.delivery === 'failed');
    expect(unsent()[0]?.text).toBe('It is £500');

    edit(unsent()[0]!, 'It is £550');
    await until(() => unsent().length === 0);
    expect([stored(), shown()]).toEqual(['Hello,It is £550', 'Hello,It is £550']);
    stop();
  });

  test('is deleted for both sides', async () => {
    const { fail, sendInVain, remove, stored, unsent, stop } = await openConversation();
    cutSockets();
    fail('message', { loseAnswer: true });
    await remove(await sendInVain('It is £50'));
    // The deleted message stays in the server's list with an empty text, hence the comma after
    // "Hello".
    expect([stored(), unsent()]).toEqual(['Hello,', []]);
    stop();
  });

  test('counts as sent when it is sent again', async () => {
    const { fail, sendInVain, retry, stored, shown, unsent, stop } = await openConversation();
    cutSockets();
    fail('message', { loseAnswer: true });
    const message = await sendInVain('It is £50');
    retry(message);
    await until(() => unsent().length === 0);
    // The text stands there once: `addMessage` refuses an id that the channel already holds.
    expect([stored(), shown()]).toEqual(['Hello,It is £50', 'Hello,It is £50']);
    expect(unsent()).toEqual([]);
    stop();
  });
});

test('a new text counts as stored when only its answer is lost; one for a message that was deleted meanwhile is refused', async () => {
  const { send, remove, edit, getState, stored, stop } = await openConversation();
  send({ text: 'It is £50', pictures: [] });
  await until(() => stored() === 'Hello,It is £50' && getState().history.length === 2);
  const message = getState().history[1]!;
  failures.add({ service: 'chat', path: `messages/${message.id}`, loseAnswer: true });
  await edit(message, 'It is £55');
  expect(getState().history[1]?.text).toBe('It is £55');

  // Here the change itself fails, unlike above, where only its answer was lost, so the call is
  // rejected and £55 stays.
  failures.add({ service: 'chat', path: `messages/${message.id}`, status: 500 });
  await expect(edit(message, 'It is £60')).rejects.toThrow();
  expect(stored()).toBe('Hello,It is £55');

  await remove(message);
  await expect(edit(message, 'It is £500')).rejects.toThrow('deleted');
  stop();
});

test('a chat whose leaving arrived, though the answer was lost, can be left again', async () => {
  const { client, fail, stop } = await openConversation();
  const channel = Object.values(client.activeChannels)[0]!;
  fail('', { loseAnswer: true });
  // The lost answer may reject this call; what matters is that the member is out, which
  // `disconnected` shows.
  await leaveChannel(channel).catch(() => {});
  await until(() => channel.disconnected);
  await expect(leaveChannel(channel)).resolves.toBeUndefined();
  stop();
});
