import { randomUUID } from 'node:crypto';
import type { ServerResponse } from 'node:http';
import { ANSWERED, HttpError, type LocalRequest, Reply } from '../http';
import { RpcError } from './rpcError';

/** What a stream does with its messages. */
export interface StreamHandler {
  receive(message: unknown): Promise<void>;
  close(): void;
}

export interface StreamRequest {
  rpc: string;
  project: string;
  authorization?: string;
}

export type OpenStream = (request: StreamRequest, channel: Channel) => StreamHandler;

const KEEP_ALIVE_MS = 20_000;
/** How long a client may be away before its stream ends. */
const PATIENCE_MS = 60_000;
/**
 * A browser opens at most six connections to one port, for all its tabs together. So only a few
 * streams keep theirs for good; the others come back for one every moment.
 */
const LASTING_RECEIVERS = 4;
const TURN_MS = 500;

const frame = (content: unknown) => {
  const text = JSON.stringify(content);
  return `${text.length}\n${text}`;
};

/**
 * One two-way stream over plain requests. The client sends by POST; it receives by a GET that stays
 * open, and says with each new one how far it has read.
 */
export class Channel {
  readonly id = randomUUID();
  sentCount = 0;
  private handler?: StreamHandler;
  private unread: { id: number; message: unknown }[] = [];
  private writtenId = 0;
  private receiver?: ServerResponse;
  private isPolling = false;
  private isFlushing = false;
  private inbox: Promise<void> = Promise.resolve();
  private readonly keepAlive = setInterval(() => this.sendNoop(), KEEP_ALIVE_MS).unref();
  private expiry?: NodeJS.Timeout;

  constructor(
    private readonly onClose: () => void,
    readonly log: (line: string) => void,
  ) {
    this.expectClient();
  }

  start(open: () => StreamHandler) {
    try {
      this.handler = open();
    } catch (error) {
      this.fail(error);
    }
  }

  send(message: unknown) {
    this.push([message]);
  }

  /** Messages are handled one after another, in the order in which they came. */
  receive(messages: readonly unknown[]) {
    for (const message of messages) {
      this.inbox = this.inbox
        .then(() => this.handler?.receive(message))
        .catch(error => this.fail(error));
    }
  }

  get isReceiverOpen() {
    return this.receiver !== undefined;
  }

  /** Takes the client's open GET; `isPolling` ends it after the first messages. */
  connect(response: ServerResponse, lastReadId: number, isPolling: boolean) {
    this.endReceiving();
    this.receiver = response;
    this.isPolling = isPolling;
    clearTimeout(this.expiry);
    response.writeHead(200, { 'Content-Type': 'text/plain; charset=utf-8' });
    response.flushHeaders();
    response.on('close', () => {
      if (this.receiver !== response) return;
      this.receiver = undefined;
      this.expectClient();
    });
    this.acknowledge(lastReadId);
    this.writtenId = lastReadId;
    this.flush();
  }

  /** Lets the client's connection go in a moment, so that others get their turn. */
  takeTurns() {
    const { receiver } = this;
    setTimeout(() => {
      if (!receiver || this.receiver !== receiver) return;
      this.isPolling = true;
      this.sendNoop();
    }, TURN_MS).unref();
  }

  /** Forgets what the client has read; the rest it may ask for again. */
  acknowledge(lastReadId: number) {
    this.unread = this.unread.filter(({ id }) => id > lastReadId);
  }

  /** Breaks the connection, as a lost network does; the client comes back for what it has missed. */
  drop() {
    this.receiver?.destroy();
  }

  close() {
    clearInterval(this.keepAlive);
    this.handler?.close();
    this.handler = undefined;
    this.endReceiving();
    clearTimeout(this.expiry);
    this.onClose();
  }

  /** Tells the client, which then closes the channel. */
  fail(error: unknown) {
    this.log(`firestore: a stream failed: ${error}`);
    const known =
      error instanceof RpcError ? error : new RpcError('INTERNAL', 'Something went wrong');
    this.handler?.close();
    this.handler = undefined;
    this.push([known.body]);
  }

  private push(message: unknown) {
    this.sentCount += 1;
    this.unread.push({ id: this.sentCount, message });
    if (this.isFlushing) return;
    this.isFlushing = true;
    // One frame for all that is sent in one go.
    setImmediate(() => {
      this.isFlushing = false;
      this.flush();
    });
  }

  private flush() {
    if (!this.receiver) return;
    const fresh = this.unread.filter(({ id }) => id > this.writtenId);
    if (fresh.length === 0) return;
    this.writtenId = this.sentCount;
    this.write(fresh.map(({ id, message }) => [id, message]));
  }

  private write(messages: unknown[]) {
    this.receiver?.write(frame(messages));
    if (this.isPolling) this.endReceiving();
  }

  private sendNoop() {
    if (this.receiver) this.push(['noop']);
  }

  private endReceiving() {
    this.receiver?.end();
    this.receiver = undefined;
    this.expectClient();
  }

  private expectClient() {
    clearTimeout(this.expiry);
    this.expiry = setTimeout(() => this.close(), PATIENCE_MS).unref();
  }
}

/** The messages of a request: "req0___data__", "req1___data__" and so on. */
function messagesOf(form: URLSearchParams) {
  const count = Number(form.get('count') ?? 0);
  try {
    return Array.from({ length: count }, (_, i) => JSON.parse(form.get(`req${i}___data__`) ?? ''));
  } catch {
    throw new HttpError(400, 'A message is not valid JSON');
  }
}

/** Headers travel in the first body, which spares the browser a preflight request. */
function authorizationOf(form: URLSearchParams, { raw }: LocalRequest) {
  const inBody = /^authorization:(.*)$/im.exec(form.get('headers') ?? '')?.[1]?.trim();
  return inBody ?? raw.headers.authorization;
}

/** The server side of all streams of the Firestore client for browsers and React Native. */
export class WebChannelServer {
  private readonly channels = new Map<string, Channel>();

  constructor(
    private readonly openStream: OpenStream,
    private readonly log: (line: string) => void,
  ) {}

  readonly handle = async (request: LocalRequest) => {
    const { searchParams } = request.url;
    const id = searchParams.get('SID');
    if (!id) return this.open(request);
    const channel = this.channels.get(id);
    if (!channel) throw new HttpError(400, 'Unknown SID', 'Unknown SID');
    if (searchParams.get('TYPE') === 'terminate') {
      channel.close();
      return new Reply(200);
    }
    const lastReadId = Number(searchParams.get('AID') ?? 0);
    if (request.method === 'GET') {
      const open = [...this.channels.values()].filter(({ isReceiverOpen }) => isReceiverOpen);
      channel.connect(request.response, lastReadId, searchParams.get('CI') === '1');
      if (open.length >= LASTING_RECEIVERS) channel.takeTurns();
      return ANSWERED;
    }
    channel.acknowledge(lastReadId);
    channel.receive(messagesOf(new URLSearchParams(await request.text())));
    return frame([Number(channel.isReceiverOpen), channel.sentCount, 0]);
  };

  closeAll() {
    for (const channel of this.channels.values()) channel.close();
  }

  private async open(request: LocalRequest) {
    const form = new URLSearchParams(await request.text());
    const messages = messagesOf(form);
    const channel = new Channel(() => this.channels.delete(channel.id), this.log);
    const stream = {
      rpc: request.params.rpc!,
      project: request.url.searchParams.get('database')?.split('/')[1] ?? '',
      authorization: authorizationOf(form, request),
    };
    channel.start(() => this.openStream(stream, channel));
    this.channels.set(channel.id, channel);
    channel.receive(messages);
    return frame([[0, ['c', channel.id, '', 8, 12, 30000]]]);
  }
}
