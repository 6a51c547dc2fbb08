import type { IncomingMessage, Server } from 'node:http';
import { type WebSocket, WebSocketServer } from 'ws';
import { HttpError } from '../http';
import type { Local } from '../local';
import { ChatError } from './errors';
import { CHAT_PATH } from './service';
import { userOfToken } from './tokens';

/** The client asks every 25 s. A browser leaves its old socket open when it connects again. */
const SILENCE_MS = 40_000;

function userOf(query: URLSearchParams) {
  const { user_id, user_details = {} } = JSON.parse(query.get('json') ?? '{}');
  if (userOfToken(query.get('authorization') ?? '') !== user_id) {
    throw new ChatError('signature', 'The token is for another user');
  }
  return { userId: String(user_id), details: user_details };
}

function refuse(socket: WebSocket, error: unknown) {
  const refusal = error instanceof HttpError ? error : new ChatError('input', String(error));
  socket.send(JSON.stringify({ error: refusal.body }));
  // With any other code the client would try again by itself.
  socket.close(1000);
}

export function attachChatSocket(server: Server, { chat, failures }: Local) {
  const sockets = new WebSocketServer({ noServer: true });
  server.on('upgrade', (request, socket, head) => {
    const path = request.url?.split('?')[0] ?? '';
    if (path !== `${CHAT_PATH}/connect` || failures.next('chat', path)) {
      socket.destroy();
      return;
    }
    sockets.handleUpgrade(request, socket, head, client =>
      sockets.emit('connection', client, request),
    );
  });
  sockets.on('connection', (socket: WebSocket, request: IncomingMessage) => {
    let user: ReturnType<typeof userOf>;
    try {
      user = userOf(new URL(request.url ?? '', 'http://localhost').searchParams);
    } catch (error) {
      refuse(socket, error);
      return;
    }
    const connection = chat.connect(user.userId, socket, user.details);
    const silence = setTimeout(() => socket.terminate(), SILENCE_MS);
    socket.on('message', () => {
      silence.refresh();
      chat.sendHealth(connection);
    });
    socket.on('error', () => socket.terminate());
    socket.on('close', () => {
      clearTimeout(silence);
      chat.disconnect(connection);
    });
  });
  return () => {
    for (const socket of sockets.clients) socket.terminate();
  };
}
