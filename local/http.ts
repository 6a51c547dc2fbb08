import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import { buffer } from 'node:stream/consumers';
import { setTimeout as wait } from 'node:timers/promises';
import type { Failures } from './failures';

/** An answer with a status or headers of its own. */
export class Reply {
  constructor(
    readonly status: number,
    readonly body?: unknown,
    readonly headers: Record<string, string> = {},
  ) {}
}

/** Throw it to refuse a request; anything else that is thrown becomes a 500 and a line in the log. */
export class HttpError extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly body: unknown = { message },
  ) {
    super(message);
  }
}

/** Returned by a handler that has written to `request.response` itself. */
export const ANSWERED = Symbol('answered');

export class LocalRequest {
  readonly url: URL;
  /** The placeholders of the route's path. */
  params: Record<string, string> = {};
  /** The company that the request speaks for, once its bearer has been checked. */
  companyId?: number;
  /** Set by handlers that read the raw stream themselves. */
  record?: unknown;
  private body?: Promise<Buffer>;

  constructor(
    readonly raw: IncomingMessage,
    readonly response: ServerResponse,
  ) {
    this.url = new URL(raw.url ?? '/', `http://${raw.headers.host ?? 'localhost'}`);
  }

  get method() {
    return this.raw.method ?? 'GET';
  }

  get bearer() {
    return /^Bearer (.+)$/i.exec(this.raw.headers.authorization ?? '')?.[1];
  }

  /** What the list of received requests shows as the body, unless `record` holds something else. */
  async recordedBody(): Promise<unknown> {
    if (this.record !== undefined || (!this.body && this.raw.readableEnded)) return this.record;
    const text = await this.text();
    try {
      return text ? JSON.parse(text) : undefined;
    } catch {
      return text;
    }
  }

  bytes() {
    this.body ??= buffer(this.raw);
    return this.body;
  }

  async text() {
    return (await this.bytes()).toString('utf8');
  }

  /** The body as a JSON object; the empty object when there is none. */
  async json<T = Record<string, unknown>>(): Promise<Partial<T>> {
    const text = await this.text();
    if (!text) return {};
    let value: unknown;
    try {
      value = JSON.parse(text);
    } catch {
      throw new HttpError(400, 'The body is not valid JSON');
    }
    if (typeof value !== 'object' || value === null || Array.isArray(value)) {
      throw new HttpError(400, 'The body must be a JSON object');
    }
    return value as Partial<T>;
  }
}

/**
 * Gives what to answer: text as it is, undefined as 204, a `Reply` for anything special, all else
 * as JSON.
 */
export type Handler = (request: LocalRequest) => unknown;

/** Method ("*" for any), path with `:placeholders` and perhaps a closing `*` (`rest`), handler. */
export type Route = readonly [method: string, path: string, handler: Handler];

export interface Service {
  /** What failures and the list of received requests call it. */
  name: string;
  /** Where it lives on its port, such as "/identity"; empty for a port of its own. */
  path: string;
  routes: readonly Route[];
  /** Its requests do not belong in the list of received requests. */
  isUnrecorded?: boolean;
  /** The body of a failure that somebody asked for, where clients look into it. */
  failureBody?: unknown;
}

export interface HttpOptions {
  failures: Failures;
  /** Told of every answered request. */
  onRequest?: (service: Service, request: LocalRequest, status: number) => void | Promise<void>;
  log?: (line: string) => void;
}

interface CompiledRoute {
  method: string;
  pattern: RegExp;
  handler: Handler;
}

function compile(service: Service): CompiledRoute[] {
  return service.routes.map(([method, path, handler]) => {
    const source = path
      .replace(/[.+?^${}()|[\]\\]/g, '\\$&')
      .replace(/\*$/, '(?<rest>.*)')
      .replace(/:(\w+)/g, '(?<$1>[^/]+)');
    return { method, handler, pattern: new RegExp(`^${service.path}${source}/?$`) };
  });
}

function decode(groups: Record<string, string> = {}) {
  try {
    return Object.fromEntries(Object.entries(groups).map(([k, v]) => [k, decodeURIComponent(v)]));
  } catch {
    throw new HttpError(400, 'The path is not properly encoded');
  }
}

/** The app runs on a port of its own, so every answer must allow it to read. */
function allowBrowsers({ headers }: IncomingMessage, response: ServerResponse) {
  response.setHeader('Access-Control-Allow-Origin', headers.origin ?? '*');
  response.setHeader('Access-Control-Allow-Credentials', 'true');
  response.setHeader('Vary', 'Origin');
  response.setHeader('Access-Control-Allow-Methods', 'GET, POST, PUT, PATCH, DELETE, OPTIONS');
  response.setHeader(
    'Access-Control-Allow-Headers',
    headers['access-control-request-headers'] ?? 'Authorization, Content-Type, X-BWK-User-Agent',
  );
  response.setHeader('Access-Control-Expose-Headers', '*');
  response.setHeader('Access-Control-Max-Age', '600');
}

function refusal(error: unknown) {
  return error instanceof HttpError
    ? new Reply(error.status, error.body)
    : new Reply(500, { message: 'Something went wrong' });
}

function statusOf(answer: unknown) {
  if (answer instanceof Reply) return answer.status;
  return answer === undefined ? 204 : 200;
}

function send(response: ServerResponse, answer: unknown) {
  if (response.headersSent) {
    response.end();
    return;
  }
  const { status, body, headers } =
    answer instanceof Reply ? answer : new Reply(statusOf(answer), answer);
  const isRaw = body === undefined || typeof body === 'string' || Buffer.isBuffer(body);
  response.writeHead(status, {
    'Content-Type': isRaw ? 'text/plain; charset=utf-8' : 'application/json',
    ...headers,
  });
  response.end(isRaw ? body : JSON.stringify(body));
}

/** One HTTP server for several services. A bad request never ends it. */
export function createHttpServer(services: readonly Service[], options: HttpOptions): Server {
  const { failures, onRequest, log = console.error } = options;
  const compiled = services.map(service => ({ service, routes: compile(service) }));

  async function answer(request: LocalRequest): Promise<void> {
    const { pathname } = request.url;
    const entry = compiled.find(
      ({ service }) => pathname === service.path || pathname.startsWith(`${service.path}/`),
    );
    if (!entry) throw new HttpError(404, `Nothing lives at ${pathname}`);
    const { service, routes } = entry;

    const failure = failures.next(service.name, pathname);
    if (failure?.delayMs) await wait(failure.delayMs);
    if (failure?.drop) {
      request.raw.socket.destroy();
      return;
    }
    // Some handlers write their answer themselves.
    if (failure?.loseAnswer) request.response.detachSocket(request.raw.socket);
    let value: unknown;
    try {
      if (failure?.status) {
        throw new HttpError(failure.status, 'This failure was asked for', service.failureBody);
      }
      const route = routes.find(
        ({ method, pattern }) =>
          (method === '*' || method === request.method) && pattern.test(pathname),
      );
      if (!route) throw new HttpError(404, `No such request: ${request.method} ${pathname}`);
      request.params = decode(route.pattern.exec(pathname)?.groups);
      value = await route.handler(request);
    } catch (error) {
      if (!failure) log(`${service.name}: ${request.method} ${pathname}: ${error}`);
      value = refusal(error);
    }
    // Recorded first, so that whoever has the answer finds the request in the list.
    if (!service.isUnrecorded) {
      const status = value === ANSWERED ? request.response.statusCode : statusOf(value);
      await onRequest?.(service, request, status);
    }
    if (failure?.loseAnswer) request.raw.socket.destroy();
    else if (value !== ANSWERED) send(request.response, value);
  }

  return createServer((raw, response) => {
    allowBrowsers(raw, response);
    if (raw.method === 'OPTIONS') {
      response.writeHead(204).end();
      return;
    }
    Promise.resolve()
      .then(() => answer(new LocalRequest(raw, response)))
      .catch(error => {
        if (!(error instanceof HttpError)) log(`${raw.method} ${raw.url?.split('?')[0]}: ${error}`);
        send(response, refusal(error));
      });
  });
}

/** Listens, or fails with one line that says what to do. */
export function listen(server: Server, port: number, host: string): Promise<void> {
  return new Promise((resolve, reject) => {
    server.once('error', (error: NodeJS.ErrnoException) => {
      reject(
        error.code === 'EADDRINUSE'
          ? new Error(`Port ${port} is in use: end the program that holds it, then start again.`)
          : error,
      );
    });
    server.listen(port, host, resolve);
  });
}

export function close(server: Server): Promise<void> {
  return new Promise(resolve => {
    server.close(() => resolve());
    server.closeAllConnections();
  });
}
