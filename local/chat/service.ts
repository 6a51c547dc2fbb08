import { randomUUID } from 'node:crypto';
import { type LocalRequest, Reply, type Route, type Service } from '../http';
import { findChannels, type Sort } from './channelQuery';
import type { Chat } from './chat';
import { ChatError } from './errors';
import type { Data, Message } from './records';
import { userOfToken } from './tokens';

export const CHAT_PATH = '/chat';

const MESSAGES_OF_OPENED_CHANNEL = 100;

interface ChannelQuery {
  filter_conditions: Data;
  sort: Sort[];
  limit: number;
  offset: number;
  message_limit: number;
  watch: boolean;
  presence: boolean;
  data: Data;
  messages: { limit?: number; id_lt?: string };
}

type ChatHandler = (request: LocalRequest, userId: string) => unknown;

/** The hosted chat service as its client speaks to it; the socket is in socket.ts. */
export function createChatService(chat: Chat): Service {
  const files = new Map<string, { type: string; body: Buffer }>();

  const channelOf = ({ params }: LocalRequest, userId: string) =>
    chat.channelFor(userId, params.type, params.id);
  const connectionOf = ({ url }: LocalRequest) => url.searchParams.get('connection_id');

  const signedIn = (method: string, path: string, handler: ChatHandler): Route => [
    method,
    path,
    async request => {
      const userId = userOfToken(request.raw.headers.authorization);
      request.companyId = Number(userId) || undefined;
      return { duration: '0ms', ...((await handler(request, userId)) as object) };
    },
  ];

  return {
    name: 'chat',
    path: CHAT_PATH,
    routes: [
      signedIn('POST', '/channels', async (request, userId) => {
        const query = await request.json<ChannelQuery>();
        const { offset = 0, limit = 10, watch, presence } = query;
        const found = findChannels(chat, userId, query.filter_conditions, query.sort).slice(
          offset,
          offset + limit,
        );
        if (watch || presence) {
          for (const channel of found)
            chat.watch(channel, connectionOf(request), Boolean(presence));
        }
        const range = { limit: query.message_limit };
        return { channels: found.map(channel => chat.channelState(channel, userId, range)) };
      }),
      signedIn('POST', '/channels/:type/:id/query', async (request, userId) => {
        const { type = '', id = '' } = request.params;
        const { data, watch, presence, messages } = await request.json<ChannelQuery>();
        if (!chat.hasChannel(type, id)) chat.createChannel({ ...data, type, id });
        const channel = channelOf(request, userId);
        if (watch || presence) chat.watch(channel, connectionOf(request), Boolean(presence));
        return chat.channelState(channel, userId, {
          limit: MESSAGES_OF_OPENED_CHANNEL,
          ...messages,
        });
      }),
      signedIn('POST', '/channels/:type/:id/stop-watching', (request, userId) => {
        chat.stopWatching(channelOf(request, userId), connectionOf(request));
        return {};
      }),
      signedIn('POST', '/channels/:type/:id/message', async (request, userId) => {
        const { message = {} } = await request.json<{ message: Partial<Message> }>();
        return { message: chat.addMessage(channelOf(request, userId), userId, message) };
      }),
      signedIn('POST', '/channels/:type/:id/read', (request, userId) => ({
        event: chat.markRead(channelOf(request, userId), userId),
      })),
      signedIn('POST', '/channels/:type/:id/event', async (request, userId) => {
        const { event = {} } = await request.json<{ event: Data }>();
        return { event: chat.typing(channelOf(request, userId), userId, event) };
      }),
      ...['image', 'file'].map(kind =>
        signedIn('POST', `/channels/:type/:id/${kind}`, async (request, userId) => {
          channelOf(request, userId);
          const headers = { 'content-type': request.raw.headers['content-type'] ?? '' };
          // React Native's types hide what the form data of Node.js can do.
          const body = new Response((await request.bytes()) as never, { headers });
          const form = (await body.formData()) as unknown as Map<string, unknown>;
          const file = form.get('file');
          if (!(file instanceof Blob)) throw new ChatError('input', 'The file is missing');
          const id = randomUUID();
          files.set(id, { type: file.type, body: Buffer.from(await file.arrayBuffer()) });
          return { file: `${request.url.origin}${CHAT_PATH}/files/${id}` };
        }),
      ),
      signedIn('POST', '/channels/:type/:id', async (request, userId) => {
        const channel = channelOf(request, userId);
        const { add_members = [], remove_members = [] } = await request.json<{
          add_members: string[];
          remove_members: string[];
        }>();
        for (const id of add_members) chat.addMember(channel, id);
        for (const id of remove_members) chat.removeMember(channel, id);
        const { channel: record, members } = chat.channelState(channel, userId);
        return { channel: record, members };
      }),
      signedIn('GET', '/messages/:id', ({ params }, userId) => ({
        message: chat.messageFor(userId, params.id ?? '')[1],
      })),
      signedIn('PUT', '/messages/:id', async (request, userId) => {
        const { id = '' } = request.params;
        const { set = {} } = await request.json<{ set: { pinned?: boolean; text?: string } }>();
        const { pinned = false, text } = set;
        const at = new Date().toISOString();
        return text === undefined
          ? chat.changeMessage(...chat.messageFor(userId, id), {
              pinned,
              pinned_at: pinned ? at : null,
            })
          : chat.changeMessage(...chat.ownMessage(userId, id), {
              text,
              message_text_updated_at: at,
            });
      }),
      signedIn('DELETE', '/messages/:id', (request, userId) => {
        const [channel, message] = chat.ownMessage(userId, request.params.id ?? '');
        const deleted = { type: 'deleted', text: '', attachments: [], deleted_at: new Date() };
        return chat.changeMessage(channel, message, deleted, 'message.deleted');
      }),
      signedIn('POST', '/moderation/flag', () => ({})),
      signedIn('POST', '/moderation/ban', async (request, userId) => {
        const { type, id, target_user_id = '' } = await request.json<Record<string, string>>();
        const member = chat.channelFor(userId, type, id).members.get(target_user_id);
        if (!member) throw new ChatError('missing', 'Member not found');
        member.isBanned = true;
        return {};
      }),
      signedIn('GET', '/app', () => ({ app: { name: 'local' } })),
      [
        'GET',
        '/files/:id',
        ({ params }) => {
          const file = files.get(params.id ?? '');
          if (!file) throw new ChatError('missing', 'File not found');
          return new Reply(200, file.body, { 'Content-Type': file.type });
        },
      ],
    ],
  };
}
